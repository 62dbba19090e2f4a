import type { Call, Flag, Id } from '../call';

export interface LimitsApi {
  /** The range in seconds for `noHumanTimeout`. */
  getHumanTime: Call<object, { minTime?: Id; maxTime?: Id } | undefined>;
  /** The voltages beyond which the device cuts the circuit, and whether it does so. */
  voltage: Call<{ deviceid: Id; status?: Flag; minvoltage: number; maxvoltage: number }>;
}

declare module '..' {
  interface CloudApi extends LimitsApi {}
}
