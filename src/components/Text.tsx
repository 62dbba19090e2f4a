import type { Ref } from 'react';
import {
  StyleSheet,
  Text as NativeText,
  TextInput as NativeTextInput,
  type TextInputProps,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { type, type TextKind } from '../config/look';
import { systemFont } from '../native/platform';
import { keepCursor } from '../native/touch/keepCursor';
import { useTheme } from '../store/hooks';

interface Props extends Omit<TextProps, 'onPress'> {
  /** Size and line height, by use. */
  kind?: TextKind;
  bold?: boolean;
  color?: string;
  center?: boolean;
  /** Called without an event, as by `Touchable`. */
  onPress?: () => void;
}

/** Without this, browsers collapse the two spaces between a floor and its room. */
const oneLine = { whiteSpace: 'pre' } as TextStyle;

/** All text of the app. The system's font size doesn't change it, since the layouts are made for these sizes. */
export function Text({ kind = 'body', bold, color, center, style, onPress, ...rest }: Props) {
  const { colors } = useTheme();
  return (
    <NativeText
      allowFontScaling={false}
      style={[
        type[kind],
        { fontFamily: systemFont, color: color ?? colors.themeText, fontWeight: bold ? '700' : '400' },
        center && { textAlign: 'center' },
        rest.numberOfLines === 1 && oneLine,
        style,
      ]}
      onPress={onPress && (() => onPress())}
      {...rest}
    />
  );
}

interface FigureProps extends Omit<Props, 'kind' | 'onPress'> {
  size: number;
  /** Drawn at half the size. */
  unit?: string;
}

/** A large number, such as a temperature, in the font for numbers. */
export function Figure({ size, unit, color, style, children, ...rest }: FigureProps) {
  const { colors } = useTheme();
  const figure = (points: number, medium = points >= 40) => ({
    fontFamily: medium ? 'Barlow_500Medium' : 'Barlow_600SemiBold',
    fontSize: points,
    lineHeight: Math.round(points * 1.2),
    color: color ?? colors.themeText,
  });
  return (
    <NativeText allowFontScaling={false} style={[figure(size), style]} {...rest}>
      {children}
      {unit ? (
        <>
          <NativeText style={figure(12, true)}> </NativeText>
          <NativeText style={figure(Math.max(size / 2, 12), true)}>{unit}</NativeText>
        </>
      ) : null}
    </NativeText>
  );
}

interface InputProps extends TextInputProps {
  ref?: Ref<NativeTextInput>;
}

/** Makes a field grow with its text in browsers. On phones it does so by itself. */
const growing = { fieldSizing: 'content' } as TextStyle;

/** Without it browsers cut a long text off within a character. */
const endsWithDots = { textOverflow: 'ellipsis' } as TextStyle;

export function TextInput({ style, ...rest }: InputProps) {
  const { colors, isDark } = useTheme();
  return (
    <NativeTextInput
      allowFontScaling={false}
      keyboardAppearance={isDark ? 'dark' : 'light'}
      placeholderTextColor={colors.themeTextLight}
      selectionColor={colors.themeButton}
      style={[
        type.row,
        {
          fontFamily: systemFont,
          lineHeight: undefined,
          color: colors.themeText,
        },
        styles.bare,
        rest.multiline ? growing : endsWithDots,
        style,
      ]}
      onChange={keepCursor}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  bare: { padding: 0, outlineWidth: 0, outlineStyle: 'none' as 'solid' },
});
