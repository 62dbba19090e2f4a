/*
 * Draws an on/off switch whose look follows `value` alone: it keeps no state, so a tap moves
 * nothing until the caller passes a new value. The track's color and the knob's shift both come
 * from `on` and use the same duration, so they change together.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { motion } from '../config/look';
import { Colors } from '../config/palettes';
import { Animated } from '../native/screen/motion';
import { useTheme } from '../store/hooks';
import { Touchable } from './Touchable';

interface Props {
  /** On if above 0. A tap only calls `onPress`; the switch moves when this value changes. */
  value?: number | boolean | null;
  onPress?: () => void;
  /** What the switch controls. */
  label?: string;
  /** The style of the touch area. */
  style?: StyleProp<ViewStyle>;
  bgColorOn?: string;
  bgColorOff?: string;
}

/**
 * A `style` from the caller replaces `styles.area` instead of adding to it, so the width of 80 and
 * the centering must then come from that style too.
 */
export function SwitchButton({ value, onPress, label, style = styles.area, bgColorOn, bgColorOff }: Props) {
  const { tones } = useTheme();
  // `null` becomes 0 and `undefined` becomes NaN, neither of which is above 0, so a value still
  // missing shows as off.
  const on = Number(value) > 0;
  const track = on ? (bgColorOn ?? Colors.tabActiveColor) : (bgColorOff ?? tones.switchOff);
  return (
    <Touchable
      label={label}
      accessibilityRole="switch"
      aria-checked={on}
      accessibilityState={{ checked: on }}
      onPress={onPress}
      style={style}
    >
      <Animated.View
        style={[
          styles.track,
          {
            backgroundColor: track,
            transitionProperty: 'backgroundColor',
            transitionDuration: motion.switch,
          },
        ]}
      >
        <Animated.View
          style={[
            styles.knob,
            {
              transform: [{ translateX: on ? 24 : 0 }],
              transitionProperty: 'transform',
              transitionDuration: motion.switch,
            },
          ]}
        />
      </Animated.View>
    </Touchable>
  );
}

/**
 * The knob's shift of 24 follows from these sizes: 50 wide less 2 × 2 padding less the knob's 22.
 * Change them together.
 */
const styles = StyleSheet.create({
  area: { alignSelf: 'stretch', width: 80, alignItems: 'center', justifyContent: 'center' },
  track: { width: 50, height: 26, borderRadius: 15, padding: 2 },
  knob: {
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 3px rgba(0,0,0,.2)',
  },
});
