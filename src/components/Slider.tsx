import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { motion } from '../config/look';
import { Animated, type MovingStyle } from '../native/screen/motion';
import { useTheme } from '../store/hooks';
import { useDrag } from './useDrag';

interface SliderProps {
  value?: number;
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  /** Draws a mark for each step, and lets the thumb snap to the nearest one. */
  marks?: boolean;
  /** What the slider sets. */
  label?: string;
  /** The value for screen readers. */
  textOf?: (value: number) => string;
  /** The thumb's diameter: 24 in lists, 32 in panels. */
  thumb?: number;
  disabled?: boolean;
  /** The line's thickness. */
  line?: number;
  /** Called for each touch in place of moving the thumb, to say why it can't move now. A drag under way may go on. */
  refuse?: () => void;
  /** Gray, for a device that is off. The thumb can still be moved. */
  off?: boolean;
  color?: string;
  /** The line's colors on a colored page, before and after the thumb, which is white then. */
  lines?: readonly [full: string, empty: string];
  /** Replaces the line by a picture of the values, such as a color gradient. */
  track?: ReactNode;
  /** Saves measuring the slider, which makes long lists faster. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  onValueChange?: (value: number) => void;
  onSlidingComplete?: (value: number) => void;
  /** Called instead if the page scrolls after all, for example. */
  onCancel?: () => void;
}

const lift = '0 2px 6px rgba(24,39,75,.24)';
/** An outline, since a given color may be the same as the page's. */
const edge = 'inset 0 0 0 1px rgba(128,128,128,.3)';

/** The line's colors for what is off, before and after the thumb. */
const greys = { light: ['#D1D1D1', '#E2E2E2'], dark: ['#6E6E6E', '#474747'] };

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
  /** Negative if upwards means a smaller value. */
  step?: number;
  set: (to: number) => void;
}

/** The role, value and keys of a slider, for people who can't drag. */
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

/** Sets a level; the line is filled up to the thumb. */
export function Slider({
  value = 0,
  minimumValue = 0,
  maximumValue = 100,
  step = 1,
  marks,
  label,
  textOf = (percent) => `${percent}%`,
  thumb = 24,
  disabled,
  line = 6,
  refuse,
  off,
  color,
  lines,
  track,
  width: given,
  style,
  onValueChange,
  onSlidingComplete,
  onCancel,
}: SliderProps) {
  const { colors, tones, isDark } = useTheme();
  const [measured, setMeasured] = useState(0);
  const width = given ?? measured;
  const travel = Math.max(width - thumb, 1);
  const { shown, dragging, glides, gesture, set } = useDrag({
    // Drags start where the thumb is drawn, even if the value is beyond the range.
    value: Math.min(Math.max(value, minimumValue), maximumValue),
    min: minimumValue,
    max: maximumValue,
    step,
    snaps: marks,
    travel,
    onValueChange,
    onSlidingComplete,
    onCancel,
  });
  const grey = greys[isDark ? 'dark' : 'light'];
  const fill = disabled ? tones.quiet : off ? grey[0] : (lines?.[0] ?? color ?? colors.themeButton);
  const part = Math.min(Math.max((shown - minimumValue) / (maximumValue - minimumValue || 1), 0), 1);
  const empty =
    lines?.[1] ?? (off ? grey[1] : isDark || thumb > 26 ? colors.themeInactive : colors.lightGray);
  const moving = (translateX: number): MovingStyle => ({
    transform: [{ translateX }],
    transitionProperty: 'transform',
    transitionDuration: glides ? motion.follow : 0,
  });
  return (
    <GestureDetector
      // The same kind of gesture in both cases: the library throws if it must replace one that it has just set up.
      gesture={
        refuse && !dragging
          ? gesture.onStart(() => {}).onTouchesDown(() => refuse())
          : gesture.enabled(!disabled)
      }
      touchAction="pan-y"
    >
      <View
        {...sliderAccess({
          label,
          value: shown,
          text: textOf(shown),
          min: minimumValue,
          max: maximumValue,
          step,
          set: refuse ?? (disabled ? () => {} : set),
        })}
        onLayout={given ? undefined : ({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
        style={[styles.area, { width: given, height: Math.max(thumb, 44) }, style]}
      >
        {width > 0 && (
          <>
            {track ? (
              <View style={[styles.track, styles.thick]}>{track}</View>
            ) : (
              <View style={[styles.track, { height: line, backgroundColor: empty }]}>
                <Animated.View
                  // Moves in from the left: changing a width would need a new layout in every frame.
                  style={[
                    styles.fill,
                    { width, left: -width, backgroundColor: fill },
                    color !== undefined && { boxShadow: edge },
                    moving(thumb / 2 + travel * part),
                  ]}
                />
                {color !== undefined && <View style={[StyleSheet.absoluteFill, styles.leftEdge]} />}
                {marks &&
                  Array.from({ length: (maximumValue - minimumValue) / step - 1 }, (_, index) => (
                    <View
                      key={index}
                      style={[
                        styles.mark,
                        { left: thumb / 2 + (travel * step * (index + 1)) / (maximumValue - minimumValue) },
                      ]}
                    />
                  ))}
              </View>
            )}
            <Animated.View
              style={[
                styles.thumb,
                {
                  width: thumb,
                  height: thumb,
                  borderRadius: thumb / 2,
                  backgroundColor: lines ? '#FFFFFF' : fill,
                },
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

/** White light from warm to cool. */
const whites = ['#FF9A3D', '#FFE3B8', '#FFFFFF', '#A9CBFF'] as const;

/** A slider for white light, over a gradient from warm to cool. */
export function TrackSlider({ color = '#F5E85E', ...props }: Omit<SliderProps, 'track'>) {
  const track = (
    <LinearGradient colors={whites} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.blend} />
  );
  return <Slider color={color} {...props} track={props.off ? undefined : track} />;
}

const styles = StyleSheet.create({
  area: { justifyContent: 'center' },
  track: { borderRadius: 4, overflow: 'hidden' },
  blend: { flex: 1, borderRadius: 6, boxShadow: edge },
  thick: { height: 12, borderRadius: 6 },
  fill: { height: '100%', borderRadius: 4 },
  // That of the filled part itself is out of sight.
  leftEdge: { borderRadius: 4, boxShadow: 'inset 1px 0 rgba(128,128,128,.3)' },
  mark: { position: 'absolute', width: 1, top: 1, bottom: 1, backgroundColor: '#FFFFFF' },
  thumb: {
    position: 'absolute',
    borderWidth: 3,
    borderColor: '#FFFFFF',
    boxShadow: lift,
  },
});
