import type { UserInfo } from '../contract/account/account';

export type Role = 'owner' | 'administrator' | 'member';

/** The person's role in the current house. While it is undefined, only what every member may do is allowed. */
export function roleOf({ isHouseHolder, memberType }: UserInfo): Role | undefined {
  if (Number(isHouseHolder) > 0) return 'owner';
  if (!Number(memberType)) return undefined;
  return Number(memberType) === 1 ? 'administrator' : 'member';
}

/** Whether the person may create, sort and change what the whole house shares. */
export const isManager = (userInfo: UserInfo): boolean =>
  ['owner', 'administrator'].includes(roleOf(userInfo) ?? '');
