import { StyleSheet, View as PlainView, type ViewStyle } from 'react-native';
import type { Easing, MovingProps, MovingStyle } from './motion';

// Uses CSS transitions and keyframes: the phones' animation library would be a quarter of the first download.

// Nothing listens to these events, but React would search the whole tree for listeners, twice for each slider.
for (const event of ['transitionrun', 'transitionstart', 'transitionend', 'transitioncancel']) {
  addEventListener(event, (moved) => moved.stopPropagation(), true);
}

const inMs = (time?: number) => time !== undefined && `${time}ms`;

/** In keyframes, react-native-web doesn't convert `transform` to CSS. */
const transformText = (parts: object[]) =>
  parts
    .flatMap((part) => Object.entries(part))
    .map(([name, value]) => `${name}(${value}${name.startsWith('translate') ? 'px' : ''})`)
    .join(' ');

function keyframes(frames: NonNullable<MovingStyle['animationName']>) {
  const animationKeyframes = Object.fromEntries(
    Object.entries(frames).map(([at, { transform, ...style }]) => [
      at,
      transform ? { ...style, transform: transformText(transform as object[]) } : style,
    ]),
  );
  return StyleSheet.create({ frames: { animationKeyframes } as ViewStyle }).frames;
}

function View({ style, ...rest }: MovingProps) {
  const { animationName, ...own } = StyleSheet.flatten(style) ?? {};
  const { transitionProperty, transitionDuration, animationDuration, animationDelay } = own;
  const inCss = {
    transitionProperty:
      transitionProperty && String(transitionProperty).replace('backgroundColor', 'background-color'),
    // As text, since a plain number would count as pixels.
    transitionDuration: inMs(transitionDuration),
    animationDuration: inMs(animationDuration),
    animationDelay: inMs(animationDelay),
  };
  return <PlainView {...rest} style={[animationName && keyframes(animationName), own, inCss as ViewStyle]} />;
}

export const Animated = { View };

export const cubicBezier = (...points: number[]) => `cubic-bezier(${points})` as unknown as Easing;

export const useReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
