import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { radius } from '../../config/look';
import { keepFocus } from '../../native/touch/keepFocus';
import { isBrowser, isIOS } from '../../native/platform';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { TextInput } from '../Text';
import { Touchable } from '../Touchable';

interface Props extends Omit<TextInputProps, 'style' | 'onChangeText'> {
  icon?: IconName;
  value: string;
  onChangeText: (text: string) => void;
  /** Shows the text in the app's font for numbers. */
  figures?: boolean;
  /** Shows dots instead of the text, and a button that reveals it. */
  isPassword?: boolean;
  /** Shows the clear button even while the field isn't focused. */
  alwaysClears?: boolean;
  /** For a field on the gray page instead of on a card: it is white in the light look. */
  onSurface?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: TextInputProps['style'];
  /** Shown at the right end, for example a button that requests a code. */
  children?: ReactNode;
}

/** A text field with a background and a clear button. */
export function Field({
  icon,
  value,
  onChangeText,
  figures,
  onSurface,
  alwaysClears,
  isPassword,
  secureTextEntry = isPassword,
  textAlign,
  style,
  inputStyle,
  children,
  onFocus,
  onBlur,
  ...rest
}: Props) {
  const { colors, tones, isDark } = useTheme();
  const [focused, setFocused] = useState(false);
  const [isRevealed, setRevealed] = useState(false);
  const isMasked = secureTextEntry && !isRevealed;
  // iPhones draw their own clear button.
  const clearable =
    (focused || alwaysClears) && value !== '' && rest.editable !== false && (!isIOS || isBrowser);
  return (
    <View
      style={[
        styles.field,
        { backgroundColor: isDark || onSurface ? colors.themeBg : colors.themeBaseBg },
        style,
      ]}
    >
      {icon && <Icon name={icon} size={22} color={tones.quiet} />}
      <TextInput
        value={value}
        onChangeText={onChangeText}
        secureTextEntry={isMasked}
        clearButtonMode="while-editing"
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[
          styles.input,
          { textAlign },
          value !== '' && (isMasked ? styles.dots : figures && styles.figures),
          value !== '' && figures && textAlign === 'right' && styles.amount,
          inputStyle,
        ]}
        {...rest}
      />
      {clearable && (
        <View {...keepFocus}>
          <Touchable label="清空" onPress={() => onChangeText('')} hitSlop={12}>
            <Icon name="cancel" size={18} color={tones.quiet} filled />
          </Touchable>
        </View>
      )}
      {isPassword && (
        <Touchable
          label={isRevealed ? '隐藏密码' : '显示密码'}
          onPress={() => setRevealed(!isRevealed)}
          hitSlop={12}
        >
          <Icon name={isRevealed ? 'visibility' : 'visibility_off'} size={22} color={tones.quiet} />
        </Touchable>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: radius.card,
    paddingHorizontal: 18,
  },
  input: { flex: 1, height: '100%', minWidth: 0 },
  // In the font for numbers, since other fonts may draw the dots as wide as Chinese characters.
  dots: { fontFamily: 'Barlow_500Medium', fontSize: 24, letterSpacing: 3 },
  figures: { fontFamily: 'Barlow_500Medium', fontSize: 18 },
  amount: { fontFamily: 'Barlow_600SemiBold', fontSize: 20 },
});
