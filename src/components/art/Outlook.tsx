/*
 * Paints a landscape in layers: a sky gradient, an optional sun or moon, then two ridges of hills.
 * The theme and `isNight` together pick one set of colours from `skies` for all layers. The layers
 * are placed absolutely, so the parent has to have a size of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type DimensionValue } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTheme } from '../../store/hooks';
import { ridge } from './shapes';

/**
 * The third number of a corner is its rounding. At `52 117 11` the slope from `24.5 82` begins to
 * bend at about 45.2 108.35, which is 11 units before the corner. The first and last corners must
 * have no rounding, because `ridge` reads the neighbours on both sides of a rounded one.
 */
const far = ridge('0 108, 24.5 82 9, 52 117 11, 76.5 71 8, 90 91 8, 99.5 78 8, 140 127');
const near = ridge('0 139, 49 110 9, 77 135 10, 101 109 9, 140 143');

const skies = {
  day: { sky: ['#BFD9FF', '#F2F8FF'], light: '#FFC857', far: '#A6C5F8', near: '#70D0E0' },
  night: { sky: ['#0E1A33', '#294276'], light: '#F4EBCB', far: '#34559D', near: '#227493' },
} as const;

interface Props {
  sun?: { left: DimensionValue; top: DimensionValue; size: number };
  /** Shows the night even in the light look. */
  isNight?: boolean;
}

/** The view through a window: far hills, by day or by night. Fills its parent. */
export function Outlook({ sun, isNight }: Props) {
  const { isDark } = useTheme();
  // `isNight` can only add the night: false in the dark look still gives the night colours.
  const { sky, light, ...hills } = skies[isDark || isNight ? 'night' : 'day'];
  return (
    <>
      <LinearGradient colors={sky} style={StyleSheet.absoluteFill} />
      {sun && (
        <View style={[styles.sun, { ...sun, width: sun.size, height: sun.size, backgroundColor: light }]} />
      )}
      <Svg
        width="100%"
        height="100%"
        style={StyleSheet.absoluteFill}
        viewBox="0 0 140 160"
        preserveAspectRatio="none"
      >
        <Path d={`${far}V160H0Z`} fill={hills.far} />
        <Path d={`${near}V160H0Z`} fill={hills.near} />
      </Svg>
    </>
  );
}

/**
 * A radius of 17 gives a full circle up to a `size` of 34; a larger one becomes a rounded square.
 */
const styles = StyleSheet.create({
  sun: { position: 'absolute', borderRadius: 17 },
});
