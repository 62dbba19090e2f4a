import type { House, Member } from './house';

/**
 * Whether somebody of the household may enter now. What lets others in, such as a shared card, an invitation, a door's code
 * or a visit, keeps the member who made it and asks this: it ends with them, and another membership doesn't bring it back.
 */
export function isAtHome({ members, cloud }: House, member: Member): boolean {
  const { isDisabled, start = 0, end = Infinity } = member;
  const now = cloud.now();
  return members.includes(member) && !isDisabled && now >= start && now <= end;
}

/** Whom the owner looks after. */
export const lookedAfter = ({ members }: House) => members.filter(({ isHouseHolder }) => !isHouseHolder);

/** Ordinary members invite nobody, nor does whoever has become one or can't sign in any more. */
export const isHost = (house: House, member: Member) =>
  member.memberType === 1 && !member.isBarred && isAtHome(house, member);
