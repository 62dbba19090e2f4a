import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './art/Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { useTheme } from '../store/hooks';

interface Props {
  names: string[];
  /** Before the name of the chosen one, which is larger then. */
  icons?: readonly IconName[];
  /** Position of the chosen one. */
  chosen: number;
  onChoose: (position: number) => void;
}

/** Pages that share the width of the screen. */
export function Segments({ names, icons, chosen, onChoose }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: colors.themeBg }]}>
      {names.map((name, position) => {
        const isChosen = position === chosen;
        return (
          <Touchable
            key={name}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            onPress={() => onChoose(position)}
            style={styles.tab}
          >
            {icons && isChosen && <Icon name={icons[position]} size={20} color={colors.themeText} />}
            <Text
              kind={icons && isChosen ? 'dialog' : 'row'}
              bold={isChosen}
              color={isChosen ? undefined : tones.second}
            >
              {name}
            </Text>
            {isChosen && <View style={[styles.line, { backgroundColor: colors.newTheme }]} />}
          </Touchable>
        );
      })}
    </View>
  );
}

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
