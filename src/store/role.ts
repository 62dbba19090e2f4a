import type { UserInfo } from '../contract/account/account';

export type Role = 'owner' | 'administrator' | 'member';

/** What somebody is in the current house. Nothing until the cloud has said it: then they may do what everybody may. */
export function roleOf({ isHouseHolder, memberType }: UserInfo): Role | undefined {
  if (Number(isHouseHolder) > 0) return 'owner';
  if (!Number(memberType)) return undefined;
  return Number(memberType) === 1 ? 'administrator' : 'member';
}

/** Whether they create, sort and set what belongs to everybody in the house. */
export const isManager = (userInfo: UserInfo): boolean =>
  ['owner', 'administrator'].includes(roleOf(userInfo) ?? '');
