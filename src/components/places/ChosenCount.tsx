/*
 * Renders one centered row with a larger link-colored number between two small captions: 已选, the
 * count, then 个 joined to `thing`, so 3 with 设备 reads 已选 3 个设备.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Figure, Text } from '../Text';

/** The number of selected things, including those that a filter hides. */
export function ChosenCount({ thing, count }: { thing: string; count: number }) {
  const { tones } = useTheme();
  return (
    <View style={styles.count}>
      <Text kind="extra" color={tones.second}>
        已选
      </Text>
      <Figure size={18} color={tones.link}>
        {count}
      </Figure>
      <Text kind="extra" color={tones.second}>
        个{thing}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
