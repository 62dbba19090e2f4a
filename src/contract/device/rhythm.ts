import type { Call, Flag, Id } from '../call';

/** The light for a time of day. */
export interface CircadianSchemePoint {
  hour?: Id;
  minute?: Id;
  /** JSON text of `cct` and `light`, both in percent. */
  executeJson?: string;
}

export interface CircadianScheme {
  status?: Flag;
  /** The range of the colour temperature in kelvin, as "2700-6500". */
  cctScope?: string;
  items?: CircadianSchemePoint[];
}

export interface RhythmApi {
  circadianPoint: Call<{ deviceId?: Id }, CircadianScheme | undefined>;
  /** `executeJsons` is null when the rhythm is switched off, which keeps the points as they were. */
  circadianSetting: Call<{ deviceId?: Id; status: 0 | 1; executeJsons: CircadianSchemePoint[] | null }>;
}

declare module '..' {
  interface CloudApi extends RhythmApi {}
}
