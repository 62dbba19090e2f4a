import type { ComponentType, Ref } from 'react';
import type { StyleProp, View, ViewProps, ViewStyle } from 'react-native';
import Library, { cubicBezier as curve, useReducedMotion } from 'react-native-reanimated';

export type Easing = ReturnType<typeof curve>;

type Property = 'transform' | 'opacity' | 'backgroundColor' | 'width' | 'height' | 'top' | 'left';

/** Times are in ms. Has only what browsers support, too. */
export interface MovingStyle extends ViewStyle {
  transitionProperty?: Property | Property[];
  transitionDuration?: number;
  transitionTimingFunction?: Easing;
  /** The keyframes themselves, not a name. */
  animationName?: Record<string, Pick<ViewStyle, 'transform' | 'opacity' | 'height'>>;
  animationDuration?: number;
  animationDelay?: number;
  animationTimingFunction?: 'ease-in-out' | 'linear';
  animationDirection?: 'alternate';
  animationFillMode?: 'both';
  animationIterationCount?: 'infinite';
  /** A paused animation stops where it is, and later goes on from there. */
  animationPlayState?: 'running' | 'paused';
}

export interface MovingProps extends Omit<ViewProps, 'style'> {
  ref?: Ref<View>;
  style?: StyleProp<MovingStyle>;
}

/** Animates changes of its style, and keyframes. */
export const Animated: { View: ComponentType<MovingProps> } = Library;

export const cubicBezier: (x1: number, y1: number, x2: number, y2: number) => Easing = curve;

export { useReducedMotion };
