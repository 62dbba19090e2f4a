import type { Call } from '../call';
import type { CameraRecord } from './device';

export interface CameraApi {
  /** `tips` says what to do where there are none; at `trustUrl` the makers of cameras are given access. */
  cameraList: Call<object, { cameraList?: CameraRecord[]; tips?: string; trustUrl?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends CameraApi {}
}
