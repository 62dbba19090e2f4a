import type { Call, Flag, Id } from '../call';

/** A time of day, and the light that belongs to it. */
export interface CircadianSchemePoint {
  hour?: Id;
  minute?: Id;
  /** JSON of `cct` and `light`, both in percent. */
  executeJson?: string;
}

export interface CircadianScheme {
  status?: Flag;
  /** In kelvin, as "2700-6500". */
  cctScope?: string;
  items?: CircadianSchemePoint[];
}

export interface RhythmApi {
  circadianPoint: Call<{ deviceId?: Id }, CircadianScheme | undefined>;
  /** None while it is switched off: the scheme stays as it was. */
  circadianSetting: Call<{ deviceId?: Id; status: 0 | 1; executeJsons: CircadianSchemePoint[] | null }>;
}

declare module '..' {
  interface CloudApi extends RhythmApi {}
}
