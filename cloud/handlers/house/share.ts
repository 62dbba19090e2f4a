/*
 * Lists, creates, switches, changes and removes shares of things in a house. Each share has a
 * period in milliseconds whose end is the last one that counts, so ends are computed as the start
 * of a later day minus 1. Changing a share first passes the house through hosted and then finds
 * the share with shareOf, which refuses unknown ids.
 */
import type { ShareApi } from '../../../src/contract/house/share';
import { handlers, Refusal } from '../handler';
import { find, type House } from '../../world/house';
import { dayFrom } from '../../world/time/periods';
import { addShare, removeShare, sharedThing, sharesOf } from '../../world/shares';
import { hosted, hostOf } from '../../accounts/membership';

function shareOf(house: House, id: unknown) {
  const share = find(sharesOf(house), id);
  if (!share) throw new Refusal('分享不存在');
  return share;
}

/** The start of a day as "yyyy-MM-dd", or of the one after it. */
export function dayOf(text: string, later = 0) {
  // Months count from 0 in Date, hence the minus 1. A text with missing or worded parts, such as
  // "2024-05", gives NaN, which is refused below.
  const [year, month, day] = text.split('-').map(Number);
  const time = dayFrom(new Date(year, month - 1, day).getTime(), later);
  if (Number.isNaN(time)) throw new Refusal('请选择日期');
  return time;
}

export const shareHandlers = handlers<ShareApi>({
  '/device/share/list': {
    needs: ['deviceId', 'type'],
    // filter makes a new array, so the reverse at the end turns round the answer and not the
    // stored shares.
    answer: ({ body, house }) =>
      sharesOf(house)
        .filter(({ type, thing }) => type === Number(body.type) && thing === Number(body.deviceId))
        .map(({ id, name, created, start, end, isOn }) => ({
          id,
          name,
          createTime: created,
          startDate: start,
          endDate: end,
          status: isOn ? 1 : 0,
          serverTime: house.cloud.now(),
        }))
        .reverse(),
  },
  '/device/share/add': {
    needs: ['deviceId', 'uuid', 'type'],
    answer({ body: { deviceId, uuid, type }, house, account }) {
      const by = hostOf(house, account);
      const thing = Number(deviceId);
      if (!String(uuid).trim()) throw new Refusal('分享缺少密钥');
      if (!sharedThing(house, { type, thing })) throw new Refusal('分享的内容不存在');
      const created = house.cloud.now();
      // The period covers seven whole days, today included: made on 10 May at 14:00, it starts on
      // 10 May at 0:00 and ends 1 ms before 17 May.
      const period = { created, start: dayFrom(created), end: dayFrom(created, 7) - 1 };
      addShare(house, { uuid, by, type, thing, isOn: true, ...period });
      return true;
    },
  },
  '/device/share/status': {
    needs: ['id', 'status'],
    // A status other than 1 switches the share off; its period stays as it is.
    answer({ body, house, account }) {
      shareOf(hosted(house, account), body.id).isOn = Number(body.status) === 1;
    },
  },
  '/device/share/delete': {
    needs: ['id'],
    answer({ body, house, account }) {
      removeShare(house, shareOf(hosted(house, account), body.id));
    },
  },
  '/device/share/update': {
    needs: ['id', 'name', 'startDate', 'endDate'],
    // Both dates are worked out before Object.assign writes, so a refused date leaves the name
    // unchanged too. An endDate of "2024-05-31" ends 1 ms before 1 June.
    answer({ body: { id, name, startDate, endDate }, house, account }) {
      const share = shareOf(hosted(house, account), id);
      // The last day counts whole.
      Object.assign(share, { name, start: dayOf(startDate), end: dayOf(endDate, 1) - 1 });
    },
  },
});
