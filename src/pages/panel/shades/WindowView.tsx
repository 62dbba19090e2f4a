import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ridge } from '../../../components/art/shapes';
import { px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

/** Of the view; the frame comes around it. */
const shapes = {
  curtain: {
    width: px2DP(311),
    height: px2DP(272),
    sun: { left: '55.6%', top: '16.5%', size: 34 },
    rail: 10,
  },
  blind: { width: px2DP(300), height: px2DP(250), sun: { left: '63%', top: '18%', size: 34 }, rail: 21 },
  casement: {
    width: px2DP(140),
    height: px2DP(160),
    sun: { left: '63.5%', top: '15.6%', size: 22 },
    rail: 0,
  },
} as const;

const skies = {
  day: { sky: ['#BFD9FF', '#F2F8FF'], light: '#FFC857', far: '#A6C5F8', near: '#70D0E0' },
  night: { sky: ['#0E1A33', '#294276'], light: '#F4EBCB', far: '#34559D', near: '#227493' },
} as const;

/** What the window and the rail are made of. */
const woods = {
  light: { frame: '#FFFFFF', bar: '#FFFFFF', rail: '#C3CCDC' },
  dark: { frame: '#3A3A3A', bar: '#D9DEE8', rail: '#6B7486' },
  white: { frame: '#FFFFFF', bar: '#FFFFFF', rail: '#E3EAF6' },
};

const far = ridge('0 108, 24.5 82 9, 52 117 11, 76.5 71 8, 90 91 8, 99.5 78 8, 140 127');
const near = ridge('0 139, 49 110 9, 77 135 10, 101 109 9, 140 143');

export function useWood(onColor?: boolean) {
  const { isDark } = useTheme();
  return woods[onColor ? 'white' : isDark ? 'dark' : 'light'];
}

interface Props {
  shape: keyof typeof shapes;
  /** On a coloured page the frame is white in both looks. */
  onColor?: boolean;
  /** The other way round, without the sun. */
  mirrored?: boolean;
  /** Hangs before the view, within the frame. */
  children?: ReactNode;
  /** Reaches over the frame. */
  front?: ReactNode;
}

/** A window with the far hills behind it, by day or by night. It becomes lower where there is little room. */
export function WindowView({ shape, onColor, mirrored, children, front }: Props) {
  const { isDark } = useTheme();
  const { width, height, sun, rail } = shapes[shape];
  const { sky, light, far: farColor, near: nearColor } = skies[isDark ? 'night' : 'day'];
  const wood = useWood(onColor);
  const frame = rail || isDark ? wood.frame : wood.rail;
  return (
    <View style={[styles.window, { width: width + 8, height: height + 4 + (rail || 4) }]}>
      {rail > 0 && (
        <View
          style={[
            styles.rail,
            { height: rail, borderRadius: Math.min(rail / 2, 6), backgroundColor: wood.rail },
            rail > 10 ? styles.box : styles.pole,
          ]}
        />
      )}
      <View style={[styles.frame, { marginTop: rail && -4, borderColor: frame }]}>
        <View aria-hidden style={[styles.view, mirrored && styles.mirrored]}>
          <LinearGradient colors={sky} style={StyleSheet.absoluteFill} />
          {!mirrored && (
            <View
              style={[styles.sun, { ...sun, width: sun.size, height: sun.size, backgroundColor: light }]}
            />
          )}
          <Svg
            width="100%"
            height="100%"
            style={StyleSheet.absoluteFill}
            viewBox="0 0 140 160"
            preserveAspectRatio="none"
          >
            <Path d={`${far}V160H0Z`} fill={farColor} />
            <Path d={`${near}V160H0Z`} fill={nearColor} />
          </Svg>
        </View>
        {rail > 0 && <View style={[styles.bar, { backgroundColor: wood.bar }]} />}
        {children}
      </View>
      {front && <View style={[styles.front, { top: rail || 4 }]}>{front}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flexShrink: 1 },
  rail: { zIndex: 1 },
  pole: { marginHorizontal: -8 },
  box: { marginHorizontal: -4 },
  frame: { flex: 1, borderWidth: 4, borderRadius: 10, overflow: 'hidden' },
  view: { ...StyleSheet.absoluteFill },
  mirrored: { transform: [{ scaleX: -1 }] },
  sun: { position: 'absolute', borderRadius: 17 },
  bar: { position: 'absolute', top: 0, bottom: 0, left: '50%', width: 4, marginLeft: -2 },
  front: { position: 'absolute', left: 4, right: 4, bottom: 4, zIndex: 2 },
});
