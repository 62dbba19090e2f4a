/*
 * Turns a vertical drag, or a step by keyboard or screen reader, into whole degrees, and shows the
 * value as the height of a coloured fill. The drag hook works on negated temperatures, so values
 * change sign on the way in and again on the way out. While a finger moves, the fill follows the
 * hook's finer position, and the parent hears only whole degrees. When `refuse` is given, an
 * attempt to set the temperature calls it instead.
 */
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { Icon } from '../../../components/art/Icon';
import { sliderAccess } from '../../../components/Slider';
import { Text } from '../../../components/Text';
import { useDrag } from '../../../components/useDrag';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';
import { deviceHeight } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

/**
 * Also the travel of the drag, so the fill keeps pace with the finger.
 */
const height = 0.45 * deviceHeight;

/** Rounds down, but forgives a rounding error just below a whole degree. */
const wholeDegrees = (depth: number) => Math.floor(-depth + 1e-6);

interface Props {
  value: number;
  min: number;
  /**
   * Has to be greater than `min`, because the fill divides by their difference.
   */
  max: number;
  /** Given while the temperature cannot be set: tells whoever tries why. */
  refuse?: () => void;
  onSlide: (value: number) => void;
  onRelease: (value: number) => void;
  /**
   * Passed on to the drag hook unchanged, as it carries no value to negate.
   */
  onCancel: () => void;
}

/** A tall bar that fills like a thermometer, and follows a finger anywhere on it. It sets whole degrees. */
export function TemperatureBar({ value, min, max, refuse, onSlide, onRelease, onCancel }: Props) {
  const { colors, tones } = useTheme();
  // Dragging counts downwards, so the temperatures are negated.
  const { shown, dragging, glides, gesture, set } = useDrag({
    value: -value,
    min: -max,
    max: -min,
    step: (max - min) / 100,
    travel: height,
    vertical: true,
    // From 5 to 35 a step is 0.3 degrees, so several steps give the same result: depths of -20.1
    // and -20.7 both report 20.
    onValueChange: (depth) => onSlide(wholeDegrees(depth)),
    onSlidingComplete: (depth) => onRelease(wholeDegrees(depth)),
    onCancel,
  });
  // The share of the bar left unfilled. At 20 between 5 and 35 it is 1 - 15 / 30 = 0.5, which
  // moves the fill down by half the height. The clamp keeps a value outside the limits from
  // pushing the fill past the bar.
  const empty = 1 - Math.min(Math.max((-shown - min) / (max - min), 0), 1);
  // `refuse` is attached to the gesture only while no drag is under way, so a device that is
  // turned off under a finger doesn't disturb that drag.
  return (
    <View style={styles.row}>
      <GestureDetector gesture={refuse && !dragging ? gesture.onStart(refuse) : gesture} touchAction="none">
        <View
          {...sliderAccess({
            label: '温度',
            value,
            text: `${value}℃`,
            min,
            max,
            set: refuse ?? ((to) => set(-to)),
          })}
          style={[styles.bar, { backgroundColor: colors.themeBg }, tones.card]}
        >
          <Animated.View
            style={[
              styles.fill,
              {
                transform: [{ translateY: height * empty }],
                transitionProperty: 'transform',
                transitionDuration: glides ? motion.follow : 0,
              },
            ]}
          >
            <View style={styles.grip} />
          </Animated.View>
          <View style={styles.sign}>
            <Icon name="heat" size={28} color="#7A5A1E" />
          </View>
        </View>
      </GestureDetector>
      <View style={styles.ends}>
        {[max, (min + max) / 2, min].map((end) => (
          <Text key={end} kind="extra" color={tones.second}>
            {end}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  bar: { width: 60, height, borderRadius: 30, overflow: 'hidden' },
  fill: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: 11, backgroundColor: '#F4BD5D' },
  grip: { width: 24, height: 4, borderRadius: 2, backgroundColor: 'rgba(110,75,10,0.45)' },
  sign: { position: 'absolute', bottom: 22, alignSelf: 'center' },
  ends: { width: 42, justifyContent: 'space-between' },
});
