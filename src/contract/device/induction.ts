import type { Call, Flag, Id } from '../call';

export interface DetectionSetting {
  /** In centimetres, up to 450. */
  range?: number;
  /** 0 to 99. */
  sensitive?: number;
}

/** A presence sensor's readings and settings. Fields that the app doesn't know are sent back unchanged. */
export interface InductionDetail {
  human?: Flag;
  /** What the sensor notices, in words. */
  textValue?: string;
  /** The brightness from 0 to 3. */
  luxLevel?: number | null;
  /** The sensor's own light flashes when it notices somebody. */
  lightFlash?: Flag;
  /** The sensor switches on the room's light when somebody comes. */
  lightOnOff?: Flag;
  /** Seconds for which the room's light stays on. */
  delayTime?: number | null;
  sportDetection?: DetectionSetting | null;
  staticDetection?: DetectionSetting | null;
  [field: string]: unknown;
}

export interface InductionApi {
  inductionQuery: Call<{ deviceId: Id }, InductionDetail | undefined>;
  inductionConfig: Call<{ deviceId: Id } & Omit<InductionDetail, 'human' | 'textValue'>>;
  inductionLightFlash: Call<{ deviceId: Id; lightFlash?: number; lightOnOff?: number }>;
}

declare module '..' {
  interface CloudApi extends InductionApi {}
}
