import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Holds a screen's touches off while it is up. */
export function Shield({ isUp, children }: { isUp: boolean; children: ReactNode }) {
  return (
    <View pointerEvents={isUp ? 'none' : 'auto'} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
