import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { motion } from '../../config/look';
import { Colors } from '../../config/palettes';
import { Animated } from '../../native/screen/motion';
import { PanelHills } from '../art/PanelHills';
import { PanelShade } from '../art/PanelShade';
import { BigSwitch } from './BigSwitch';
import { Panel } from './Panel';

interface Props extends Omit<ComponentProps<typeof Panel>, 'color' | 'backdrop'> {
  /** 0 off, 1 on, 2 locked. */
  status: number;
}

/** The page of something that is on or off: day or night, and grey while nobody can change that. */
export function PowerPanel({ status, ...panel }: Props) {
  // The day keeps its colour while it fades.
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
                backgroundColor: day === 2 ? Colors.middleGray : '#17B7AC',
                opacity: status ? 1 : 0,
                transitionProperty: 'opacity',
                transitionDuration: motion.switch,
              },
            ]}
          >
            <PanelShade day={{ at: [0, 0.27], dark: [0.54, 0] }} night={{ at: [0, 0.69], dark: [0.7, 0] }} />
            <PanelHills />
          </Animated.View>
        </>
      }
      {...panel}
    />
  );
}

/** Its switch, between what stands above it and the hills. */
export function PowerSwitch({ status, onPress }: { status: number; onPress: () => void }) {
  return (
    <View style={styles.switch}>
      <View style={styles.above} />
      <BigSwitch on={status === 1} locked={status === 2} onPress={onPress} />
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
