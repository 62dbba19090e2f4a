/*
 * Answers the log of devices, scenes or automations, newest first. Entries of the journal are
 * filtered by kind, by the thing asked for and by what the account may see, then cut into pages
 * and turned into records. On request, the first page begins with timers that haven't run yet,
 * which have the same shape but are marked with perform.
 */
import type { LogEntry, LogsApi } from '../../../src/contract/message/logs';
import type { Account } from '../../accounts/accounts';
import { handlers } from '../handler';
import { wholeOf } from '../../world/part';
import { find, type House } from '../../world/house';
import { journalOf, type Entry } from '../../world/journal';
import { pageOf } from '../../world/lists';
import { timeText } from '../../world/time/periods';
import { runsAhead } from '../../world/smart/timers';

/**
 * Indexed by getDay, which counts from Sunday as 0, so Sunday must come first.
 */
const weekdays = ['日', '一', '二', '三', '四', '五', '六'];

const momentOf = (at: number) => ({
  date: timeText(at),
  week: `星期${weekdays[new Date(at).getDay()]}`,
  time: timeText(at, 5).slice(-5),
});

/**
 * An entry without a known account, such as one whose account is gone, simply has no operator. The
 * phone keeps its first three and last four digits: 13800138001 becomes 138****8001.
 */
function recordOf({ at, name, memo, origin }: Entry, accounts: Account[]): LogEntry {
  const person = accounts.find(({ id }) => id === origin.accountId);
  return {
    ...momentOf(at),
    timerId: origin.timerId,
    name,
    memo,
    sourceName: origin.name,
    sourceBusinessName: origin.business,
    operator: person?.username,
    operatorMobile: person?.phone.replace(/^(\d{3})\d{4}/, '$1****'),
  };
}

const aheadOf = (house: House, type: number): LogEntry[] =>
  runsAhead(house)
    .filter(({ timer }) => timer.businessType === type)
    .map(({ at, timer, task }) => ({
      ...momentOf(at),
      perform: 1,
      timerId: timer.id,
      name: task.name,
      memo: `定时${task.does}`,
    }));

export const logsHandlers = handlers<LogsApi>({
  '/logs/list': {
    needs: ['type', 'page', 'isShowTimer'],
    answer({ body: { type, page, businessId, isShowTimer }, house, cloud }) {
      const seen = { 1: house.devices, 2: house.scenes, 3: house.automations }[type];
      // filter gives a new array, so the reverse below leaves the journal in its own order.
      const entries = journalOf(house).filter(
        ({ type: kind, ids }) =>
          kind === Number(type) &&
          (!businessId || ids.includes(Number(businessId))) &&
          // The entries of removed devices and scenes stay, but only for those who may see the whole house.
          (wholeOf(house) === house || ids.some((id) => find<{ id: number }>(seen, id))),
      );
      const { list = [] } = pageOf(entries.reverse(), page, 15);
      // These rows come on top of the 15 of the page and don't count in the paging.
      const ahead = isShowTimer && Number(page) === 1 ? aheadOf(house, Number(type)) : [];
      return [...ahead, ...list.map((entry) => recordOf(entry, cloud.accounts))];
    },
  },
});
