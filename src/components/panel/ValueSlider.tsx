import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '../../store/hooks';
import { LevelControl, levelOf, type LevelControlProps } from './LevelControl';
import { Reading } from './readings';
import type { Panel } from './usePanel';

/** A value that people can set, with its range and unit. */
export type Level<State> = Pick<LevelControlProps, 'min' | 'max' | 'quick'> & {
  name: keyof State;
  /** The value's name. */
  label: string;
  unit: '%' | '℃';
};

interface Props<State extends object> extends Pick<LevelControlProps, 'off' | 'color' | 'refuse'> {
  panel: Panel<State>;
  level: Level<State>;
  /** Shows the figure without its name. */
  bare?: boolean;
  /** The style of the figure and its name. */
  style?: StyleProp<ViewStyle>;
}

/** A value in large figures, with a slider and quick choices below. */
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
