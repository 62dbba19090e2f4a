import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { LevelControl, levelOf, type LevelControlProps } from './LevelControl';
import { Reading } from './readings';
import type { Panel } from './usePanel';

/** What one value is like that people set: the same for every device of a kind. */
export type Level<State> = Pick<LevelControlProps, 'min' | 'max' | 'quick'> & {
  name: keyof State;
  /** What it sets. */
  label: string;
  unit: '%' | '℃';
};

interface Props<State extends object> extends Pick<LevelControlProps, 'off' | 'color' | 'refuse'> {
  panel: Panel<State>;
  level: Level<State>;
  /** The figure needs no name. */
  bare?: boolean;
  /** Of the figure and its name. */
  style?: StyleProp<ViewStyle>;
}

/** A value in large figures, and below it the slider and the choices that set it. */
export function ValueSlider<State extends object>({ panel, level, bare, style, ...look }: Props<State>) {
  const { name, ...control } = level;
  const set = levelOf(panel, name);
  const { tones } = useTheme();
  return (
    <>
      <Reading
        label={bare ? undefined : level.label}
        value={panel.known[level.name] === undefined ? undefined : set.value}
        unit={level.unit}
        ink={look.off ? tones.quiet : look.color}
        style={style}
      />
      <LevelControl {...control} {...look} {...set} />
    </>
  );
}
