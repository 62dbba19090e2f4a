import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * A cover, because switching the screen's own touches off and on would have the browser style every element in it anew.
 * It stays in the page: a finger that came down on it must also be seen to leave.
 */
export function Shield({ isUp, children }: { isUp: boolean; children: ReactNode }) {
  return (
    <View style={styles.fill}>
      {children}
      <View pointerEvents={isUp ? 'auto' : 'none'} style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
