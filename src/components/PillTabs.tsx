import { StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { TabButtons, type TabsProps } from './TabButtons';
import { Text } from './Text';

interface Props extends TabsProps {
  /** Of the chosen name. */
  color?: string;
  /** In the middle, and lower: a choice within the page, not the page itself. */
  small?: boolean;
}

/** Parts or ways of one thing, side by side on a bar: the chosen one stands out of it. */
export function PillTabs({ color, small, ...tabs }: Props) {
  const { colors, tones, isDark } = useTheme();
  return (
    <View
      accessibilityRole="tablist"
      style={[styles.bar, small && styles.small, { backgroundColor: isDark ? tones.well : '#EBECEF' }]}
    >
      <TabButtons
        {...tabs}
        style={(isChosen) => [
          styles.tab,
          isChosen && { backgroundColor: isDark ? tones.switchOff : colors.themeBg },
        ]}
      >
        {(name, isChosen) => (
          <Text kind={small ? 'extra' : 'row'} bold={isChosen} color={isChosen ? color : tones.second}>
            {name}
          </Text>
        )}
      </TabButtons>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', padding: 4, borderRadius: 22 },
  small: { width: 240, height: 36, padding: 2, marginVertical: 8, alignSelf: 'center' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
});
