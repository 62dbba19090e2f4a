import type { Call, Id } from '../call';

/** An engineer whom people can ask for. */
export interface DebuggerRecord {
  id: Id;
  realName?: string;
  mobilePhone?: Id;
}

/** A visit that a household has requested without reporting a problem. */
export interface DebugVisitRecord {
  /** 10 new, 20 to be assigned, 30 assigned, 40 done, 50 cancelled. */
  status?: Id;
  /** In words. */
  serviceDateString?: string;
  serviceAddress?: string;
  memo?: string;
}

export interface VisitApi {
  /** The address of the current house, and the engineers for that place. */
  getAddress: Call<
    object,
    { city?: string | string[]; address?: string; debugUsers?: DebuggerRecord[] } | undefined
  >;
  debugRequest: Call<{
    phone: string;
    address: string;
    time: null;
    /** The day and the hour in words. */
    timeString: string;
    memo: string;
    debugUserId: Id | null;
  }>;
  debugRecordList: Call<object, DebugVisitRecord[] | undefined>;
}

declare module '..' {
  interface CloudApi extends VisitApi {}
}
