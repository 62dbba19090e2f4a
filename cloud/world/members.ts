import type { House, Member } from './house';

/**
 * Whether the house is open to this member now. Cards, invitations, door codes and visits keep the member who made them
 * and are only valid while this holds. A new membership of the same person doesn't revive them.
 */
export function isAtHome({ members, cloud }: House, member: Member): boolean {
  const { isDisabled, start = 0, end = Infinity } = member;
  const now = cloud.now();
  return members.includes(member) && !isDisabled && now >= start && now <= end;
}

/** All members that the owner manages. */
export const lookedAfter = ({ members }: House) => members.filter(({ isHouseHolder }) => !isHouseHolder);

/** Only the owner and administrators may let others in, and only while they can sign in. */
export const isHost = (house: House, member: Member) =>
  member.memberType === 1 && !member.isBarred && isAtHome(house, member);
