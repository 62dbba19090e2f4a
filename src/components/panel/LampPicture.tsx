import { StyleSheet, View } from 'react-native';
import { deviceWidth } from '../../native/screen';
import { Icon } from '../art/Icon';

/** Each as a share of the screen's width, with its strength. */
const discs = [
  [0.6, 0.2],
  [0.45, 0.4],
  [0.3, 1],
];

/** A bulb in its light. */
export function LampPicture({ color = '#254FD7', bulb = '#FFFFFF' }: { color?: string; bulb?: string }) {
  return (
    <View style={styles.stage}>
      {discs.map(([share, opacity]) => {
        const size = deviceWidth * share;
        return (
          <View
            key={share}
            style={[
              styles.disc,
              { width: size, height: size, borderRadius: size / 2, backgroundColor: color, opacity },
            ]}
          />
        );
      })}
      <View>
        <Icon name="lightbulb" size={54} color={bulb} thin />
        <View style={styles.glow}>
          <Icon name="lightbulb" size={54} color={bulb} filled />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 8 },
  disc: { position: 'absolute' },
  glow: { position: 'absolute', opacity: 0.24 },
});
