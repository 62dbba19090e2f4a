import type { Call, Id } from '../call';

/** Lets after-sales staff work on the house for some days, once they enter its number. */
export interface DebugAuthRecord {
  id: Id;
  /** 1 nobody has come yet, 2 somebody works on the house, 3 over, 4 called off. */
  status?: Id;
  /** The number that staff enter. Those of orders are different ones. */
  authCode?: string;
  authDays?: Id;
  createTime?: string;
  debugStartTime?: string;
}

export interface DebugGrantApi {
  /** Answers the service number. */
  debugCreate: Call<{ authDays: number }, string | undefined>;
  debugList: Call<object, DebugAuthRecord[] | undefined>;
  debugCancel: Call<{ id: Id }>;
  debugHandle: Call<{ authCode: string }>;
}

declare module '..' {
  interface CloudApi extends DebugGrantApi {}
}
