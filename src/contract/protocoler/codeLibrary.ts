import type { Call, Id } from '../call';

/** A set of infrared codes, and who speaks them. Brand, protocol and remote are what people can tell. */
export interface IrCodeOption {
  brandId?: Id;
  brandName?: string;
  protocol?: string;
  remote?: string;
  /** How the gateway names the set. */
  remoteMap?: string;
  id?: Id;
}

export interface CodeLibraryApi {
  /** Which set a device is controlled with; without one there is no `brandId`. */
  queryControlConfig: Call<{ deviceId: Id }, IrCodeOption | undefined>;
  /** The choices for the first that is left open of brand, protocol and remote; with all three, their set. */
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
