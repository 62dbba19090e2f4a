/*
 * Draws a round button over a stack of circles that grow and fade one after another. The parent
 * starts and stops them through the ref's handle, which only sets a state flag. All circles repeat
 * an animation of the same length, and only their keyframes are shifted, so they keep their
 * distance in time from round to round.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Animated, useReducedMotion, type MovingStyle } from '../native/screen/motion';
import { airy, deviceWidth } from '../native/screen/screen';
import { Figure, Text } from './Text';
import { Touchable } from './Touchable';

export interface RippleHandle {
  startAnimation: () => void;
  stopAnimation: () => void;
}

interface Props {
  ref?: Ref<RippleHandle>;
  /** Number of circles. */
  ripple?: number;
  initialDiameter?: number;
  endDiameter?: number;
  /** Centre of the circles. */
  initialPosition?: { top: number; left: number };
  rippleColor?: string;
  /** Milliseconds between two circles, and for which each one spreads. */
  intervals?: number;
  spreadSpeed?: number;
  /** Seconds, such as "20s ", are drawn as a large figure. */
  centerLabel?: string;
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A round button from which circles spread while it waits for a device. */
export function RippleButton({
  ref,
  ripple = 3,
  initialDiameter = 120,
  endDiameter = 200,
  initialPosition = { top: airy(100), left: deviceWidth / 2 },
  rippleColor = '#46BDA5',
  intervals = 500,
  spreadSpeed = 2000,
  centerLabel,
  onClick,
  style,
}: Props) {
  const reduced = useReducedMotion();
  const [pulsing, setPulsing] = useState(false);
  // Until `startAnimation` is called, the circles lie still at the button's own size. Repeated
  // calls change nothing, as each sets the flag to a fixed value.
  useImperativeHandle(ref, () => ({
    startAnimation: () => setPulsing(true),
    stopAnimation: () => setPulsing(false),
  }));
  const rest = { opacity: 1, transform: [{ scale: 1 }] };
  // With reduced motion the circles only fade. Otherwise the defaults give a scale of 200 / 120,
  // about 1.67.
  const spread = { opacity: 0, transform: [{ scale: reduced ? 1 : endDiameter / initialDiameter }] };
  // A round ends when the last circle has finished spreading: 2000 + 2 * 500 = 3000 ms with the
  // defaults.
  const round = spreadSpeed + (ripple - 1) * intervals;
  const part = (time: number) => `${(100 * time) / round}%`;
  // A circle rests until its start, spreads, and then stays invisible until the round ends. With
  // the defaults, the second one starts at 500 ms and spreads from about 16.7% to 83.3%. The first
  // one's start falls on '0%' and the last one's end on '100%', where the repeated key has the
  // same value.
  const pulse = (start: number): MovingStyle => ({
    animationName: { '0%': rest, [part(start)]: rest, [part(start + spreadSpeed)]: spread, '100%': spread },
    animationDuration: round,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  });
  // "20s " gives "20". Any other label, or none, doesn't match and leaves `seconds` undefined, so
  // it is drawn as ordinary text.
  const [, seconds] = /^(\d+)s *$/.exec(centerLabel ?? '') ?? [];
  const radius = initialDiameter / 2;
  // Styles place the top left corner, so half the diameter is taken off the center: 200 becomes
  // 140 for a diameter of 120.
  const place = { top: initialPosition.top - radius, left: initialPosition.left - radius };
  return (
    <View style={style}>
      <Touchable
        label={centerLabel}
        activeOpacity={1}
        onPress={onClick}
        style={[styles.button, place, { width: initialDiameter, height: initialDiameter }]}
      >
        {Array.from({ length: ripple }, (_, index) => (
          <Animated.View
            key={index}
            style={[
              styles.circle,
              { backgroundColor: rippleColor, borderRadius: initialDiameter },
              pulsing && pulse(index * intervals),
            ]}
          />
        ))}
        {/* All circles fade together, so the button needs a disc of its own below the label. */}
        <View style={[styles.circle, { backgroundColor: rippleColor, borderRadius: initialDiameter }]} />
        {seconds ? (
          <Figure size={40} unit="s" color="#FFFFFF">
            {seconds}
          </Figure>
        ) : (
          <Text kind="dialog" bold color="#FFFFFF">
            {centerLabel}
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  circle: { ...StyleSheet.absoluteFill },
});
