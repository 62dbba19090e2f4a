import type { Call, Id } from '../call';

/** A key of a remote that exists only in the cloud. */
export interface VirtualButtonRecord {
  id: Id;
  buttonId: Id;
  /** The number that the key sends. */
  number: Id;
  name?: string;
  /** The key's original name. */
  primitiveName?: string;
  bgcolor?: string;
  color?: string;
}

export interface VirtualApi {
  getVirtualButton: Call<{ deviceId: Id }, VirtualButtonRecord[] | undefined>;
  /** An empty name restores the original one. */
  virtualButtonName: Call<{ buttonId: Id; name: string }>;
}

declare module '..' {
  interface CloudApi extends VirtualApi {}
}
