import type { Call, Id } from '../call';

/** A set of infrared codes. People recognize it by brand, protocol and remote. */
export interface IrCodeOption {
  brandId?: Id;
  brandName?: string;
  protocol?: string;
  remote?: string;
  /** The gateway's own name for the set. */
  remoteMap?: string;
  id?: Id;
}

export interface CodeLibraryApi {
  /** The code set that a device uses. Without one, `brandId` is missing. */
  queryControlConfig: Call<{ deviceId: Id }, IrCodeOption | undefined>;
  /** The choices for the first field left out of brand, protocol and remote. With all three given, the code set. */
  queryRemoteCommand: Call<
    { deviceId: Id; categoryId: Id; brandId?: Id; protocol?: string; remote?: string },
    IrCodeOption[] | undefined
  >;
  ifControlConfig: Call<{
    deviceId: Id;
    categoryId: Id;
    brandId: Id;
    protocol: string;
    remote: string;
    remoteMap: string;
    remoteId: Id;
  }>;
}

declare module '..' {
  interface CloudApi extends CodeLibraryApi {}
}
