import type { CircadianScheme, CircadianSchemePoint } from '../../contract/device/rhythm';
import { parseJson } from '../../utils/json';

/** Both in percent: 0 is the warmest that the lamp can do, 100 the coolest. */
export interface Light {
  cct: number;
  light: number;
}

export type RhythmPoint = Light & Pick<CircadianSchemePoint, 'hour' | 'minute'>;

const percent = (value: unknown) => Math.min(Math.max(parseInt(String(value)) || 0, 0), 100);

export const readPoints = ({ items = [] }: CircadianScheme): RhythmPoint[] =>
  items.map(({ hour = 0, minute = 0, executeJson }) => {
    const { cct, light } = parseJson<Partial<Light>>(executeJson, {});
    return { hour, minute, cct: percent(cct), light: percent(light) };
  });

export const writePoints = (points: RhythmPoint[]): CircadianSchemePoint[] =>
  points.map(({ hour, minute, cct, light }) => ({
    hour,
    minute,
    executeJson: JSON.stringify({ cct, light }),
  }));
