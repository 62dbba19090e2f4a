/*
 * Draws a keypad lock with a hand on it out of plain views, hidden from screen readers as the
 * page's text says the same. Everything is laid out at fixed sizes in a scene 280 high, which is
 * then scaled as a whole to the height the screen allows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { radius } from '../../../config/look';
import { airy } from '../../../native/screen/screen';

/** A hand on the keys of a lock. */
export function WakingPicture() {
  return (
    <LinearGradient aria-hidden colors={['#DCE8FA', '#ECF3FE']} style={styles.ground}>
      <View style={styles.scene}>
        <View style={styles.lock}>
          <View style={styles.keys}>
            {Array.from({ length: 12 }, (_, index) => (
              <View key={index} style={styles.key} />
            ))}
          </View>
          <View style={styles.handle} />
        </View>
        <View style={styles.touch}>
          <View style={styles.spot} />
        </View>
        <View style={styles.hand}>
          <Icon name="touch_app" filled size={84} color="#2B3A55" />
        </View>
      </View>
    </LinearGradient>
  );
}

/**
 * The height the drawing is designed for. If `airy` gave 210, the scale would be 0.75 and the lock
 * of 232 would appear 174 high.
 */
const height = 280;

/**
 * A transform doesn't change the space a view takes, so the scene still measures 280 and is
 * centered in the lower ground, where scaling about its middle makes it fit. The keys fall into
 * rows of three because 3 × 16 plus two gaps of 12 is exactly 72; changing one of these numbers
 * breaks the grid.
 */
const styles = StyleSheet.create({
  ground: {
    height: airy(height),
    marginTop: 12,
    borderRadius: radius.alert,
    alignItems: 'center',
    justifyContent: 'center',
  },
  scene: {
    width: 200,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ scale: airy(height) / height }],
  },
  lock: {
    width: 104,
    height: 232,
    borderRadius: 24,
    paddingTop: 26,
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 10px 28px rgba(38,80,215,.18)',
  },
  keys: { width: 72, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  key: { width: 16, height: 16, borderRadius: 8, backgroundColor: '#C3D0EA' },
  handle: { width: 72, height: 18, borderRadius: 9, marginBottom: 34, backgroundColor: '#E3EAF7' },
  touch: {
    position: 'absolute',
    top: 76,
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,140,255,.2)',
  },
  spot: { width: 28, height: 28, borderRadius: 14, backgroundColor: '#008CFF' },
  hand: { position: 'absolute', top: 96, left: '50%', marginLeft: -34 },
});
