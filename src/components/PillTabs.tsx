import { StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  names: readonly string[];
  /** Position of the chosen one. */
  chosen: number;
  onChoose: (position: number) => void;
  /** Of the chosen name. */
  color?: string;
  /** In the middle, and lower: a choice within the page, not the page itself. */
  small?: boolean;
}

/** Parts or ways of one thing, side by side on a bar: the chosen one stands out of it. */
export function PillTabs({ names, chosen, onChoose, color, small }: Props) {
  const { colors, tones, isDark } = useTheme();
  return (
    <View
      accessibilityRole="tablist"
      style={[styles.bar, small && styles.small, { backgroundColor: isDark ? tones.well : '#EBECEF' }]}
    >
      {names.map((name, position) => {
        const isChosen = position === chosen;
        return (
          <Touchable
            key={name}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            onPress={() => onChoose(position)}
            style={[styles.tab, isChosen && { backgroundColor: isDark ? tones.switchOff : colors.themeBg }]}
          >
            <Text kind={small ? 'extra' : 'row'} bold={isChosen} color={isChosen ? color : tones.second}>
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', padding: 4, borderRadius: 22 },
  small: { width: 240, height: 36, padding: 2, marginVertical: 8, alignSelf: 'center' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
});
