/*
 * Draws a rounded bar of equally wide tabs and reports which one is tapped. It keeps no choice of
 * its own: the parent passes `chosen` and has to change it after `onChoose`, or the highlight
 * stays where it was.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';

interface Props {
  /**
   * Each name is also the React key of its tab, so two equal names in one bar would clash.
   */
  names: string[];
  /** Position of the chosen one. */
  chosen: number;
  /**
   * Called for a tap on the chosen tab as well, with the position counted from 0.
   */
  onChoose: (position: number) => void;
}

/** Parts of one machine. */
export function PartTabs({ names, chosen, onChoose }: Props) {
  const { colors, tones, isDark } = useTheme();
  const { climate } = useHues();
  return (
    <View
      accessibilityRole="tablist"
      style={[styles.bar, { backgroundColor: isDark ? tones.well : '#EBECEF' }]}
    >
      {names.map((name, position) => {
        // With a position outside the list, such as -1, no tab is highlighted.
        const isChosen = position === chosen;
        return (
          <Touchable
            key={name}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            onPress={() => onChoose(position)}
            style={[styles.part, isChosen && { backgroundColor: isDark ? tones.switchOff : colors.themeBg }]}
          >
            <Text kind="row" bold={isChosen} color={isChosen ? climate : tones.second}>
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
  part: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
});
