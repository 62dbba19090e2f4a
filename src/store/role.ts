import type { UserInfo } from '../contract/account/account';

export type Role = 'owner' | 'administrator' | 'member';

/** The person's role in the current house. While it is undefined, only what every member may do is allowed. */
export function roleOf({ isHouseHolder, memberType }: UserInfo): Role | undefined {
  if (Number(isHouseHolder) > 0) return 'owner';
  if (memberType === undefined) return undefined;
  return Number(memberType) === 1 ? 'administrator' : 'member';
}

/** Whether the person looks after the house's devices and people. */
export const isManager = (userInfo: UserInfo): boolean =>
  ['owner', 'administrator'].includes(roleOf(userInfo) ?? '');

/**
 * Whether the person may not create, sort or change what the whole house shares: only those whom the cloud calls ordinary
 * members, and everybody until it has answered.
 */
export const isJunior = (userInfo: UserInfo): boolean =>
  !isManager(userInfo) && Number(userInfo.memberType ?? 2) === 2;
