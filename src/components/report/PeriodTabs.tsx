/*
 * Draws a row of equally wide tabs, one for each period, and reports the position of the tapped
 * one. It keeps no choice of its own: the parent passes `chosen` and has to change it after
 * `onChoose`, or the highlight stays where it was.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface Props {
  /**
   * The texts also serve as React keys, so they must differ from one another.
   */
  periods: readonly string[];
  /**
   * Counts from 0; a number outside the periods highlights no tab.
   */
  chosen: number;
  /** Also for the chosen one: a tap on it asks again. */
  onChoose: (position: number) => void;
  /** Where a screen prescribes its own. */
  chosenColor?: string;
  backColor?: string;
  /**
   * For the tabs that aren't chosen; the chosen one takes the theme's white regardless.
   */
  textColor?: string;
  /**
   * Comes after the row's own style, so it can override the gap, for example.
   */
  style?: StyleProp<ViewStyle>;
}

export function PeriodTabs({ periods, chosen, onChoose, chosenColor, backColor, textColor, style }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[styles.tabs, style]}>
      {periods.map((period, position) => {
        const isChosen = position === chosen;
        return (
          <Touchable
            key={period}
            accessibilityRole="tab"
            aria-selected={isChosen}
            accessibilityState={{ selected: isChosen }}
            onPress={() => onChoose(position)}
            hitSlop={4}
            style={[
              styles.tab,
              { backgroundColor: isChosen ? (chosenColor ?? colors.themeButton) : (backColor ?? tones.well) },
            ]}
          >
            <Text bold={isChosen} color={isChosen ? colors.white : (textColor ?? tones.second)}>
              {period}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: 8 },
  tab: { flex: 1, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
