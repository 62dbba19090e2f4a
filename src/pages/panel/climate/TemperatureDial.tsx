import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Reported } from '../../../components/panel/Reported';
import { Figure } from '../../../components/Text';
import { motion } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { Animated } from '../../../native/screen/motion';
import { deviceHeight, deviceWidth, isLow } from '../../../native/screen/screen';
import { lightHues } from '../../../store/hues';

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

/** The dial's size in the fixed units in which it is drawn. */
const units = 188;

function Ring({ children }: { children: ReactNode }) {
  return (
    <Svg width="100%" height="100%" viewBox="-94 -94 188 188">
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
  // It gets smaller where the controls need the room, and its figures with it.
  const [side, setSide] = useState(size);
  const scaled = (length: number) => Math.round((length * side) / units);
  return (
    <Reported onLayout={({ nativeEvent }) => setSide(nativeEvent.layout.height)} style={styles.dial}>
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
          <View style={[styles.reading, { marginTop: scaled(8) }]}>
            <Figure size={scaled(48)} color={Colors.themeTextBlack} style={styles.figure}>
              {temperature ?? '-'}
            </Figure>
            <Figure
              size={scaled(22)}
              color={Colors.themeTextBlack}
              style={[styles.figure, { marginTop: scaled(8) }]}
            >
              {'°C '}
            </Figure>
          </View>
          <Icon name={icon} size={scaled(22)} color={lightHues.teal} />
        </View>
      </View>
    </Reported>
  );
}

const styles = StyleSheet.create({
  dial: { flexShrink: 1, height: size, aspectRatio: 1 },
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
  reading: { flexDirection: 'row', gap: 1, marginRight: -5 },
  figure: { fontFamily: 'Barlow_500Medium' },
});
