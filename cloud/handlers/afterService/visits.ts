/*
 * Handles requests for an engineer's visit that aren't tied to a work order. A request is stored
 * with the account at status 10, and a timer later moves it to 30, which the list then shows.
 */
import type { VisitApi } from '../../../src/contract/afterService/visits';
import type { State } from '../../accounts/state';
import { visitsOf } from '../../accounts/visits';
import { find } from '../../world/house';
import { handlers, Refusal } from '../handler';
import { needTexts } from './afterService';

const engineersOf = ({ accounts }: State) => accounts.filter(({ afterSales }) => afterSales);

export const visitHandlers = handlers<VisitApi>({
  '/house/getAddress': {
    answer: ({ house: { city, address }, cloud }) => ({
      city,
      address,
      debugUsers: engineersOf(cloud).map(({ id, username: realName, phone: mobilePhone }) => {
        return { id, realName, mobilePhone };
      }),
    }),
  },
  '/debug/request': {
    needs: ['phone', 'address', 'timeString', 'memo'],
    answer({ body: { phone, address, timeString, memo, debugUserId }, cloud, account }) {
      needTexts(phone, address, timeString, memo);
      // Null means that no engineer was chosen and skips the check; other ids must belong to an
      // after-sales account.
      if (debugUserId !== null && !find(engineersOf(cloud), debugUserId)) throw new Refusal('调试员不存在');
      // The timer below changes this same object, so it must be the one that is put into the list.
      const visit = { status: 10, serviceDateString: timeString, serviceAddress: address, memo };
      visitsOf(account).unshift(visit);
      // It takes the office an hour to find an engineer.
      cloud.after(3_600_000, () => (visit.status = 30));
    },
  },
  '/debug/requestList': { answer: ({ account }) => visitsOf(account) },
});
