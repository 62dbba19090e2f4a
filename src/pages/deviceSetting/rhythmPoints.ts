import type { CircadianScheme, CircadianSchemePoint } from '../../contract/device/rhythm';
import { parseJson } from '../../utils/json';

/** Both in percent. */
export interface Light {
  /** 0 is the warmest that the lamp can do, 100 the coolest. */
  cct: number;
  /** Undefined if the cloud names none. */
  light?: number;
}

export type RhythmPoint = Light & Pick<CircadianSchemePoint, 'hour' | 'minute'>;

const wholeNumber = (value: unknown) => {
  const number = parseInt(String(value));
  return Number.isNaN(number) ? undefined : number;
};

export const readPoints = ({ items = [] }: CircadianScheme): RhythmPoint[] =>
  items.map(({ hour = 0, minute = 0, executeJson }) => {
    const { cct, light } = parseJson<Partial<Light>>(executeJson, {});
    return {
      hour,
      minute,
      cct: Math.min(Math.max(wholeNumber(cct) ?? 0, 0), 100),
      light: wholeNumber(light),
    };
  });

export const writePoints = (points: RhythmPoint[]): CircadianSchemePoint[] =>
  points.map(({ hour, minute, cct, light }) => ({
    hour,
    minute,
    // Null leaves the brightness unset: 0 would be a choice that nobody made.
    executeJson: JSON.stringify({ cct, light: light ?? null }),
  }));
