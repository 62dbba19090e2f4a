import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Slider, TrackSlider } from '../Slider';
import { Figure, Text } from '../Text';
import { Touchable } from '../Touchable';
import type { Panel } from './usePanel';

export interface LevelControlProps {
  /** What it sets. */
  label: string;
  value: number;
  min?: number;
  max?: number;
  unit?: '%' | '°' | '℃';
  /** It chooses among the whites, from warm to cool. */
  isWhite?: boolean;
  /** Grey, for what is off. */
  off?: boolean;
  /** Of the line and the thumb. */
  color?: string;
  /** The slider cannot be moved now, and whoever touches it is told. The values below can be chosen all the same. */
  refuse?: () => void;
  /** Values to choose at once: numbers, or numbers with a word. */
  quick?: (number | { value: number; text: string })[];
  onSlide: (value: number) => void;
  onRelease: (value: number) => void;
  onQuick: (value: number) => void;
}

/** One value of a panel for a control with which it is set: a released slider stays, a refused choice goes back. */
export function levelOf<State extends object>({ state, preview, send }: Panel<State>, name: keyof State) {
  const to = (value: number) => ({ [name]: value }) as Partial<State>;
  return {
    value: Number(state[name]),
    onSlide: (value: number) => preview(to(value)),
    onRelease: (value: number) => void send(to(value), { stays: true }),
    onQuick: (value: number) => void send(to(value)),
  };
}

/** A slider, and under it the values that people want most. */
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
  // The first and the last tick stand under the thumb's ends.
  quick: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: -8, marginTop: 4 },
  choice: { width: 48, height: 48, alignItems: 'center', gap: 4, paddingTop: 6 },
  word: { fontSize: 13 },
  number: { fontFamily: 'Barlow_500Medium', lineHeight: 20 },
  tick: { width: 2, height: 6, borderRadius: 1 },
});
