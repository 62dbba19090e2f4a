/*
 * Draws a vinyl record and turns it by a style animation. The disc, grooves and gleams are one
 * SVG, with the label and the hole laid over it as views, and the whole stack rotates together.
 * The animation is paused, not removed, when the music stops or another screen covers this one,
 * which keeps the angle that was reached.
 */
import { useIsFocused } from '@react-navigation/native';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { Outlook } from '../../../components/art/Outlook';
import { turning } from '../../../components/panel/MachinePicture';
import { Animated, useReducedMotion } from '../../../native/screen/motion';

interface Props {
  size: number;
  turns: boolean;
  /** For a colored page, where the picture on the record shows the night. */
  isNight?: boolean;
}

/**
 * Radii in the units of the view box, where the rim is at 100. The smallest, 62, still lies
 * outside the label. They also serve as keys, so no two may be equal.
 */
const grooves = [93, 85, 77, 69, 62];
/**
 * A wedge from the center to the rim, closed by an arc of radius 100. It is drawn twice, the
 * second time turned by 180 degrees.
 */
const gleam = 'M0 0L-73 -68A100 100 0 0 1 -38 -92.5Z';

/** A record that turns while music plays and its screen is the top one. It stops without jumping back. */
export function Record({ size, turns, isNight }: Props) {
  const isSeen = useIsFocused();
  // With reduced motion the `turning` style is left out, so the record stays still even while
  // music plays.
  const isStill = useReducedMotion();
  // Diameter of the label. At a size of 200 it is 114, which is a radius of 57 in the view box.
  const label = size * 0.57;
  // Own gradient ids, since a screen below may show a record, too.
  const vinyl = useId();
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.record,
        { width: size, height: size, borderRadius: size / 2 },
        !isStill && turning,
        { animationDuration: 4000, animationPlayState: turns && isSeen ? 'running' : 'paused' },
      ]}
    >
      <Svg width={size} height={size} viewBox="-100 -100 200 200" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={vinyl} x1="0" y1="1" x2="1" y2="0">
            <Stop offset="0.1" stopColor="#171A24" />
            <Stop offset="0.5" stopColor="#2E3246" />
            <Stop offset="0.9" stopColor="#171A24" />
          </LinearGradient>
        </Defs>
        <Circle r={100} fill={`url(#${vinyl})`} />
        {grooves.map((radius) => (
          <Circle key={radius} r={radius} fill="none" stroke="#FFFFFF" strokeOpacity={0.07} />
        ))}
        {[0, 180].map((angle) => (
          <Path key={angle} d={gleam} fill="#FFFFFF" fillOpacity={0.08} transform={`rotate(${angle})`} />
        ))}
      </Svg>
      <View style={[styles.label, { width: label, height: label, borderRadius: label / 2 }]}>
        <Outlook isNight={isNight} sun={{ left: '60%', top: '18%', size: label * 0.18 }} />
      </View>
      <View style={styles.hole} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  record: { alignItems: 'center', justifyContent: 'center' },
  label: { borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.55)', overflow: 'hidden' },
  hole: {
    position: 'absolute',
    width: 13,
    height: 13,
    borderWidth: 4,
    borderRadius: 6.5,
    borderColor: '#171A24',
    backgroundColor: '#FFFFFF',
  },
});
