import { StyleSheet, View } from 'react-native';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { useTheme } from '../store/hooks';

interface Props {
  names: string[];
  /** Position of the chosen one. */
  chosen: number;
  onChoose: (position: number) => void;
}

/** Pages that share the width of the screen. */
export function Segments({ names, chosen, onChoose }: Props) {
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
            <Text kind="row" bold={isChosen} color={isChosen ? undefined : tones.second}>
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
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: {
    position: 'absolute',
    bottom: 4,
    width: 25,
    height: 4,
    borderRadius: 2,
  },
});
