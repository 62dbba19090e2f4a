import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Holds all screens. While an overlay covers them, screen readers and the keyboard can't reach them. */
export function Background({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  return (
    <View
      // Keeps the view from being removed when its props change, as in `Shield`.
      collapsable={false}
      style={StyleSheet.absoluteFill}
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}
