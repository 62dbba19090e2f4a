import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { useTheme } from '../../store/hooks';

export type Line = [label: string, value: string | undefined, icon?: IconName];

interface Props {
  lines: Line[];
  /** How many lines of a long value show; without it, all of them. */
  rows?: number;
}

/** Labels and values; what is unknown has no line. */
export function OrderTexts({ lines, rows }: Props) {
  const { tones } = useTheme();
  return lines.map(
    ([label, value, icon]) =>
      value && (
        <View key={label} style={styles.line}>
          {icon && <Icon name={icon} size={18} color={tones.quiet} />}
          <Text kind="extra" color={tones.second} style={styles.label}>
            {label}
          </Text>
          <Text kind="extra" selectable={!rows} numberOfLines={rows} style={styles.value}>
            {/* Browsers show every line of a text that has line breaks, even beyond `numberOfLines`. */}
            {rows ? String(value).replace(/\s+/g, ' ') : value}
          </Text>
        </View>
      ),
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 14, paddingVertical: 4 },
  label: { width: 56 },
  value: { flex: 1, minWidth: 0 },
});
