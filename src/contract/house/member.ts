import type { Call, Flag, Id } from '../call';
import type { GrantRecord } from '../places';

/** 1 administrator, 2 ordinary member. */
export type MemberType = 1 | 2;

/** A member of the house other than its owner. */
export interface MemberRecord {
  /** The id of the member's account. */
  id: Id;
  phone: string;
  type: Id;
  memberRemark?: string;
  /** Address of the photo. */
  img?: string;
  isEnabled?: Flag;
  /** Epoch milliseconds; missing if there is no limit. */
  startTime?: Id;
  endTime?: Id;
}

/** A kind of message that the member may get. */
export interface MessageGrant {
  id: Id;
  content: string;
  status?: Flag;
}

/** Adds a member, or changes the given fields of one. */
interface MemberUpdateRequest {
  /** Missing for a new member, who must tell the SMS `code`. */
  id?: Id;
  phone: string;
  type: MemberType;
  code?: string;
  memberRemark?: string;
  isEnabled?: boolean;
  /** "yyyy-MM-dd", or empty. */
  startTime?: string | null;
  endTime?: string | null;
  /** Everything that the member may use: ids joined by ",". */
  devices?: string;
  rooms?: string;
  messages?: string;
}

export interface MemberApi {
  memberList: Call<object, MemberRecord[] | undefined>;
  deleteMember: Call<{ id: Id; houseId?: Id }>;
  createAndUpdate: Call<MemberUpdateRequest>;
  /** The house's devices, grouped by category. */
  listSetmanage: Call<{ accountId: Id }, { name: string; list?: GrantRecord[] }[] | undefined>;
  msgPermission: Call<{ accountId: Id; houseId?: Id }, MessageGrant[] | undefined>;
}

declare module '..' {
  interface CloudApi extends MemberApi {}
}
