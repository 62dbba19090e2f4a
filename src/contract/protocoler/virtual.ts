import type { Call, Id } from '../call';

/** A key of a remote that exists only in the cloud. */
export interface VirtualButtonRecord {
  id: Id;
  buttonId: Id;
  /** What is sent. */
  number: Id;
  name?: string;
  /** What it was called at first. */
  primitiveName?: string;
  bgcolor?: string;
  color?: string;
}

export interface VirtualApi {
  getVirtualButton: Call<{ deviceId: Id }, VirtualButtonRecord[] | undefined>;
  /** An empty name brings the first one back. */
  virtualButtonName: Call<{ buttonId: Id; name: string }>;
}

declare module '..' {
  interface CloudApi extends VirtualApi {}
}
