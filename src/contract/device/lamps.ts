import type { Call, Id } from '../call';

/** The effect that a light string plays. */
export interface LoraCommand {
  id: Id;
  mode: number;
  /** 0 to 8. */
  bright: number;
  /** 4 to 100. */
  speed: number;
}

export interface LampsApi {
  lora: Call<LoraCommand>;
  /** `type` 1: the range of a lamp's colour temperature in kelvin, as "2700-6500". */
  setDeviceProperties: Call<{ deviceId: Id; type: 1; value: string }>;
}

declare module '..' {
  interface CloudApi extends LampsApi {}
}
