import type { Call, Flag, Id } from '../call';

/** A phone on which an account has signed in. */
export interface LoginRecord {
  id: Id;
  phoneId?: string;
  isOnline?: Flag;
  /** Whether the account may be used on this phone. Only sent for members. */
  deviceStatus?: Flag;
  /** Epoch milliseconds of the last sign-in, and of the last use. */
  loginTimespan?: Id;
  modifyTime?: Id;
  deviceName?: string;
  phoneBrand?: string;
  phoneModel?: string;
}

export interface MemberLoginSummary {
  phone?: string;
  photo?: string;
  memberRemark?: string;
  /** Whether the account is switched on. */
  status?: Flag;
  /** On how many phones it is signed in. */
  onlineAccount?: Id;
  data?: LoginRecord[];
}

export interface LoginRecordApi {
  /** The phones of the account that asks. */
  loginRecord: Call<object, LoginRecord[] | undefined>;
  memberLoginRecord: Call<{ accountId: Id }, MemberLoginSummary | undefined>;
  /** `type` 1 switches the account on or off, 3 signs it out on one phone. Answers whether that worked. */
  memberLoginRecordOperation: Call<
    { accountId: Id } & (
      { type: 1; status: 0 | 1; phoneId: null } | { type: 3; status: 0; phoneId?: string }
    ),
    boolean | undefined
  >;
  deleteMemberLoginRecord: Call<{ id: Id }>;
}

declare module '..' {
  interface CloudApi extends LoginRecordApi {}
}
