import type { Call, Id } from '../call';
import type { WifiInstructions } from './provisioning';

/** Why code 1000 let nothing in: with `code` "2" the device needs the household's Wi-Fi first, and this says how. */
export interface SerialRefusal extends Pick<WifiInstructions, 'typeCode' | 'remarkImg' | 'remark'> {
  code?: Id;
}

export interface NewDeviceApi {
  /**
   * Brings what has that serial number into the house, and says so in its result or its message. Code 1000: see
   * `SerialRefusal`. Code 1001: a music box, which `vxSeriaNoCheck` brings in.
   */
  checkSeriaNo: Call<{ seriaNo: string; roomId?: Id }, string | undefined>;
  /** `next` 1: it is in the house. */
  vxSeriaNoCheck: Call<{ seriaNo: string }, { next?: Id; deviceId?: Id; serialNumber?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends NewDeviceApi {}
}
