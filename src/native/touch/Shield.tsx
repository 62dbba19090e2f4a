import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Holds a screen's touches off while it is up. Phones draw no view of its own for what only arranges: one that came and
 * went with the touches would take the screen out of the window each time, and the keyboard from its field.
 */
export function Shield({ isUp, children }: { isUp: boolean; children: ReactNode }) {
  return (
    <View collapsable={false} pointerEvents={isUp ? 'none' : 'auto'} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
