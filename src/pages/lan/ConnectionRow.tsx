/*
 * Draws a row with a status light, a text and one button. `isConnected` chooses the color and the
 * text, while `isTrying` only makes the halo around the dot pulse. The row decides nothing about
 * the connection: the caller supplies the button's label, its look and what it does.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Text } from '../../components/Text';
import { radius, space } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { useTheme } from '../../store/hooks';

/**
 * Starts at the opacity that the resting halo has, so the pulse begins without a jump. It
 * brightens for 600 ms and fades for another 600, until `isTrying` ends and the style is removed.
 */
const beat = {
  animationName: { from: { opacity: 0.18 }, to: { opacity: 0.6 } },
  animationDuration: 600,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

interface Props {
  /**
   * Independent of `isTrying`: during a first attempt the light is red and pulsing, and the text
   * still says that there is no connection.
   */
  isConnected: boolean;
  /** A connection is being tried. */
  isTrying?: boolean;
  button: string;
  /** For a button that disconnects. */
  danger?: boolean;
  onPress: () => void;
}

/** Tells whether there is a connection, with a button that opens or ends it. */
export function ConnectionRow({ isConnected, isTrying, button, danger, onPress }: Props) {
  const { colors } = useTheme();
  // Used for both dot and halo, which differ only in size and opacity.
  const color = isConnected ? '#34C759' : colors.red;
  return (
    <View style={[styles.card, { backgroundColor: colors.themeBg }]}>
      <View style={styles.light}>
        <Animated.View style={[styles.halo, { backgroundColor: color }, isTrying && beat]} />
        <View style={[styles.dot, { backgroundColor: color }]} />
      </View>
      <Text kind="row" style={styles.text}>
        {isConnected ? '连接正常' : '连接已断开!'}
      </Text>
      <Button text={button} onPress={onPress} style={[styles.button, danger && styles.danger]} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    marginHorizontal: space.page,
    marginTop: space.group,
    paddingHorizontal: 16,
  },
  light: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  halo: { ...StyleSheet.absoluteFill, borderRadius: 10, opacity: 0.18 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: { flex: 1, marginLeft: 12 },
  button: { width: 80, height: 40, paddingHorizontal: 0 },
  danger: { backgroundColor: '#E0213A' },
});
