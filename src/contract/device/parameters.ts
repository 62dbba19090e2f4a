import type { Call, Id, Places } from '../call';

/** A relay's parameter, identified by a number. */
export interface RelayParameter {
  type: Id;
  name: string;
  min: number;
  max: number;
  default?: number;
  unit?: string;
}

/** An outdoor unit's parameter, identified by the field that sets it. `cmdText` names the values in `cmdValue`. */
export interface UnitParameter {
  key: string;
  text: string;
  cmdText?: Places<string>;
  cmdValue?: Places<Id>;
  currentValue?: Id;
}

export interface ParametersApi {
  /** Two JSON texts: a `RelayParameter[]`, and the present values as `{ type, value }[]`. */
  getRelay1pInfo: Call<
    { deviceId: Id },
    { relay1pDefaultConfig?: string; relay1pConfig?: string } | undefined
  >;
  outAirSettingInfo: Call<{ deviceId: Id }, UnitParameter[] | undefined>;
}

declare module '..' {
  interface CloudApi extends ParametersApi {}
}
