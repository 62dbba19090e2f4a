/*
 * Turns groups of row descriptions into cards, with a thin line between the rows of a card. The
 * fields that are set decide a row's form: `danger` wins over `on`, and a row with neither shows
 * its label and value. No state is kept here, so a changed setting shows only when the parent
 * passes new `groups`.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../config/look';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { Card } from './Card';
import { SwitchButton } from './SwitchButton';
import { Text } from './Text';
import { Touchable } from './Touchable';

export interface SettingRow {
  /**
   * Also the React key, so labels must differ within a group, and so must the first visible labels
   * of the cards.
   */
  label: string;
  /** What is set now. */
  value?: string;
  /** With it the row is a switch; it moves when the new value comes. */
  on?: boolean;
  /**
   * Without it, a row that only shows a value is disabled and has no arrow.
   */
  onPress?: () => void;
  /** Alone in its card: deletes, disables or leaves. */
  danger?: boolean;
}

interface Props {
  /** One card for each group. Empty entries are skipped, so that a condition can stand in the list. */
  groups: (SettingRow | null | undefined | false)[][];
}

function Row({ label, value, on, onPress, danger }: SettingRow) {
  const { colors, tones } = useTheme();
  // Tested first, so `value` and `on` have no effect on such a row.
  if (danger) {
    return (
      <Touchable onPress={onPress} style={[styles.row, styles.danger]}>
        <Text bold color={colors.red} style={styles.dangerText}>
          {label}
        </Text>
      </Touchable>
    );
  }
  const text = (
    <Text kind="row" numberOfLines={1} style={styles.label}>
      {label}
    </Text>
  );
  // Compared with undefined because `false` means a switch that is off, not a row without a
  // switch.
  if (on !== undefined) {
    return (
      <View style={styles.row}>
        {text}
        <SwitchButton label={label} value={on} onPress={onPress} style={styles.switch} />
      </View>
    );
  }
  return (
    <Touchable onPress={onPress} disabled={!onPress} style={styles.row}>
      {text}
      <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.value}>
        {value}
      </Text>
      {onPress && <Icon name="chevron_right" size={20} color={tones.quiet} />}
    </Touchable>
  );
}

/** Settings as cards of rows: links, switches and readings. */
export function SettingRows({ groups }: Props) {
  const { colors } = useTheme();
  // The order matters: [[null, a], [false]] first becomes [[a], []] and then [[a]]. Dropping empty
  // groups last also ensures that `rows[0]` exists below.
  const cards = groups.map((group) => group.filter((row) => !!row)).filter((rows) => rows.length > 0);
  return (
    <View style={styles.cards}>
      {cards.map((rows) => (
        <Card key={rows[0].label} style={styles.card}>
          {rows.map((row, index) => (
            <Fragment key={row.label}>
              {index > 0 && <View style={[styles.line, { backgroundColor: colors.split }]} />}
              <Row {...row} />
            </Fragment>
          ))}
        </Card>
      ))}
    </View>
  );
}

/**
 * A label doesn't shrink but is cut at 60% of the row, and the value is cut to fit the width that
 * remains.
 */
const styles = StyleSheet.create({
  cards: { gap: space.group, padding: space.page, paddingTop: space.group },
  card: { padding: 0 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 8 },
  label: { flexShrink: 0, maxWidth: '60%' },
  value: { flex: 1, textAlign: 'right' },
  switch: { marginLeft: 'auto', height: '100%', justifyContent: 'center' },
  danger: { justifyContent: 'center' },
  dangerText: { fontSize: 19, lineHeight: 26 },
  line: { height: 1, marginHorizontal: 16 },
});
