import type { Call, Id } from '../call';

/** Somebody who could be asked to come. */
export interface DebuggerRecord {
  id: Id;
  realName?: string;
  mobilePhone?: Id;
}

/** A visit that a household has asked for, without any order. */
export interface DebugVisitRecord {
  /** 10 new, 20 to be given to somebody, 30 somebody comes, 40 done, 50 called off. */
  status?: Id;
  /** In words. */
  serviceDateString?: string;
  serviceAddress?: string;
  memo?: string;
}

export interface VisitApi {
  /** Where the current house is, and who could come there. */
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
