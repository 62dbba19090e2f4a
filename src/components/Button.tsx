import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../store/hooks';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /** The one that acts is filled; a second choice stands on a well. */
  quiet?: boolean;
  /** 52 high, else 44. */
  large?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Button({ text, onPress, onLongPress, quiet, large, disabled, style }: Props) {
  const { colors, tones } = useTheme();
  const background = disabled ? colors.tabInactive : quiet ? tones.well : colors.themeButton;
  return (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      accessibilityState={{ disabled }}
      style={[styles.button, { height: large ? 52 : 44, backgroundColor: background }, style]}
    >
      <Text
        kind="row"
        bold
        numberOfLines={1}
        color={quiet && !disabled ? colors.themeText : colors.white}
        style={large && styles.large}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  large: { letterSpacing: 2 },
  button: { borderRadius: 26, paddingHorizontal: 20, alignItems: 'center', justifyContent: 'center' },
});
