import type { Call, Id } from '../call';

/** A code for a lock's keypad, listed in the lock's status under `pwdList`. The code itself never leaves the cloud. */
export interface DoorPasswordEntry {
  id: Id;
  name?: string;
  /** Epoch milliseconds. */
  createTime?: number | string;
}

export interface DoorsApi {
  /** With a `password`, `id` is the lock to add it to; alone, `id` is the password to delete. */
  changeDoorPwd: Call<{ id: Id; name: string; password: string } | { id: Id }>;
  /** `deviceStatus`: 0 locked, else offline. */
  nbLockDetail: Call<{ deviceId: Id }, { deviceStatus?: number; batteryLevel?: number } | undefined>;
}

declare module '..' {
  interface CloudApi extends DoorsApi {}
}
