import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The screens. While something above them asks, screen readers and keys do not reach them. */
export function Background({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  return (
    <View
      // As in `Shield`.
      collapsable={false}
      style={StyleSheet.absoluteFill}
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}
