import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Keeps touches from a screen while `isUp`. `collapsable` is off because phones leave out views that only arrange
 * others: this one would come and go with `isUp`, and each time take the screen out of the window and close the
 * keyboard.
 */
export function Shield({ isUp, children }: { isUp: boolean; children: ReactNode }) {
  return (
    <View collapsable={false} pointerEvents={isUp ? 'none' : 'auto'} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
