/*
 * Draws one labelled group of choices in which the parent owns the chosen value. A tap reports the
 * entry's value through `onChange`, and the tick moves once the parent passes that value back.
 */
import { StyleSheet, View } from 'react-native';
import { RowView } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { Tick } from '../../../components/Tick';
import { Touchable } from '../../../components/Touchable';
import { sameId } from '../../../utils/ids';
import type { WheelEntry } from '../../../utils/overlays';

interface Props {
  label: string;
  entries: WheelEntry<number>[];
  /** No entry is marked if this matches none. */
  value: unknown;
  /**
   * Also called when the entry that is already chosen is tapped, so a handler must cope with an
   * unchanged value.
   */
  onChange: (value: number) => void;
}

/** A few short choices side by side, below their label. */
export function RadioRow({ label, entries, value, onChange }: Props) {
  return (
    <RowView style={styles.row}>
      <Text kind="row">{label}</Text>
      <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.entries}>
        {entries.map((entry) => {
          // Compared with `sameId` since `value` has an unknown type and may come from stored
          // data, while the entries hold numbers.
          const isChosen = sameId(entry.value, value);
          return (
            <Touchable
              key={entry.value}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              onPress={() => onChange(entry.value)}
              style={styles.entry}
            >
              <Tick on={isChosen} size={20} />
              <Text kind="extra" numberOfLines={1}>
                {entry.text}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </RowView>
  );
}

/**
 * The label stands above the entries because the row is turned into a column. Each entry is 48
 * high although its tick is just 20, which gives the finger more room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'column', alignItems: 'stretch', gap: 0, paddingTop: 14 },
  entries: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  entry: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
