import { StyleSheet } from 'react-native';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  isOn: boolean;
  onPress: () => void;
  /** In the middle above the button, or at the left under a field. */
  center?: boolean;
}

/** A tick with its words. */
export function ConfirmRow({ text, isOn, onPress, center }: Props) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isOn }}
      onPress={onPress}
      style={[styles.row, center && styles.center]}
    >
      <Icon
        name={isOn ? 'check_circle' : 'radio_button_unchecked'}
        filled={isOn}
        size={22}
        color={isOn ? colors.themeButton : tones.quiet}
      />
      <Text>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  center: { justifyContent: 'center' },
});
