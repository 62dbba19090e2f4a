/*
 * Lets a household give an engineer access to the house for some days by means of a number. A
 * grant starts with status 1 and ends with 4 if it is cancelled; once staff enter its number it
 * becomes 2, and a timer sets 3 and ends the access. Grants are kept per house, so lookups run
 * over all houses.
 */
import type { DebugGrantApi } from '../../../src/contract/afterService/debugGrants';
import type { Account } from '../../accounts/accounts';
import { enterHouse, hostOf, showOut, staffOnly } from '../../accounts/membership';
import type { State } from '../../accounts/state';
import { grantsOf } from '../../world/debugGrants';
import { find } from '../../world/house';
import { nextId } from '../../world/ids';
import { isHost } from '../../world/members';
import { timeText } from '../../world/time/periods';
import { handlers, Refusal } from '../handler';
import { foundByNumber, newServiceNumber } from './serviceNumbers';

const day = 86_400_000;

const grantsIn = ({ houses }: State) =>
  houses.flatMap((house) => grantsOf(house).map((grant) => ({ house, grant })));

/**
 * Finds the account's grants in all houses, newest first by id. Cancelling searches this list as
 * well, so other people's grants count as not found.
 */
const grantsBy = (cloud: State, { id }: Account) =>
  grantsIn(cloud)
    .map(({ grant }) => grant)
    .filter(({ accountId }) => accountId === id)
    .sort((a, b) => b.id - a.id);

export const debugGrantHandlers = handlers<DebugGrantApi>({
  '/debug/create': {
    needs: ['authDays'],
    answer({ body: { authDays }, cloud, house, account }) {
      if (![1, 2, 3].includes(authDays)) throw new Refusal('授权时长有误');
      const authCode = newServiceNumber();
      // Records the host along with the grant, so that their standing can be checked again when
      // the number is used.
      grantsOf(house).unshift({
        id: nextId(account, 'grant'),
        accountId: account.id,
        host: hostOf(house, account),
        status: 1,
        authCode,
        authDays,
        createTime: timeText(cloud.now(), 5),
      });
      return authCode;
    },
  },
  '/debug/list': {
    answer: ({ cloud, account }) =>
      grantsBy(cloud, account).map(({ accountId, host, visitor, ...grant }) => grant),
  },
  '/debug/cancel': {
    needs: ['id'],
    answer({ body, cloud, account }) {
      const grant = find(grantsBy(cloud, account), body.id);
      if (!grant) throw new Refusal('申请不存在');
      if (grant.status !== 1) throw new Refusal('该申请已不能取消');
      grant.status = 4;
    },
  },
  '/debug/handle': {
    needs: ['authCode'],
    answer({ body: { authCode }, cloud, account, token }) {
      staffOnly(account);
      // A wrong number, a used or cancelled grant and a host who has lost that role all give
      // undefined, so each counts as a wrong guess of this staff account.
      const found = grantsIn(cloud).find(
        ({ house, grant: { status, host, ...grant } }) =>
          status === 1 && grant.authCode === authCode && host && isHost(house, host),
      );
      const { house, grant } = foundByNumber(account, found, cloud.now(), '服务号无效，请确认后重试');
      Object.assign(grant, { status: 2, visitor: account.id, debugStartTime: timeText(cloud.now(), 5) });
      enterHouse(cloud, account, house, token);
      // The time runs from the entry, not from the creation: two days are 172,800,000 ms after the
      // number was accepted.
      cloud.after(grant.authDays * day, () => {
        grant.status = 3;
        showOut(cloud, house);
      });
    },
  },
});
