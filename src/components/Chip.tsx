import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../store/hooks';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  on: boolean;
  /** For screen readers. Without a role, `on` is read as "selected". */
  role?: 'radio' | 'checkbox' | 'switch';
  /** For a chip on the page's background instead of on a card. */
  onPage?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A word that can be selected. */
export function Chip({ text, on, role, onPage, style, onPress }: Props) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      accessibilityRole={role}
      accessibilityState={role ? { checked: on } : { selected: on }}
      onPress={onPress}
      style={[
        styles.chip,
        { backgroundColor: on ? colors.themeButton : onPage ? colors.themeBg : tones.well },
        style,
      ]}
    >
      <Text numberOfLines={1} bold={on} color={on ? colors.white : onPage ? undefined : tones.second}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    paddingHorizontal: 18,
  },
});
