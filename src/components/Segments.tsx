/*
 * Draws a row of equally wide tabs and sets off the chosen one by bold text, a short line below it
 * and, if `icons` is given, an icon. The tabs' own props go on to `TabButtons`, which calls back
 * with a name, whether it is chosen and its position; only the look is decided here.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './art/Icon';
import { TabButtons, type TabsProps } from './TabButtons';
import { Text } from './Text';
import { useTheme } from '../store/hooks';

/**
 * Icons are found by the tab's position, so they must stand in the same order as the names.
 */
interface Props extends TabsProps {
  /** Shown before the chosen name, which is larger then. */
  icons?: readonly IconName[];
}

/** Tabs that share the width of the screen evenly. */
export function Segments({ icons, ...tabs }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: colors.themeBg }]}>
      <TabButtons {...tabs} style={() => styles.tab}>
        {(name, isChosen, position) => (
          <>
            {icons && isChosen && <Icon name={icons[position]} size={20} color={colors.themeText} />}
            <Text
              kind={icons && isChosen ? 'dialog' : 'row'}
              bold={isChosen}
              color={isChosen ? undefined : tones.second}
            >
              {name}
            </Text>
            {isChosen && <View style={[styles.line, { backgroundColor: colors.newTheme }]} />}
          </>
        )}
      </TabButtons>
    </View>
  );
}

/**
 * The line lies outside the row's flow, so the icon and name stay centered. It has no `left`; the
 * tab's `justifyContent` centers it.
 */
const styles = StyleSheet.create({
  bar: { height: 45, flexDirection: 'row' },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  line: {
    position: 'absolute',
    bottom: 4,
    width: 25,
    height: 4,
    borderRadius: 2,
  },
});
