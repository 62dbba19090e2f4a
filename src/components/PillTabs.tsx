import { StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { TabButtons, type TabsProps } from './TabButtons';
import { Text } from './Text';

interface Props extends TabsProps {
  /** The color of the chosen name. */
  color?: string;
  /** Lower and centered, for a choice within the page rather than for the whole page. */
  small?: boolean;
}

/** Tabs for parts of one thing, on a rounded bar. */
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
