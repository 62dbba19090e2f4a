import type { Call, Id } from '../call';

/** A code for the keypad of a lock, in its status under `pwdList`. The code itself never leaves the cloud. */
export interface DoorPasswordEntry {
  id: Id;
  name?: string;
  /** Epoch milliseconds. */
  createTime?: number | string;
}

export interface DoorsApi {
  /** With a password the `id` is the lock's, which learns it; alone it is that of the password to delete. */
  changeDoorPwd: Call<{ id: Id; name: string; password: string } | { id: Id }>;
  /** `deviceStatus`: 0 locked, else offline. */
  nbLockDetail: Call<{ deviceId: Id }, { deviceStatus?: number; batteryLevel?: number } | undefined>;
}

declare module '..' {
  interface CloudApi extends DoorsApi {}
}
