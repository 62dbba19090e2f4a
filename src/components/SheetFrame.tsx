import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { radius } from '../config/look';
import { useTheme } from '../store/hooks';

interface Props {
  /** None where the first text in it says what it is. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What rises from the lower edge of the screen, whatever stands in it. */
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
