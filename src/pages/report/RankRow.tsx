/*
 * Draws one line of a ranking: a numbered disc, a name, a quantity and a bar. The disc's color
 * comes from the position, and the bar's width from the quantity relative to that of the first
 * entry. The color, width and bar helpers are exported, so they can be used without the row.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { lightHues } from '../../store/hues';
import { Figure, Text } from '../../components/Text';
import { tonesLight } from '../../config/look';

/**
 * Indexed by the position counted from 0; from position 3 on the lookup gives undefined and
 * `rankColor` falls back to the quiet tone.
 */
const firstColors = [lightHues.orange, lightHues.blue, lightHues.teal];

/** White text is readable on all of these colors, in both themes. */
export const rankColor = (position: number) => firstColors[position] ?? tonesLight.quiet;

/** Width in percent; the first entry fills the line. */
export function barWidth(quantity = 0, first = 0): `${number}%` {
  // A quantity of 5 against a first of 20 gives 25%. The test for `first > 0` avoids 0 / 0, which
  // would yield "NaN%". Nothing caps the result, so `first` has to be the largest quantity for the
  // bar to stay within its line.
  return `${first > 0 ? (100 * quantity) / first : 0}%`;
}

/** A bar whose color grows stronger to its end. */
export function RankBar({ color = '#3BA1FF', height = 8 }: { color?: string; height?: number }) {
  // The start color is made by appending an alpha of about 30% to the hex text, so `color` must
  // have the six-digit form.
  return (
    <LinearGradient
      colors={[`${color}4D`, color]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={{ height, borderRadius: height / 2 }}
    />
  );
}

interface Props {
  /**
   * Counted from 0; the disc shows it plus one.
   */
  position: number;
  name: string;
  quantity?: number;
  /**
   * The quantity of the top entry. If it is left out, the bar has no width.
   */
  first?: number;
}

export function RankRow({ position, name, quantity = 0, first }: Props) {
  return (
    <View style={styles.row}>
      <View style={[styles.disc, { backgroundColor: rankColor(position) }]}>
        <Figure size={19} color="#FFFFFF">
          {position + 1}
        </Figure>
      </View>
      <View style={styles.body}>
        <View style={styles.line}>
          <Text bold numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text>{`${quantity}kWh`}</Text>
        </View>
        <View style={{ width: barWidth(quantity, first) }}>
          <RankBar />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 13 },
  disc: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
});
