import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { motion } from '../../config/look';
import { Colors } from '../../config/palettes';
import { Animated } from '../../native/screen/motion';
import { PanelHills } from '../art/PanelHills';
import { PanelShade } from '../art/PanelShade';
import { BigSwitch } from './BigSwitch';
import { Panel } from './Panel';

/** The page while the device is on. */
const days = {
  teal: {
    color: '#17B7AC',
    shade: { day: { at: [0, 0.27], dark: [0.54, 0] }, night: { at: [0, 0.69], dark: [0.7, 0] } },
  },
  violet: {
    color: '#5151E3',
    shade: {
      ink: '20,18,80',
      day: { at: [0, 0.3], dark: [0.43, 0] },
      night: { at: [0, 0.85], dark: [0.72, 0] },
    },
  },
} satisfies Record<string, { color: string; shade: ComponentProps<typeof PanelShade> }>;

interface Props extends Omit<ComponentProps<typeof Panel>, 'color' | 'backdrop'> {
  hue?: keyof typeof days;
  /** 0 off, 1 on, 2 locked. */
  status: number;
}

/** The panel of a device that is only on or off: a bright page when on, night when off, gray when locked. */
export function PowerPanel({ hue = 'teal', status, ...panel }: Props) {
  // Keeps the last color while the bright page fades out.
  const [day, setDay] = useState(status);
  if (status && status !== day) setDay(status);
  return (
    <Panel
      color="#16161E"
      backdrop={
        <>
          <PanelHills tone="night" />
          <Animated.View
            style={[
              styles.day,
              {
                backgroundColor: day === 2 ? Colors.middleGray : days[hue].color,
                opacity: status ? 1 : 0,
                transitionProperty: 'opacity',
                transitionDuration: motion.switch,
              },
            ]}
          >
            <PanelShade {...days[hue].shade} />
            <PanelHills />
          </Animated.View>
        </>
      }
      {...panel}
    />
  );
}

interface SwitchProps extends Pick<Props, 'hue' | 'status'> {
  onPress: () => void;
}

/** The panel's switch, placed above the hills. */
export function PowerSwitch({ hue, status, onPress }: SwitchProps) {
  return (
    <View style={styles.switch}>
      <View style={styles.above} />
      <BigSwitch look={hue} on={status === 1} locked={status === 2} onPress={onPress} />
      <View style={styles.below} />
    </View>
  );
}

const styles = StyleSheet.create({
  day: StyleSheet.absoluteFill,
  switch: { flex: 1, alignItems: 'center' },
  above: { flex: 1 },
  below: { flex: 3 },
});
