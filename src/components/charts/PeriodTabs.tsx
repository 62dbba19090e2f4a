/*
 * Offers a row of tabs for choosing a period, along with the standard day, week, month and year
 * list. The tab row is generic: callers pass their own list, and the chosen entry is held by the
 * caller, not here.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { textOn } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { TabButtons } from '../TabButtons';
import { Text } from '../Text';

/** Periods up to now: the text that is shown, and the `type` that requests take. */
export const periods = [
  { text: '日', type: 1 },
  { text: '周', type: 2 },
  { text: '月', type: 3 },
  { text: '年', type: 4 },
] as const;

/**
 * Derived from the list, so it is the union 1 | 2 | 3 | 4 and follows when a period is added.
 */
export type PeriodType = (typeof periods)[number]['type'];

/**
 * The `!` holds because `PeriodType` admits only types that are in the list.
 */
export const periodText = (type: PeriodType) => periods.find((period) => period.type === type)!.text;

interface Props<Type> {
  periods: readonly { text: string; type: Type }[];
  chosen: Type;
  /** Also called for the chosen period, to reload. */
  onChoose: (type: Type) => void;
  /** For screens with colors of their own. */
  chosenColor?: string;
  backColor?: string;
  /** For a place at the end of a title. */
  small?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * `TabButtons` works with positions, so the chosen type is turned into its index and a pressed
 * index back into a type. If no period has the chosen type, the index is -1, which matches no tab.
 * Inside, `periods` is the prop and hides the exported list.
 */
export function PeriodTabs<Type>({
  periods,
  chosen,
  onChoose,
  chosenColor,
  backColor,
  small,
  style,
}: Props<Type>) {
  const { colors, tones } = useTheme();
  // Also passed to `textOn`, so the text of the chosen tab suits a caller's own color too.
  const fill = chosenColor ?? colors.themeButton;
  return (
    <View accessibilityRole="tablist" style={[styles.tabs, small && styles.smallTabs, style]}>
      <TabButtons
        names={periods.map(({ text }) => text)}
        chosen={periods.findIndex(({ type }) => type === chosen)}
        onChoose={(position) => onChoose(periods[position].type)}
        hitSlop={4}
        style={(isChosen) => [
          styles.tab,
          small && styles.small,
          { backgroundColor: isChosen ? fill : (backColor ?? tones.well) },
        ]}
      >
        {(text, isChosen) => (
          <Text
            kind={small ? 'caption' : 'body'}
            bold={isChosen}
            color={isChosen ? textOn(fill) : tones.second}
          >
            {text}
          </Text>
        )}
      </TabButtons>
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: 8 },
  smallTabs: { width: 120, gap: 4 },
  small: { height: 26 },
  tab: { flex: 1, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
