/*
 * Draws a rounded surface with a gradient, an edge and a floating shadow tone in the light or dark
 * look of the theme, and puts its children on it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';

const looks = {
  light: { glass: ['#FFFFFF', '#EDF1F8'], edge: '#E6EBF5' },
  dark: { glass: ['#2C2F36', '#17191E'], edge: '#3A3E47' },
} as const;

/** A panel on the wall, for its keys to stand on. */
export function Glass({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { isDark, tones } = useTheme();
  const { glass, edge } = looks[isDark ? 'dark' : 'light'];
  // The caller's `style` comes last, so it can override the radius, the edge color and the
  // floating tone.
  return (
    <LinearGradient
      colors={glass}
      end={{ x: 0.6, y: 1 }}
      style={[styles.glass, { borderColor: edge }, tones.floating, style]}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ glass: { borderRadius: 28, borderWidth: 1 } });
