import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius } from '../config/look';
import { useTheme } from '../store/hooks';

interface Props {
  /** For screen readers. Not needed if the first text says what the sheet is. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The background of anything that rises from the bottom of the screen. */
export function SheetFrame({ label, style, children }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View
      role="dialog"
      aria-label={label}
      style={[styles.frame, { backgroundColor: colors.themeBg }, tones.hairline, style]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderTopLeftRadius: radius.wheel, borderTopRightRadius: radius.wheel, overflow: 'hidden' },
});
