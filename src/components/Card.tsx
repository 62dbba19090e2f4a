/*
 * Wraps content in a rounded, padded box with the theme's background; other view props pass
 * through.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { radius } from '../config/look';
import { useTheme } from '../store/hooks';

/** The background of a group of content. */
export function Card({ style, ...rest }: ViewProps) {
  const { colors, tones } = useTheme();
  // The caller's `style` comes last, so it can override the padding.
  return <View style={[styles.card, { backgroundColor: colors.themeBg }, tones.card, style]} {...rest} />;
}

const styles = StyleSheet.create({ card: { borderRadius: radius.card, padding: 16 } });
