/*
 * Layers a faint disc, a translucent filled symbol and the line symbol, all in one colour.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './Icon';

interface Props {
  icon: IconName;
  size: number;
  color: string;
}

/** A symbol drawn like the cloud's pictures of devices, for things without such a picture. */
export function SymbolDisc({ icon, size, color }: Props) {
  // Both icons share these props, so the shade lies exactly under the lines. A `size` of 50 gives
  // a symbol of 29.
  const symbol = { name: icon, size: Math.round(size * 0.58), color };
  return (
    <View style={[styles.picture, { width: size, height: size }]}>
      <View style={[styles.disc, { borderRadius: size / 2, backgroundColor: color }]} />
      <View style={styles.shade}>
        <Icon {...symbol} filled />
      </View>
      <Icon {...symbol} />
    </View>
  );
}

/**
 * The opacities sit on separate layers, so the line symbol on top keeps its full colour.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center' },
  disc: { ...StyleSheet.absoluteFill, opacity: 0.12 },
  shade: { position: 'absolute', opacity: 0.24 },
});
