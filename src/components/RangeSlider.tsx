import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { inkOf } from '../config/look';
import { useTheme } from '../store/hooks';
import { sliderAccess } from './Slider';
import { Text } from './Text';
import { useDrag } from './useDrag';

interface Range {
  min: number;
  /** Without it, the slider has only one thumb. */
  max?: number;
}

interface Props extends Range {
  minimumValue: number;
  maximumValue: number;
  step?: number;
  onChange: (range: Range) => void;
  /** The names of the thumbs' values, for screen readers. */
  labels: [string, string];
  /** The text above a thumb. */
  textOf?: (value: number) => string;
  colors: { inside: string; outside: string; thumbs: [string, string] };
  style?: StyleProp<ViewStyle>;
}

const THUMB = 28;
/** Points between the centers of two texts, so that they don't overlap. */
const APART = 36;

/** A slider with two thumbs that can't pass each other, or with one thumb and a line that fills up to it. */
export function RangeSlider({
  min,
  max,
  minimumValue: start,
  maximumValue: end,
  step = 1,
  onChange,
  labels,
  textOf = String,
  colors,
  style,
}: Props) {
  const [width, setWidth] = useState(0);
  const travel = Math.max(width - THUMB, 1);
  const placeOf = (value: number) =>
    (Math.min(Math.max((value - start) / (end - start || 1), 0), 1) || 0) * travel;
  const upper = max ?? end;
  const thumb = { step, textOf, placeOf };
  const aside = max === undefined || max === min ? 0 : Math.max(0, APART - placeOf(max) + placeOf(min)) / 2;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={[styles.area, style]}>
      <View style={[styles.track, { backgroundColor: colors.outside }]}>
        <View
          style={{
            height: '100%',
            marginLeft: max === undefined ? 0 : placeOf(min) + THUMB / 2,
            width: max === undefined ? placeOf(min) + THUMB / 2 : placeOf(max) - placeOf(min),
            backgroundColor: colors.inside,
          }}
        />
      </View>
      <Thumb
        {...thumb}
        value={min}
        from={start}
        to={upper}
        label={labels[0]}
        color={colors.thumbs[0]}
        aside={-aside}
        // If both thumbs are at the upper end, only this one can still move, so it must be on top.
        isAbove={min > (start + end) / 2}
        onChange={(value) => onChange({ min: value, max })}
      />
      {max !== undefined && (
        <Thumb
          {...thumb}
          value={max}
          from={min}
          to={end}
          label={labels[1]}
          color={colors.thumbs[1]}
          aside={aside}
          onChange={(value) => onChange({ min, max: value })}
        />
      )}
    </View>
  );
}

interface ThumbProps {
  value: number;
  from: number;
  to: number;
  step: number;
  label: string;
  color: string;
  /** How far the text is moved to the right, away from the other one. */
  aside: number;
  isAbove?: boolean;
  textOf: (value: number) => string;
  placeOf: (value: number) => number;
  onChange: (value: number) => void;
}

function Thumb({
  value,
  from,
  to,
  step,
  label,
  color,
  aside,
  isAbove,
  textOf,
  placeOf,
  onChange,
}: ThumbProps) {
  const { isDark } = useTheme();
  const travel = Math.max(placeOf(to) - placeOf(from), 1);
  // Avoids texts such as 0.30000000000000004.
  const onValueChange = (next: number) => onChange(Number(next.toFixed(4)));
  const { shown, gesture, set } = useDrag({ value, min: from, max: to, step, travel, onValueChange });
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        {...sliderAccess({ label, value: shown, text: textOf(shown), min: from, max: to, step, set })}
        hitSlop={8}
        style={[styles.thumb, { transform: [{ translateX: placeOf(shown) }], zIndex: isAbove ? 1 : 0 }]}
      >
        <Text
          kind="extra"
          bold
          center
          color={inkOf(color, isDark)}
          style={[styles.value, { transform: [{ translateX: aside }] }]}
        >
          {textOf(value)}
        </Text>
        <View
          style={[styles.disc, { backgroundColor: color, borderColor: isDark ? '#E5E5E5' : '#FFFFFF' }]}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { height: 64, justifyContent: 'flex-end' },
  track: { height: 20, borderRadius: 10, overflow: 'hidden', marginBottom: 4 },
  thumb: { position: 'absolute', left: 0, bottom: 0, width: THUMB, alignItems: 'center' },
  value: { width: 80, marginBottom: 8 },
  disc: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 3,
    boxShadow: '0 2px 6px rgba(24,39,75,.24)',
  },
});
