import type { Call, Id } from '../call';

/** One share of a device, scene, room or house. Times are epoch milliseconds. */
export interface ShareRecord {
  id: Id;
  name: string;
  createTime: Id;
  startDate: Id;
  endDate: Id;
  /** The cloud's time, which alone decides whether the share has begun or ended. */
  serverTime: Id;
  /** 1 when the share is enabled. */
  status: Id;
}

/** The thing that is shared: `deviceId` is its id, whatever its `type` (1 device, 2 scene, 3 room, 4 house). */
interface SharedThing {
  deviceId: Id;
  type: 1 | 2 | 3 | 4;
}

export interface ShareApi {
  shareList: Call<SharedThing, ShareRecord[] | undefined>;
  /** Whoever knows the `uuid` can use the thing. Answers true once the share exists. */
  addShare: Call<SharedThing & { uuid: string }, boolean | undefined>;
  updateShare: Call<{ id: Id; status: 0 | 1 }>;
  deleteShare: Call<{ id: Id }>;
  /** Dates as "yyyy-MM-dd". */
  shareSetting: Call<{ id: Id; name: string; startDate: string; endDate: string }>;
}

declare module '..' {
  interface CloudApi extends ShareApi {}
}
