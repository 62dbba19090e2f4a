/*
 * Renders the app's pill-shaped button, deriving its colors from `disabled` and `quiet` and its
 * height from `large`.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../store/hooks';
import { Icon, type IconName } from './art/Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  icon?: IconName;
  onPress?: () => void;
  onLongPress?: () => void;
  /** A secondary button, without the color of the main one. */
  quiet?: boolean;
  /** 52 points high instead of 44. */
  large?: boolean;
  disabled?: boolean;
  /**
   * Applied last, so it can override the height and background chosen here.
   */
  style?: StyleProp<ViewStyle>;
}

export function Button({ text, icon, onPress, onLongPress, quiet, large, disabled, style }: Props) {
  const { colors, tones } = useTheme();
  // Being disabled wins over `quiet`: a disabled quiet button has white text on the `tabInactive`
  // background, just like a disabled main one. This condition and the one below must agree, or the
  // text could lose its contrast.
  const color = quiet && !disabled ? colors.themeText : colors.white;
  const background = disabled ? colors.tabInactive : quiet ? tones.well : colors.themeButton;
  return (
    <Touchable
      onPress={onPress}
      onLongPress={onLongPress}
      disabled={disabled}
      accessibilityState={{ disabled }}
      style={[styles.button, { height: large ? 52 : 44, backgroundColor: background }, style]}
    >
      {icon && <Icon name={icon} size={20} color={color} />}
      <Text kind="row" bold numberOfLines={1} color={color} style={styles.text}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 26,
    paddingHorizontal: 20,
  },
});
