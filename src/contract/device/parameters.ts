import type { Call, Id, Places } from '../call';

/** A parameter of a relay, by its number. */
export interface RelayParameter {
  type: Id;
  name: string;
  min: number;
  max: number;
  default?: number;
  unit?: string;
}

/** A parameter of an outdoor unit, by the field that sets it: its values, and what they are called. */
export interface UnitParameter {
  key: string;
  text: string;
  cmdText?: Places<string>;
  cmdValue?: Places<Id>;
  currentValue?: Id;
}

export interface ParametersApi {
  /** JSON texts: of `RelayParameter[]`, and of their values as `{ type, value }[]`. */
  getRelay1pInfo: Call<
    { deviceId: Id },
    { relay1pDefaultConfig?: string; relay1pConfig?: string } | undefined
  >;
  outAirSettingInfo: Call<{ deviceId: Id }, UnitParameter[] | undefined>;
}

declare module '..' {
  interface CloudApi extends ParametersApi {}
}
