/*
 * Draws a battery whose bar grows with the percentage, with the number or a word beside it. One
 * comparison with `low` sets the color of the bar and of the text, and is also passed to
 * `Reported`.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Text } from '../Text';
import { Reported } from './Reported';

export interface BatteryProps {
  /** Nothing is drawn if this is undefined. */
  percent?: number;
  /** The battery is red up to this percentage. */
  low?: number;
  /** Replaces the number. */
  word?: string;
}

/** A device's battery level. */
export function Battery({ percent, low = 20, word }: BatteryProps) {
  const { tones } = useTheme();
  if (percent === undefined) return null;
  // The limit itself counts as low: by default 20 is red and 21 is green.
  const isLow = percent <= low;
  return (
    <Reported clear={isLow} style={styles.battery}>
      <View style={[styles.case, { borderColor: tones.quiet }]}>
        <View
          style={[
            styles.charge,
            { width: `${Math.min(percent, 100)}%`, backgroundColor: isLow ? '#E02020' : '#6DD400' },
          ]}
        />
      </View>
      <View style={[styles.pole, { backgroundColor: tones.quiet }]} />
      <Text kind="extra" bold color={isLow ? tones.alarm : undefined} style={styles.text}>
        {word ?? `${percent}%`}
      </Text>
    </Reported>
  );
}

/**
 * Border and padding leave 18 of the case's 24 for the bar, so 50% is 9 wide. `minWidth` keeps a
 * sliver visible at 0%.
 */
const styles = StyleSheet.create({
  battery: { flexDirection: 'row', alignItems: 'center' },
  case: { width: 24, height: 14, borderWidth: 1.5, borderRadius: 4, padding: 1.5 },
  charge: { flex: 1, minWidth: 2, borderRadius: 1.5 },
  pole: { width: 2, height: 5, marginLeft: 1, borderTopRightRadius: 1, borderBottomRightRadius: 1 },
  text: { marginLeft: 8 },
});
