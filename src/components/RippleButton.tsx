import { useEffect, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { deviceWidth } from '../native/screen';
import { Text } from './Text';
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
  /** Milliseconds between two circles, and those that one takes. */
  intervals?: number;
  spreadSpeed?: number;
  centerLabel?: string;
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

interface CircleProps extends Required<
  Pick<Props, 'initialDiameter' | 'endDiameter' | 'rippleColor' | 'spreadSpeed'>
> {
  /** When it starts, and how long it rests after the others. */
  delay: number;
  rest: number;
  pulsing: boolean;
}

function Circle({
  initialDiameter,
  endDiameter,
  rippleColor,
  spreadSpeed,
  delay,
  rest,
  pulsing,
}: CircleProps) {
  const spread = useSharedValue(0);
  useEffect(() => {
    if (!pulsing) return;
    const round = withSequence(
      withDelay(delay, withTiming(1, { duration: spreadSpeed })),
      withDelay(rest, withTiming(0, { duration: 0 })),
    );
    spread.set(withRepeat(round, -1));
    return () => {
      cancelAnimation(spread);
      spread.set(0);
    };
  }, [pulsing, delay, rest, spreadSpeed, spread]);
  const moving = useAnimatedStyle(() => ({
    opacity: 1 - spread.get(),
    transform: [{ scale: 1 + (spread.get() * (endDiameter - initialDiameter)) / initialDiameter }],
  }));
  return (
    <Animated.View
      style={[styles.circle, { backgroundColor: rippleColor, borderRadius: initialDiameter }, moving]}
    />
  );
}

/** A round button from which circles spread while it waits for a device. */
export function RippleButton({
  ref,
  ripple = 3,
  initialDiameter = 120,
  endDiameter = 200,
  initialPosition = { top: 100, left: deviceWidth / 2 },
  rippleColor = '#46BDA5',
  intervals = 500,
  spreadSpeed = 2000,
  centerLabel,
  onClick,
  style,
}: Props) {
  const [pulsing, setPulsing] = useState(false);
  useImperativeHandle(ref, () => ({
    startAnimation: () => setPulsing(true),
    stopAnimation: () => setPulsing(false),
  }));
  const radius = initialDiameter / 2;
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
          <Circle
            key={index}
            delay={index * intervals}
            rest={(ripple - 1 - index) * intervals}
            {...{ initialDiameter, endDiameter, rippleColor, spreadSpeed, pulsing }}
          />
        ))}
        <Text kind="dialog" bold color="#FFFFFF">
          {centerLabel}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  circle: { ...StyleSheet.absoluteFill },
});
