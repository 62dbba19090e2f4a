import type { UserInfo } from '../contract/account/account';

/** `unnamed`: somebody in a house for which the cloud names no role. */
export type Role = 'owner' | 'administrator' | 'member' | 'unnamed';

/** The person's role in the current house. While it is undefined, only what every member may do is allowed. */
export function roleOf({ houseId, isHouseHolder, memberType }: UserInfo): Role | undefined {
  if (Number(isHouseHolder) > 0) return 'owner';
  if (Number(memberType) === 1) return 'administrator';
  if (Number(memberType) === 2) return 'member';
  return houseId === undefined || memberType === undefined ? undefined : 'unnamed';
}

/** Whether the person looks after the house's devices and people. */
export const isManager = (userInfo: UserInfo): boolean =>
  ['owner', 'administrator'].includes(roleOf(userInfo) ?? '');

/** Whether the person may not create, sort or change what the whole house shares. */
export const isJunior = (userInfo: UserInfo): boolean => [undefined, 'member'].includes(roleOf(userInfo));
