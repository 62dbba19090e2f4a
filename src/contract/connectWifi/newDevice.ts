import type { Call, Id } from '../call';
import type { WifiInstructions } from './provisioning';

/** The result of code 1000. `code` "2": the device needs the household's Wi-Fi first, as the other fields explain. */
export interface SerialRefusal extends Pick<WifiInstructions, 'typeCode' | 'remarkImg' | 'remark'> {
  code?: Id;
}

export interface NewDeviceApi {
  /**
   * Adds the device with this serial number to the house, and says so in its result or its message. Code 1000 comes
   * with a `SerialRefusal`. Code 1001 means a music box, which `vxSeriaNoCheck` adds.
   */
  checkSeriaNo: Call<{ seriaNo: string; roomId?: Id }, string | undefined>;
  /** `next` 1: the device has been added. */
  vxSeriaNoCheck: Call<{ seriaNo: string }, { next?: Id; deviceId?: Id; serialNumber?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends NewDeviceApi {}
}
