import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { useTheme } from '../../store/hooks';
import type { Line } from './issueView';

interface Props {
  lines: Line[];
  /** Long values are cut. */
  isShort?: boolean;
}

/** Labels and values; what is unknown has no line. */
export function OrderTexts({ lines, isShort }: Props) {
  const { tones } = useTheme();
  return lines.map(
    ([label, value]) =>
      value && (
        <View key={label} style={styles.line}>
          <Text kind="extra" color={tones.second} style={styles.label}>
            {label}
          </Text>
          <Text
            kind="extra"
            selectable={!isShort}
            numberOfLines={isShort ? 1 : undefined}
            style={styles.value}
          >
            {value}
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
