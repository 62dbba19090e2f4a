/*
 * Draws a round dial with the temperature and an icon on a white disc, inside a ring of ticks. Two
 * rings lie on top of each other: a still one with all ticks faint, and one with just the lit
 * ticks, which is rotated as a whole. Since both use the same view box and tick length, lit ticks
 * come to lie exactly over faint ones at whole degrees. The temperature sets both how many ticks
 * are lit and how far their ring is turned.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle, G, Line } from 'react-native-svg';
import { Icon, type IconName } from '../../components/art/Icon';
import { Figure } from '../../components/Text';
import { motion } from '../../config/look';
import { Colors } from '../../config/palettes';
import { deviceWidth } from '../../native/screen';

const size = deviceWidth / 2;
const step = 6;
/**
 * 60 angles from 0 to 354, a full circle.
 */
const ticks = Array.from({ length: 360 / step }, (_, tick) => tick * step);
/** The first tick stands a step behind this one. */
const start = -170;

/**
 * Zero degrees is the top and angles grow clockwise. The tick lies within the band, which reaches
 * from radius 65 to 94. Without an opacity of its own it takes that of the group around it.
 */
const tickAt = (angle: number, opacity?: number) => (
  <Line key={angle} y1={-71.5} y2={-88.5} strokeOpacity={opacity} transform={`rotate(${angle})`} />
);

/** Drawn in the same measures at every size. */
function Ring({ children }: { children: ReactNode }) {
  // The view box has its origin in the middle, so `rotate` needs no centre; 94 is the outer edge
  // of the band, 79.5 plus half of 29.
  return (
    <Svg width={size} height={size} viewBox="-94 -94 188 188">
      <G fill="none" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round">
        {children}
      </G>
    </Svg>
  );
}

interface Props {
  temperature: number;
  /** The mode. */
  icon: IconName;
}

/** The set temperature, and a tick for each degree: the ring turns with it. */
export function TemperatureDial({ temperature, icon }: Props) {
  // Limits the ring alone: at 70 degrees the disc still reads 70, with 58 ticks lit. At 58, two of
  // the 60 ticks stay faint, which keeps a gap between the end and the beginning.
  const lit = Math.min(Math.max(temperature, 0), 58);
  // At 26 degrees this is -170 + 6 * 26 = -14. The lit ticks run backwards from there in steps of
  // 6, so the 26th stands at -164, a step after `start`. One degree more turns the ring by a step
  // and adds a tick at the tail. Opacity falls towards that tail: the last tick has 0.55, and
  // those ten or more from the end have 1.
  const turn = start + step * lit;
  return (
    <View style={styles.dial}>
      <Ring>
        <Circle r={79.5} strokeWidth={29} strokeOpacity={0.22} />
        <G strokeOpacity={0.12}>{ticks.map((angle) => tickAt(angle + start))}</G>
      </Ring>
      <Animated.View
        style={[
          styles.layer,
          {
            transform: [{ rotate: `${turn}deg` }],
            transitionProperty: 'transform',
            transitionDuration: motion.follow,
          },
        ]}
      >
        <Ring>
          {ticks.slice(0, lit).map((angle, tick) => tickAt(-angle, Math.min(0.5 + (lit - tick) / 20, 1)))}
        </Ring>
      </Animated.View>
      <View style={[styles.layer, styles.center]}>
        <View style={styles.disc}>
          <View style={styles.reading}>
            <Figure size={48} color={Colors.themeTextBlack}>
              {temperature}
            </Figure>
            <Figure size={22} color={Colors.themeTextBlack} style={styles.unit}>
              {'°C '}
            </Figure>
          </View>
          <Icon name={icon} size={22} color="#0B97A0" />
        </View>
      </View>
    </View>
  );
}

/**
 * The disc's 69% is a radius of about 64.9 in the ring's measures, just inside the band that
 * begins at 65.
 */
const styles = StyleSheet.create({
  dial: { width: size, height: size },
  layer: { ...StyleSheet.absoluteFill },
  center: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: '69%',
    height: '69%',
    borderRadius: size,
    backgroundColor: '#FFFFFF',
    alignItems: 'center',
    justifyContent: 'center',
  },
  reading: { flexDirection: 'row', marginTop: 8, marginRight: -5 },
  unit: { fontFamily: 'Barlow_500Medium', marginTop: 8, marginLeft: 1 },
});
