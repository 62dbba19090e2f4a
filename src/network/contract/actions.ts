import type { Call, Id } from './call';

export interface ActionOption {
  id: Id;
  text: string;
}

/** Something of a device that scenes, automations and timers can set. */
export interface ExecuteAttribute {
  text: string;
  /** Under which its value is kept. */
  executeKey?: string;
  /** The kind of device. The service spells it like this. */
  attrubuteName?: string;
  value?: ActionOption[];
}

export interface ActionsApi {
  /** `type` 2: for timers. */
  getExecuteByDeviceId: Call<{ deviceId: Id; type: 2 }, ExecuteAttribute[] | undefined>;
}
