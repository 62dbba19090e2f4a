/*
 * Lists, adds, changes and removes the members of a house and shows what each was granted.
 * Requests check the asking account with hosted or managing, and memberById finds the person
 * concerned. After a change or removal, watch applies the new access and schedules further checks
 * for the first and last day. Member entries are changed in place, so they are shared by all these
 * steps.
 */
import type { MemberApi } from '../../../src/contract/house/member';
import { photoOf, type Account } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import { enterHouse, hosted, showOut, tellGone, welcome } from '../../accounts/membership';
import type { State } from '../../accounts/state';
import type { House, Member } from '../../world/house';
import { categories, kinds } from '../../world/kinds';
import { isAtHome, lookedAfter } from '../../world/members';
import { drawnAs, picture } from '../../world/records';
import { dayOf } from './share';

/**
 * Each member entry must have an account; the result is used without a check.
 */
const accountOf = (cloud: State, { accountId }: Member) => cloud.accounts.find(({ id }) => id === accountId)!;

/** The member with this account id; the owner isn't found, because nobody manages them. */
export function memberById(house: House, id: unknown): Member {
  // An id may come as text. One that is missing becomes NaN, which equals nothing, and is refused.
  const member = lookedAfter(house).find(({ accountId }) => accountId === Number(id));
  if (!member) throw new Refusal('成员不存在');
  return member;
}

/** Administrators manage only ordinary members, the owner manages everybody. */
export function managing(house: House, account: Account, ...types: unknown[]) {
  const isOwner = house.members.some(
    ({ accountId, isHouseHolder }) => isHouseHolder && accountId === account.id,
  );
  if (!isOwner && types.some((type) => Number(type) !== 2)) throw new Refusal('只有户主可以管理管理员');
  return hosted(house, account);
}

/**
 * Applies a member's access now and whenever their first or last day comes: whoever lost it is told, and a member who
 * had no house enters this one once they may.
 */
function watch(cloud: State, house: House, member: Member) {
  const person = accountOf(cloud, member);
  // Putting people out comes first, so a person without a house who has access can be let in right
  // after. Somebody who lives in another house isn't moved.
  const check = () => {
    showOut(cloud, house);
    if (!person.house && isAtHome(house, member)) enterHouse(cloud, person, house);
  };
  check();
  const { start = 0, end = 0 } = member;
  // The start is the first moment with access and end the last, so access changes at end + 1.
  // Missing dates give the turns 0 and 1, which lie in the past and schedule nothing.
  for (const turn of [start, end + 1]) if (turn > house.cloud.now()) house.cloud.at(turn, check);
}

/** What decides which rooms and devices a member sees, as a text to compare. */
const scopeOf = ({ memberType, devices, rooms }: Member) => JSON.stringify([memberType, devices, rooms]);

export const memberHandlers = handlers<MemberApi>({
  '/account/memberPermission/list': {
    answer: ({ house, account, cloud, origin }) =>
      lookedAfter(hosted(house, account)).map((member) => {
        const { accountId: id, memberType: type, remark, isDisabled, start, end } = member;
        const person = accountOf(cloud, member);
        const about = { id, phone: person.phone, type, memberRemark: remark, img: photoOf(person, origin) };
        return { ...about, isEnabled: !isDisabled, startTime: start, endTime: end };
      }),
  },
  '/account/memberPermission/delete': {
    needs: ['id'],
    answer({ body, house, account, cloud }) {
      const member = memberById(house, body.id);
      // The member's own type is what counts: an administrator may remove an ordinary member but
      // not another administrator.
      managing(house, account, member.memberType);
      house.members = house.members.filter((each) => each !== member);
      tellGone(house, `${accountOf(cloud, member).username}已被移出`);
      // The member is out of the list by now, so the check finds them without access.
      watch(cloud, house, member);
    },
  },
  /** Changes only the fields that are sent. */
  '/account/memberPermission/createAndUpdate': {
    needs: ['phone', 'type'],
    answer({ body, house, account, cloud, token }) {
      const { phone, code = '', memberRemark, isEnabled, startTime, endTime } = body;
      // Anything but 1 becomes 2, so an unknown type never makes an administrator.
      const memberType = Number(body.type) === 1 ? 1 : 2;
      let member: Member;
      if (body.id === undefined) {
        managing(house, account, memberType);
        // The code is checked before an account is registered, so a wrong one doesn't create an
        // account for an unknown phone.
        cloud.verification.useCode(phone, 2, code);
        const joined = cloud.accounts.find((each) => each.phone === phone) ?? cloud.register(phone);
        if (house.members.some(({ accountId }) => accountId === joined.id))
          throw new Refusal('该用户已是房屋成员');
        member = { accountId: joined.id, memberType, isHouseHolder: false };
        // The list holds this very object, so the fields set further down reach the new member as
        // well.
        house.members.push(member);
        welcome(cloud, house, joined, token);
      } else {
        member = memberById(house, body.id);
        // Both the present and the wanted type are passed, which covers demoting an administrator
        // as well as appointing one.
        managing(house, account, member.memberType, memberType);
      }
      // Taken before the fields change, because the entry is altered in place and the old scope
      // would be lost.
      const scope = scopeOf(member);
      member.memberType = memberType;
      if (memberRemark !== undefined) member.remark = memberRemark;
      if (isEnabled !== undefined) member.isDisabled = !isEnabled;
      // A field that is absent keeps the date, while an empty text removes it.
      if (startTime !== undefined) member.start = startTime ? dayOf(startTime) : undefined;
      // Ends one millisecond before the following day, so an end of 2 May includes all of 2 May.
      if (endTime !== undefined) member.end = endTime ? dayOf(endTime, 1) - 1 : undefined;
      // '3,7' becomes [3, 7], and an empty text becomes [], which replaces the old grant with
      // nothing. Only an absent field keeps the old grant.
      for (const grants of ['devices', 'rooms', 'messages'] as const)
        member[grants] = body[grants]?.split(',').filter(Boolean).map(Number) ?? member[grants];
      const person = accountOf(cloud, member);
      // Only a person who is in this house now and whose scope really changed has to reload; a new
      // remark alone tells them nothing.
      if (person.house === house && scopeOf(member) !== scope) cloud.push(person, { type: 'refresh_floor' });
      // This comes last, since it judges access by the dates and the disabled state set above.
      watch(cloud, house, member);
    },
  },

  '/controller/ListSetmanage': {
    needs: ['accountId'],
    answer({ body, house, account, origin }) {
      // A member with no stored device list shows 0 for each device. The owner isn't found here
      // and is refused.
      const { devices = [] } = memberById(hosted(house, account), body.accountId);
      // Each category yields a group, even if the house has no device of that kind.
      return Object.entries(categories).map(([code, name]) => ({
        name,
        list: house.devices
          .filter(({ type }) => kinds[type].category === code)
          .map((device) => ({
            id: device.id,
            name: device.name,
            member: devices.includes(device.id) ? 1 : 0,
            dayImg: picture(origin, drawnAs(device), 'day'),
            nightImg: picture(origin, drawnAs(device), 'night'),
          })),
      }));
    },
  },
  '/message/permission': {
    needs: ['accountId'],
    answer({ body, house, account }) {
      const { messages = [] } = memberById(hosted(house, account), body.accountId);
      // A kind of message is known by its position plus one: a grant of [1, 3] gives true, false,
      // true.
      return ['场景消息', '系统消息', '设备消息'].map((content, index) => ({
        id: index + 1,
        content,
        status: messages.includes(index + 1),
      }));
    },
  },
});
