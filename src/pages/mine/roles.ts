import type { IconName } from '../../components/art/Icon';
import type { UserInfo } from '../../contract/account/account';

interface Role {
  text: string;
  icon: IconName;
  color: string;
}

const roles = {
  owner: { text: '户主', icon: 'crown', color: '#E79437' },
  administrator: { text: '管理员', icon: 'shield_person', color: '#3ACC9B' },
  member: { text: '普通成员', icon: 'person', color: '#2490FE' },
} satisfies Record<string, Role>;

/** What somebody is in the house, and after-sales staff in none. */
export function roleOf({ isHouseHolder, memberType, platform }: UserInfo) {
  const isOwner = Number(isHouseHolder) > 0;
  const isManager = isOwner || Number(memberType) === 1;
  const isStaff = Number(platform) === 2;
  const role: Role = isOwner ? roles.owner : isManager ? roles.administrator : roles.member;
  return { role: isStaff ? undefined : role, isManager, isStaff };
}

/** It signed in with Apple, and nobody could call. */
export const isPhoneless = ({ phone }: UserInfo) => String(phone).includes('apple');
