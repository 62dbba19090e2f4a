import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Figure, Text } from '../Text';
import { Reported } from './Reported';

/** The word for a fully open or closed position, which is counted in % closed. */
export const positionWord = (closed?: number) =>
  closed === 0 ? '全开' : closed === 100 ? '全关' : undefined;

/** Quick choices for a position. */
export const positions = [{ value: 0, text: '全开' }, 25, 50, 75, { value: 100, text: '全关' }];

interface Props {
  label?: string;
  /** Shown as "-" while unknown. */
  value?: number;
  unit: '%' | '°' | '℃';
  /** Replaces the number. */
  word?: string;
  color?: string;
  /** The color of the value only. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

function Level({ size, value, unit, color }: Pick<Props, 'value' | 'unit' | 'color'> & { size: number }) {
  return (
    <Figure size={size} unit={value === undefined ? undefined : unit} color={color}>
      {value ?? '-'}
    </Figure>
  );
}

/** A large value above a slider or a drawing. */
export function Reading({ label, value, unit, word, color, ink = color, style }: Props) {
  const { tones } = useTheme();
  return (
    <Reported style={[styles.reading, style]}>
      {label && (
        <Text kind="row" color={color ?? tones.second}>
          {label}
        </Text>
      )}
      {word ? (
        <Text kind="page" bold color={ink} style={styles.word}>
          {word}
        </Text>
      ) : (
        <Level size={40} value={value} unit={unit} color={ink} />
      )}
    </Reported>
  );
}

/** A smaller value in one line with its title, for panels with two of them. */
export function LevelRow({
  title,
  label,
  value,
  unit,
  word,
  children,
}: Props & { title: string; children: ReactNode }) {
  const { tones } = useTheme();
  return (
    <View style={styles.level}>
      <View style={styles.line}>
        <Text kind="row" bold style={styles.title}>
          {title}
        </Text>
        {label && <Text color={tones.second}>{label}</Text>}
        <Reported>
          {word ? (
            <Text kind="row" bold>
              {word}
            </Text>
          ) : (
            <Level size={20} value={value} unit={unit} />
          )}
        </Reported>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  reading: {
    height: 48,
    marginVertical: 4,
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'center',
    gap: 12,
  },
  word: { lineHeight: 48 },
  level: { marginHorizontal: 4 },
  line: { height: 24, flexDirection: 'row', alignItems: 'baseline', gap: 20 },
  title: { flex: 1 },
});
