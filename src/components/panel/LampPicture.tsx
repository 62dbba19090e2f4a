/*
 * Stacks three discs of one color and a bulb in a square that scales with the room it gets. All
 * parts are sized in percent of that square, so they keep their proportions.
 */
import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { Icon } from '../art/Icon';
import { Drawing } from './Reported';

/** Diameter in % of the largest disc, and opacity. */
const discs = [
  [100, 0.2],
  [75, 0.4],
  [50, 1],
];

/** A bulb with discs of light around it. It fills the available room. */
export function LampPicture({ color = '#254FD7', bulb = '#FFFFFF' }: { color?: string; bulb?: string }) {
  // The largest disc comes first, so the smaller ones lie on top and the light adds up: 0.2 at the
  // rim, 0.52 in the next ring, and full color in the middle.
  return (
    <View style={styles.stage}>
      <Drawing style={styles.picture}>
        {discs.map(([share, opacity]) => (
          <View
            key={share}
            style={[
              styles.disc,
              { width: `${share}%`, height: `${share}%`, backgroundColor: color, opacity },
            ]}
          />
        ))}
        <View style={styles.bulb}>
          <Icon name="lightbulb" size="100%" color={bulb} thin />
          <View style={styles.glow}>
            <Icon name="lightbulb" size="100%" color={bulb} filled />
          </View>
        </View>
      </Drawing>
    </View>
  );
}

/**
 * On a screen 360 wide the square is at most 216 high, and the bulb about 52.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 8 },
  picture: {
    height: '100%',
    maxHeight: deviceWidth * 0.6,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { position: 'absolute', borderRadius: radius.round },
  bulb: { width: '24%', height: '24%' },
  glow: { ...StyleSheet.absoluteFill, opacity: 0.24 },
});
