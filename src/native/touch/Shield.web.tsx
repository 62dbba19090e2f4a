import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Keeps touches from a screen while `isUp`, with a cover: changing the screen's own `pointerEvents` would make the
 * browser restyle every element in it. The cover stays mounted, since a finger that came down on it must also be seen
 * to lift.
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
