import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { motion } from '../../config/look';
import { Colors } from '../../config/palettes';
import { Animated } from '../../native/screen/motion';
import { deviceHeight, deviceWidth, isLow } from '../../native/screen/screen';
import { Icon, type IconName } from '../art/Icon';
import { Figure } from '../Text';
import { lightHues } from '../../store/hues';

/** Smaller on a low screen, to leave room for the controls. */
const size = Math.min(deviceWidth / 2, deviceHeight * (isLow ? 0.21 : 0.231));
const step = 6;
/** The angle one step before the first mark. */
const start = -170;

/** The path of marks at these angles, clockwise from the top. */
const ticks = (angles: number[]) =>
  angles
    .map((angle) => {
      const radians = (angle * Math.PI) / 180;
      const at = (radius: number) =>
        `${(radius * Math.sin(radians)).toFixed(2)} ${(-radius * Math.cos(radians)).toFixed(2)}`;
      return `M${at(71.5)}L${at(88.5)}`;
    })
    .join('');
const allTicks = ticks(Array.from({ length: 360 / step }, (_, tick) => start + tick * step));

/** An SVG in fixed units, whatever the dial's size. */
function Ring({ children }: { children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="-94 -94 188 188">
      <G fill="none" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round">
        {children}
      </G>
    </Svg>
  );
}

interface Props {
  /** Shown as "-" while unknown. */
  temperature?: number;
  /** The symbol of the current mode. */
  icon: IconName;
}

/** Shows the set temperature, with one lit mark for each degree. The ring turns when it changes. */
export function TemperatureDial({ temperature, icon }: Props) {
  const lit = Math.min(Math.max(temperature ?? 0, 0), 58);
  // The last lit mark is at 0, and the ring's rotation moves them all to their places.
  const angles = Array.from({ length: lit }, (_, tick) => step * (tick + 1 - lit));
  const [fading, full] = [angles.slice(0, 9), angles.slice(9)];
  return (
    <View style={styles.dial}>
      <Ring>
        <Circle r={79.5} strokeWidth={29} strokeOpacity={0.22} />
        <Path d={allTicks} strokeOpacity={0.12} />
      </Ring>
      <Animated.View
        style={[
          styles.layer,
          {
            transform: [{ rotate: `${start + step * lit}deg` }],
            transitionProperty: 'transform',
            transitionDuration: motion.follow,
          },
        ]}
      >
        <Ring>
          {fading.map((angle, tick) => (
            <Path key={angle} d={ticks([angle])} strokeOpacity={0.55 + tick / 20} />
          ))}
          <Path d={ticks(full)} />
        </Ring>
      </Animated.View>
      <View style={[styles.layer, styles.center]}>
        <View style={styles.disc}>
          <View style={styles.reading}>
            <Figure size={48} color={Colors.themeTextBlack}>
              {temperature ?? '-'}
            </Figure>
            <Figure size={22} color={Colors.themeTextBlack} style={styles.unit}>
              {'°C '}
            </Figure>
          </View>
          <Icon name={icon} size={22} color={lightHues.climate} />
        </View>
      </View>
    </View>
  );
}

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
