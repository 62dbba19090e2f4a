/*
 * Provides a landscape and the parts to build a machine on it. `MachinePicture` draws the
 * background, and its children are `MachinePart`s, placed in units of a picture 300 by 190. `Fan`
 * is such a part, made of rotated copies of one blade. The colors come from `useMetal`, so machine
 * and floor change together with the look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { radius } from '../../config/look';
import { Animated, useReducedMotion, type MovingStyle } from '../../native/screen/motion';
import { px2DP } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Outlook } from '../art/Outlook';
import { Reported } from './Reported';

/** The picture's size in its own units, in which all parts are measured. */
const [width, height] = [300, 190];
/**
 * Where the hills end. The 32 units below show the floor's color.
 */
const ground = 158;
const sun = { left: px2DP(235), top: px2DP(27), size: px2DP(26) };

/** Colors of the machines. */
const metals = {
  light: { body: '#FFFFFF', line: '#D2DAE8', well: '#E1E8F5', foot: '#A9B5CF', floor: '#D3DDF2' },
  dark: { body: '#C9D0DF', line: '#929CB0', well: '#2A3040', foot: '#5E677D', floor: '#1C2130' },
};

/**
 * A hook, so call it only while rendering.
 */
export const useMetal = () => metals[useTheme().isDark ? 'dark' : 'light'];

/** The background for a drawn machine: hills by day or by night. */
export function MachinePicture({ children }: { children: ReactNode }) {
  return (
    <Reported aria-hidden style={[styles.picture, { backgroundColor: useMetal().floor }]}>
      <View style={styles.outdoors}>
        <Outlook sun={sun} />
      </View>
      {children}
    </Reported>
  );
}

interface PartProps {
  /** The upper left corner and the size. */
  at: readonly [x: number, y: number, width: number, height: number];
  /**
   * Applied after the position, so it can override it.
   */
  style?: MovingStyle;
  children: ReactNode;
}

/** A part of the machine, placed in the picture's units. */
export function MachinePart({ at: [x, y, w, h], style, children }: PartProps) {
  // Percentages let the parts follow when the picture shrinks: x = 75 becomes 25%. Inside, the
  // drawing starts at 0 in the part's own corner, in the same units.
  return (
    <Animated.View
      style={[
        styles.part,
        {
          left: `${(100 * x) / width}%`,
          top: `${(100 * y) / height}%`,
          width: `${(100 * w) / width}%`,
          height: `${(100 * h) / height}%`,
        },
        style,
      ]}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${w} ${h}`}>
        {children}
      </Svg>
    </Animated.View>
  );
}

/** An endless rotation. */
export const turning: MovingStyle = {
  animationName: {
    '0%': { transform: [{ rotate: '0deg' }] },
    '100%': { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 2400,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

/**
 * Points up from a center at 0, 0 and reaches 38 units, which fits a fan of size 80.
 */
const blade = 'M0 -6C-13 -12 -14 -33 2 -38C10 -31 11 -14 0 -6Z';

interface FanProps {
  /** The fan's center. */
  at: readonly [x: number, y: number];
  /**
   * The side of the square around the fan.
   */
  size: number;
  on: boolean;
}

/** A fan, which turns while `on`. */
export function Fan({ at: [x, y], size, on }: FanProps) {
  // With reduced motion the fan stands still, and only its color shows that it is on.
  const isStill = useReducedMotion();
  const { body, foot } = useMetal();
  // `at` is turned into a corner: center 100, 60 and size 40 give 80, 40. The blade transform
  // works from right to left: rotate around 0, scale, then move to the middle. At size 40 the
  // scale is 0.5, so a blade reaches 19 of the 20 available.
  return (
    <MachinePart at={[x - size / 2, y - size / 2, size, size]} style={on && !isStill ? turning : undefined}>
      {[0, 72, 144, 216, 288].map((angle) => (
        <Path
          key={angle}
          d={blade}
          fill={on ? '#25CAD2' : foot}
          transform={`translate(${size / 2} ${size / 2}) scale(${size / 80}) rotate(${angle})`}
        />
      ))}
      <Circle cx={size / 2} cy={size / 2} r={size / 10} fill={body} />
    </MachinePart>
  );
}

const styles = StyleSheet.create({
  picture: {
    flexShrink: 1,
    width: px2DP(width),
    height: px2DP(height),
    alignSelf: 'center',
    borderRadius: radius.alert,
    overflow: 'hidden',
  },
  outdoors: { height: px2DP(ground) },
  part: { position: 'absolute' },
});
