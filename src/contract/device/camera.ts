import type { Call } from '../call';
import type { CameraRecord } from './device';

export interface CameraApi {
  /** `tips` says what to do without cameras. At `trustUrl`, people let this service use their cameras. */
  cameraList: Call<object, { cameraList?: CameraRecord[]; tips?: string; trustUrl?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends CameraApi {}
}
