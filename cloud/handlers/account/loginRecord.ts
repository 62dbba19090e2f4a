/*
 * Shows the phones of an account as login records, and lets those who manage a house end the
 * sign-ins of its members. A phone is online exactly as long as it has a token. Changes to a
 * member's sign-ins go through `lookedAfter`, which checks membership and role before it gives out
 * the account; the caller's own list needs no such check.
 */
import type { LoginRecord, LoginRecordApi } from '../../../src/contract/account/loginRecord';
import { photoOf, type Account } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import { hosted, isBarred } from '../../accounts/membership';
import { phoneOf, phonesOf, type Phone } from '../../accounts/phones';
import type { State } from '../../accounts/state';
import { find, type House } from '../../world/house';
import { managing, memberById } from '../house/member';

/**
 * Taking `token` out by name keeps it from the rest that is copied into the record, so readers
 * learn only whether there is one.
 */
function record({ token, signedInAt, usedAt, ...about }: Phone): LoginRecord {
  return { ...about, isOnline: token !== undefined, loginTimespan: signedInAt, modifyTime: usedAt };
}

/** Newest first. */
const recordsOf = (account: Account) =>
  phonesOf(account)
    .toSorted((a, b) => b.signedInAt - a.signedInAt)
    .map(record);

/** The account with this id, if `by` may end its sign-ins. */
function lookedAfter(cloud: State, house: House, by: Account, id: unknown): Account {
  // Works as a guard: its result is dropped, so it can stop the caller only by throwing, before
  // the account is handed out.
  managing(house, by, memberById(house, id).memberType);
  return find(cloud.accounts, id)!;
}

export const loginRecordHandlers = handlers<LoginRecordApi>({
  '/account/loginRecord': {
    answer({ account, token }) {
      const own = phoneOf(account, token);
      const isOwn = ({ id }: LoginRecord) => Number(id === own?.id);
      // The sort is stable, so only the caller's phone moves: 3, 2, 1 with 1 as the own phone
      // becomes 1, 3, 2. If no own phone is found, the order stays newest first.
      return recordsOf(account).sort((a, b) => isOwn(b) - isOwn(a));
    },
  },
  '/account/memberLoginRecord_V2': {
    needs: ['accountId'],
    answer({ body, account, house, cloud, origin }) {
      const { remark } = memberById(hosted(house, account), body.accountId);
      const member = find(cloud.accounts, body.accountId)!;
      // Belongs to the account as a whole, so each record below repeats the same value as its
      // `deviceStatus`.
      const status = !isBarred(cloud.houses, member);
      const data = recordsOf(member).map((each) => ({ ...each, deviceStatus: status }));
      return {
        phone: member.phone,
        photo: photoOf(member, origin),
        memberRemark: remark,
        status,
        onlineAccount: data.filter(({ isOnline }) => isOnline).length,
        data,
      };
    },
  },
  '/account/memberLoginRecordOperation': {
    needs: ['accountId', 'type', 'status'],
    answer({ body, account, house, cloud }) {
      const member = lookedAfter(cloud, house, account, body.accountId);
      if (body.type === 1) {
        const houses = cloud.houses.filter(({ members }) =>
          members.some((each) => each.accountId === member.id),
        );
        // Disabling reaches the whole account, so one house may not do it to a member of two.
        // Enabling passes whatever the number of houses.
        if (!body.status && houses.length > 1) throw new Refusal('该成员还属于其他房屋，不能停用其账号');
        cloud.switchAccount(member, Boolean(body.status));
        return true;
      }
      const phones = phonesOf(member).filter(({ phoneId }) => phoneId === body.phoneId);
      phones.forEach(cloud.signOut);
      // A `phoneId` without a match is no refusal: nothing is signed out and the answer is false.
      return phones.length > 0;
    },
  },
  '/account/deleteMemberLoginRecord': {
    needs: ['id'],
    answer({ body, account, house, cloud }) {
      // The body names only the record, so its account is searched for first. The caller's right
      // is then checked against that account.
      const owner = cloud.accounts.find((each) => find(phonesOf(each), body.id));
      const phones = phonesOf(lookedAfter(cloud, house, account, owner?.id));
      const phone = find(phones, body.id)!;
      if (phone.token) throw new Refusal('该设备在线，请先将其踢出');
      // Removes the record in place from the list that `phonesOf` gave, so that list has to be the
      // account's own and not a copy.
      phones.splice(phones.indexOf(phone), 1);
    },
  },
});
