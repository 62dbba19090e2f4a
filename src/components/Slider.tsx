import { useState } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { motion } from '../config/look';
import { Animated, type MovingStyle } from '../native/motion';
import { useTheme } from '../store/hooks';
import { useDrag } from './useDrag';

interface SliderProps {
  value?: number;
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  /** What it sets. */
  label?: string;
  /** The value as it is spoken. */
  textOf?: (value: number) => string;
  /** 24 in lists, 32 in panels. */
  thumb?: number;
  disabled?: boolean;
  color?: string;
  /** Where it is known beforehand, it need not be measured: a long list feels that. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
}

const lift = '0 2px 6px rgba(24,39,75,.24)';
/** A given colour may be that of the page. */
const edge = 'inset 0 0 0 1px rgba(128,128,128,.3)';

interface Keys {
  key: string;
  preventDefault: () => void;
}

interface Access {
  label?: string;
  value: number;
  text?: string;
  min: number;
  max: number;
  /** Negative where up means less. */
  step?: number;
  set: (to: number) => void;
}

/** Role, value and keys of a slider, for those who cannot drag. */
export function sliderAccess({ label, value, text, min, max, step = 1, set }: Access) {
  const keys: Record<string, number> = {
    ArrowRight: value + step,
    ArrowUp: value + step,
    ArrowLeft: value - step,
    ArrowDown: value - step,
    Home: min,
    End: max,
  };
  return {
    accessible: true,
    tabIndex: 0 as const,
    accessibilityRole: 'adjustable' as const,
    accessibilityLabel: label,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': value,
    'aria-valuetext': text,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      set(nativeEvent.actionName === 'increment' ? value + step : value - step),
    onKeyDown: (event: Keys) => {
      if (!(event.key in keys)) return;
      event.preventDefault();
      set(keys[event.key]);
    },
  };
}

/** A level: a line that fills up to the thumb. */
export function Slider({
  value = 0,
  minimumValue = 0,
  maximumValue = 100,
  step = 1,
  label,
  textOf = (percent) => `${percent}%`,
  thumb = 24,
  disabled,
  color,
  width: given,
  style,
  onValueChange,
  onSlidingComplete,
}: SliderProps) {
  const { colors, tones, isDark } = useTheme();
  const [measured, setMeasured] = useState(0);
  const width = given ?? measured;
  const travel = Math.max(width - thumb, 1);
  const { shown, dragging, gesture, set } = useDrag({
    value,
    min: minimumValue,
    max: maximumValue,
    step,
    travel,
    onValueChange,
    onSlidingComplete,
  });
  const fill = disabled ? tones.quiet : (color ?? colors.themeButton);
  const part = Math.min(Math.max((shown - minimumValue) / (maximumValue - minimumValue || 1), 0), 1);
  const empty = isDark || thumb > 24 ? colors.themeInactive : colors.lightGray;
  const moving = (translateX: number): MovingStyle => ({
    transform: [{ translateX }],
    transitionProperty: 'transform',
    transitionDuration: dragging ? 0 : motion.follow,
  });
  return (
    <GestureDetector gesture={gesture.enabled(!disabled)} touchAction="pan-y">
      <View
        {...sliderAccess({
          label,
          value: shown,
          text: textOf(shown),
          min: minimumValue,
          max: maximumValue,
          step,
          set: disabled ? () => {} : set,
        })}
        onLayout={given ? undefined : ({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
        style={[styles.area, { width: given, height: Math.max(thumb, 44) }, style]}
      >
        {width > 0 && (
          <>
            <View style={[styles.track, { backgroundColor: empty }]}>
              <View
                style={[
                  styles.fill,
                  { width: width - thumb / 2, backgroundColor: fill },
                  color !== undefined && { boxShadow: edge },
                ]}
              />
              <Animated.View
                // Uncovers the line: a changing width would be a new layout in every frame.
                style={[
                  StyleSheet.absoluteFill,
                  { backgroundColor: empty },
                  moving(thumb / 2 + travel * part),
                ]}
              />
            </View>
            <Animated.View
              style={[
                styles.thumb,
                { width: thumb, height: thumb, borderRadius: thumb / 2, backgroundColor: fill },
                color !== undefined && { boxShadow: `${lift}, ${edge}` },
                moving(travel * part),
              ]}
            />
          </>
        )}
      </View>
    </GestureDetector>
  );
}

interface TrackSliderProps extends Omit<SliderProps, 'thumb' | 'color' | 'disabled' | 'step'> {
  sliderWidth?: number;
  thumbWidth?: number;
  thumbTintColor?: string;
  trackImage: ImageSourcePropType;
}

/** A slider over a picture, for colours and colour temperatures. */
export function TrackSlider({
  value = 0,
  minimumValue: min = 0,
  maximumValue: max = 100,
  sliderWidth = 300,
  thumbWidth = 30,
  thumbTintColor = '#fff',
  trackImage,
  label,
  textOf,
  style,
  ...events
}: TrackSliderProps) {
  const travel = sliderWidth - thumbWidth;
  const { shown, gesture, set } = useDrag({ value, min, max, travel, ...events });
  return (
    <View style={[{ width: sliderWidth, height: thumbWidth }, style]}>
      <Image source={trackImage} resizeMode="contain" style={{ width: sliderWidth, height: thumbWidth }} />
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View
          {...sliderAccess({ label, value: shown, text: textOf?.(shown), min, max, set })}
          style={[
            styles.disc,
            {
              transform: [{ translateX: ((shown - min) / (max - min)) * travel }],
              width: thumbWidth,
              height: thumbWidth,
              borderRadius: thumbWidth / 2,
              backgroundColor: thumbTintColor,
            },
          ]}
        />
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { justifyContent: 'center' },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
  thumb: {
    position: 'absolute',
    borderWidth: 3,
    borderColor: '#FFFFFF',
    boxShadow: lift,
  },
  disc: { position: 'absolute', top: 0, left: 0, boxShadow: '0 1px 4px rgba(24,39,75,.3)' },
});
