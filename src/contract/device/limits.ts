import type { Call, Flag, Id } from '../call';

export interface LimitsApi {
  /** The seconds between which the time without motion can be set. */
  getHumanTime: Call<object, { minTime?: Id; maxTime?: Id } | undefined>;
  /** Volts beyond which a circuit is cut, and whether it is. */
  voltage: Call<{ deviceid: Id; status?: Flag; minvoltage: number; maxvoltage: number }>;
}

declare module '..' {
  interface CloudApi extends LimitsApi {}
}
