import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Slider, TrackSlider } from '../Slider';
import { Figure, Text } from '../Text';
import { Touchable } from '../Touchable';
import type { Panel } from './usePanel';

export interface LevelControlProps {
  /** What the slider sets. */
  label: string;
  value: number;
  min?: number;
  max?: number;
  unit?: '%' | '°' | '℃';
  /** For a slider that sets white light, from warm to cool. */
  isWhite?: boolean;
  /** Gray, for a device that is off. */
  off?: boolean;
  /** The color of the line and the thumb. */
  color?: string;
  /** Called for each touch in place of moving the thumb, to say why it can't move now. `quick` values still work. */
  refuse?: () => void;
  /** Values that a tap sets: numbers, or numbers with a text. */
  quick?: (number | { value: number; text: string })[];
  onSlide: (value: number) => void;
  onRelease: (value: number) => void;
  onCancel: () => void;
  onQuick: (value: number) => void;
}

/** Props that connect a `LevelControl` to a value of a panel. A released slider stays put even if it is refused. */
export function levelOf<State extends object>(
  { state, preview, drop, send }: Panel<State>,
  name: keyof State,
) {
  const to = (value: number) => ({ [name]: value }) as Partial<State>;
  return {
    value: Number(state[name]),
    onSlide: (value: number) => preview(to(value)),
    onRelease: (value: number) => void send(to(value), { stays: true }),
    onCancel: drop,
    onQuick: (value: number) => void send(to(value)),
  };
}

/** A slider, with buttons for common values below it. */
export function LevelControl({
  label,
  value,
  min = 0,
  max = 100,
  unit = '%',
  isWhite,
  off,
  color: own,
  refuse,
  quick = [],
  onSlide,
  onRelease,
  onCancel,
  onQuick,
}: LevelControlProps) {
  const { colors, tones } = useTheme();
  const choices = quick.map((entry) =>
    typeof entry === 'number' ? { value: entry, text: undefined } : entry,
  );
  const Control = isWhite ? TrackSlider : Slider;
  return (
    <View>
      <Control
        off={off}
        color={own}
        refuse={refuse}
        label={label}
        textOf={(level) => choices.find((choice) => choice.value === level)?.text ?? `${level}${unit}`}
        thumb={32}
        value={value}
        minimumValue={min}
        maximumValue={max}
        onValueChange={onSlide}
        onSlidingComplete={onRelease}
        onCancel={onCancel}
      />
      <View style={styles.quick}>
        {choices.map((choice) => {
          const isChosen = choice.value === value && !off;
          const color = isChosen ? colors.themeText : tones.second;
          return (
            <Touchable
              key={choice.value}
              label={`${label} ${choice.text ?? choice.value}`}
              onPress={() => onQuick(choice.value)}
              style={styles.choice}
            >
              <View
                style={[
                  styles.tick,
                  { backgroundColor: isChosen ? (own ?? colors.themeButton) : colors.themeInactive },
                ]}
              />
              {choice.text ? (
                <Text bold={isChosen} color={color} style={styles.word}>
                  {choice.text}
                </Text>
              ) : (
                <Figure size={16} unit={unit === '℃' ? unit : undefined} color={color} style={styles.number}>
                  {choice.value}
                </Figure>
              )}
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Negative margins put the first and last mark below the ends of the thumb's way.
  quick: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: -8, marginTop: 4 },
  choice: { width: 48, height: 48, alignItems: 'center', gap: 4, paddingTop: 6 },
  word: { fontSize: 13 },
  number: { fontFamily: 'Barlow_500Medium', lineHeight: 20 },
  tick: { width: 2, height: 6, borderRadius: 1 },
});
