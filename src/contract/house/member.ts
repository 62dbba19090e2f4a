import type { Call, Flag, Id } from '../call';
import type { GrantRecord } from '../places';

/** 1 administrator, 2 ordinary member. */
export type MemberType = 1 | 2;

/** Somebody who may use the house besides its owner. */
export interface MemberRecord {
  /** Of the account. */
  id: Id;
  phone: string;
  type: Id;
  memberRemark?: string;
  /** Address of the photo. */
  img?: string;
  isEnabled?: Flag;
  /** Epoch milliseconds; none: no limit on that side. */
  startTime?: Id;
  endTime?: Id;
}

/** A kind of messages. */
export interface MessageGrant {
  id: Id;
  content: string;
  status?: Flag;
}

/** Adds a member, or changes what is given of one. */
interface MemberUpdateRequest {
  /** None: a new member, who has been sent a `code`. */
  id?: Id;
  phone: string;
  type: MemberType;
  code?: string;
  memberRemark?: string;
  isEnabled?: boolean;
  /** "yyyy-MM-dd", or empty. */
  startTime?: string | null;
  endTime?: string | null;
  /** Ids joined by ",", of all that the member may use. */
  devices?: string;
  rooms?: string;
  messages?: string;
}

export interface MemberApi {
  memberList: Call<object, MemberRecord[] | undefined>;
  deleteMember: Call<{ id: Id; houseId?: Id }>;
  createAndUpdate: Call<MemberUpdateRequest>;
  /** The devices by kind. */
  listSetmanage: Call<{ accountId: Id }, { name: string; list?: GrantRecord[] }[] | undefined>;
  msgPermission: Call<{ accountId: Id; houseId?: Id }, MessageGrant[] | undefined>;
}

declare module '..' {
  interface CloudApi extends MemberApi {}
}
