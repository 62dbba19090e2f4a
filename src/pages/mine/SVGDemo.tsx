/*
 * Draws a gauge from two arcs on one circle: a faint one for the full range and a green one up to
 * an angle kept in state. The buttons move that angle by `STEP`, and the next render turns it into
 * a new path through `arcTo` and `pointAt`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Button } from '../../components/Button';
import { Page } from '../../components/page/Page';
import { Figure, Text } from '../../components/Text';

/**
 * `RADIUS` plus half the stroke of 16 reaches 108 from the centre, which leaves 8 before the edge
 * of the drawing at 116.
 */
const CENTRE = 116;
const RADIUS = 100;
const STEP = 14;
const START = -30;
const END = 210;

/** Degrees count clockwise from the left. */
function pointAt(angle: number): string {
  // 90 degrees gives `116 16`, the top of the circle, since y grows downwards in SVG.
  const radians = (angle * Math.PI) / 180;
  return `${CENTRE - RADIUS * Math.cos(radians)} ${CENTRE - RADIUS * Math.sin(radians)}`;
}

/** Path of an arc, clockwise from `START`. Beyond half a circle it needs the flag for the larger arc. */
const arcTo = (angle: number) =>
  `M${pointAt(START)}A${RADIUS} ${RADIUS} 0 ${angle > START + 180 ? 1 : 0} 1 ${pointAt(angle)}`;

function SVGArcDemo() {
  const [angle, setAngle] = useState(-14);
  const line = { fill: 'none', strokeWidth: 16, strokeLinecap: 'round' } as const;
  return (
    <View style={styles.demo}>
      <View>
        <Svg width={2 * CENTRE} height={2 * CENTRE}>
          <Path d={arcTo(END)} stroke="#000000" strokeOpacity={0.1} {...line} />
          <Path d={arcTo(angle)} stroke="green" {...line} />
        </Svg>
        <View style={styles.disc}>
          <Figure size={30}>28</Figure>
        </View>
      </View>
      <Button text="减减减" onPress={() => setAngle(angle - STEP)} />
      <Button text="加加加" onPress={() => setAngle(angle + STEP)} />
      <Text>{angle}</Text>
    </View>
  );
}

/** A gauge, to try how arcs are drawn. */
export default function SVGDemo() {
  return (
    <Page backTitle="SVGDemo" hiddenBorder disableNight>
      <SVGArcDemo />
    </Page>
  );
}

/**
 * 92 is `RADIUS` less half the stroke, so the disc ends where the arc begins. Its left and top are
 * 24, and 24 + 92 is `CENTRE` again.
 */
const styles = StyleSheet.create({
  demo: { alignItems: 'center', gap: 16, paddingTop: 40 },
  disc: {
    position: 'absolute',
    left: CENTRE - 92,
    top: CENTRE - 92,
    width: 184,
    height: 184,
    borderRadius: 92,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
});
