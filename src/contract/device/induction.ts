import type { Call, Flag, Id } from '../call';

export interface DetectionSetting {
  /** In centimetres, up to 450. */
  range?: number;
  /** 0 to 99. */
  sensitive?: number;
}

/** What a presence sensor tells, and how it is set. Fields that the app doesn't know go back as they came. */
export interface InductionDetail {
  human?: Flag;
  /** What it notices, in words. */
  textValue?: string;
  /** How bright it is, from 0 to 3. */
  luxLevel?: number | null;
  /** Its lamp flashes when it notices somebody. */
  lightFlash?: Flag;
  /** It switches on the light for whoever comes. */
  lightOnOff?: Flag;
  /** Seconds for which that stays on. */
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
