import type { Call, Id } from '../call';

/** One share of a device, scene, room or house. Times are epoch milliseconds. */
export interface ShareRecord {
  id: Id;
  name: string;
  createTime: Id;
  startDate: Id;
  endDate: Id;
  /** By which alone it has begun or ended. */
  serverTime: Id;
  /** 1: switched on. */
  status: Id;
}

/** What is shared: the id is called the same whatever it is of. `type`: 1 device, 2 scene, 3 room, 4 house. */
interface SharedThing {
  deviceId: Id;
  type: 1 | 2 | 3 | 4;
}

export interface ShareApi {
  shareList: Call<SharedThing, ShareRecord[] | undefined>;
  /** Whoever knows the `uuid` may use the thing. The result is true once the share exists. */
  addShare: Call<SharedThing & { uuid: string }, boolean | undefined>;
  updateShare: Call<{ id: Id; status: 0 | 1 }>;
  deleteShare: Call<{ id: Id }>;
  /** Dates as "yyyy-MM-dd". */
  shareSetting: Call<{ id: Id; name: string; startDate: string; endDate: string }>;
}

declare module '..' {
  interface CloudApi extends ShareApi {}
}
