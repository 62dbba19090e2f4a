import { StyleSheet, View } from 'react-native';
import { inkOf, radius } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Figure, Text } from '../Text';
import { Reported } from './Reported';

export interface Reading {
  name: string;
  /** Shown as "-" while unknown. */
  value?: number | string;
  unit?: string;
  /** A word that rates the value, such as "good". */
  word?: string;
  /** The color of the dot and the word. */
  color?: string;
}

/** The largest font size at which a number fits into its tile, since it must not be cut. */
const sizeOf = (value: string, unit: string) =>
  Math.min(30, Math.floor((deviceWidth / 2 - 48) / (0.6 * value.length + 0.3 * unit.length)));

/** A device's readings, two to a row. */
export function ReadingGrid({ readings }: { readings: Reading[] }) {
  const { tones, isDark } = useTheme();
  return (
    <Reported style={styles.grid}>
      {readings.map(({ name, value, unit, word, color = tones.second }, index) => (
        <View key={index} style={styles.place}>
          <View style={[styles.tile, { backgroundColor: tones.well }]}>
            <View style={styles.line}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Text kind="extra" bold color={inkOf(color, isDark)}>
                {word}
              </Text>
            </View>
            <Figure size={sizeOf(String(value ?? '-'), String(unit ?? ''))} unit={unit} numberOfLines={1}>
              {value ?? '-'}
            </Figure>
          </View>
        </View>
      ))}
    </Reported>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  place: { width: '50%', padding: 4 },
  tile: { height: 92, borderRadius: radius.card, paddingHorizontal: 14, justifyContent: 'center', gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flex: 1 },
});
