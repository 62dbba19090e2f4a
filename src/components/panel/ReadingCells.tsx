import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Figure, Text } from '../Text';
import type { Reading } from './ReadingGrid';
import { Reported } from './Reported';

const columns = 4;

/** The largest font size, up to `most`, at which a number fits into its cell, since it must not be cut. */
export const sizeInCell = (value: string, unit = '', most = 20, cells = columns) =>
  Math.min(most, Math.floor((deviceWidth / cells - 14) / (0.56 * value.length + 0.4 * unit.length)));

interface Props {
  readings: Reading[];
  /** Draws lines between the cells. */
  lined?: boolean;
  /** Shows the names above the values. */
  nameFirst?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A device's readings, four to a row. */
export function ReadingCells({ readings, lined, nameFirst, style }: Props) {
  const { tones } = useTheme();
  return (
    <Reported style={[styles.cells, style]}>
      {readings.map(({ name, value = '', unit }, index) => (
        <View
          key={name}
          style={[
            styles.cell,
            nameFirst && styles.turned,
            lined && {
              borderColor: tones.line,
              borderLeftWidth: index % columns ? 1 : 0,
              borderTopWidth: index < columns ? 0 : 1,
            },
          ]}
        >
          <Figure size={sizeInCell(String(value), unit)} unit={unit} numberOfLines={1} style={styles.value}>
            {value}
          </Figure>
          <Text kind="caption" color={tones.second}>
            {name}
          </Text>
        </View>
      ))}
    </Reported>
  );
}

const styles = StyleSheet.create({
  cells: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignContent: 'stretch',
    borderRadius: radius.card,
  },
  cell: { width: `${100 / columns}%`, alignItems: 'center', justifyContent: 'center', gap: 2 },
  turned: { flexDirection: 'column-reverse' },
  // The line height of the largest size, so that all values are on one line.
  value: { lineHeight: 26 },
});
