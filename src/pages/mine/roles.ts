import type { IconName } from '../../components/art/Icon';
import type { UserInfo } from '../../contract/account/account';
import { roleOf, type Role } from '../../store/role';

interface Badge {
  text: string;
  icon: IconName;
  color: string;
}

const badges: Record<Role, Badge> = {
  owner: { text: '户主', icon: 'crown', color: '#E79437' },
  administrator: { text: '管理员', icon: 'shield_person', color: '#3ACC9B' },
  member: { text: '普通成员', icon: 'person', color: '#2490FE' },
};

export const isStaff = ({ platform }: UserInfo) => Number(platform) === 2;

/** After-sales staff have no badge, nor does anybody whose role isn't known yet. */
export function badgeOf(userInfo: UserInfo): Badge | undefined {
  const role = roleOf(userInfo);
  return role && !isStaff(userInfo) ? badges[role] : undefined;
}

/** The account signed in with Apple and has no phone number yet. */
export const isPhoneless = ({ phone }: UserInfo) => String(phone).includes('apple');
