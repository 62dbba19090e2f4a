/*
 * Tests the log through the same requests that the app sends: timers still to come, runs of
 * automations, and what was done by hand or by a scene. The tests act on a simulated home whose
 * clock they can move forward, then read the log back. They share that home, so what one test does
 * stays in the log for the next.
 */
import { expect, test } from 'vitest';
import type { LogEntry } from '../../../src/contract/message/logs';
import type { SceneRecord } from '../../../src/contract/smart/scene';
import { testCloud } from '../../testCloud';

const home = testCloud();
const day = 86_400_000;

test('a log begins with the timers of the next day; one that is stopped there runs no more', async () => {
  const owner = await home.signIn();
  const lamp = { businessType: 1, businessId: (await owner.device('客厅主灯')).deviceId };
  // One hour ahead falls within the next day whatever the time of the test run.
  const soon = new Date(Date.now() + 3_600_000);
  const time = { hour: soon.getHours(), minute: soon.getMinutes() };
  const timer = { ...time, type: 2, cyclic: '', operation: null, deviceStatus: '{"status":1}' };
  await owner('/timer/create', { ...lamp, ...timer });

  const log = async (page: number, isShowTimer = true): Promise<LogEntry[]> =>
    (await owner('/logs/list', { type: 1, page, isShowTimer })).result;
  const ahead = { perform: 1, name: '客厅主灯', memo: '定时打开', timerId: expect.any(Number) };
  const [first, second] = await log(1);
  expect(first).toMatchObject(ahead);
  expect(second).not.toHaveProperty('perform');
  // Timers ahead appear only on the first page and only when asked for.
  for (const others of [await log(2), await log(1, false)]) expect(others[0]).not.toHaveProperty('perform');

  // After a day the timer has run once and its next run lies ahead, so the log holds two rows with
  // its id.
  home.cloud.pass({ ms: day });
  const runs = async () => (await log(1)).filter(({ timerId }) => timerId === first!.timerId);
  expect(await runs()).toMatchObject([ahead, { memo: '打开', sourceName: '定时' }]);
  await owner('/intelligent/updateTimerStatus', { timerId: first!.timerId, status: 2 });
  // Three more days add no run, and the row ahead is gone; the run from before it was stopped
  // remains.
  home.cloud.pass({ ms: 3 * day });
  expect(await runs()).toMatchObject([{ memo: '打开', sourceName: '定时' }]);
});

/** All pages of what a device did. */
async function logOf(device: string, ask: Awaited<ReturnType<typeof home.signIn>>) {
  const { deviceId: businessId } = await ask.device(device);
  const log: LogEntry[] = [];
  // The rows are added in the loop's update step, after the check for an empty page. The loop ends
  // at the first empty page, so the request must answer pages past the end with no rows.
  for (let page = 1, rows; ; page++, log.push(...rows)) {
    const about = { type: 1, businessId, isShowTimer: false };
    rows = (await ask('/logs/list', { ...about, page })).result;
    if (!rows.length) return log;
  }
}

test('automations say what they did, and so do the devices that they switched', async () => {
  const owner = await home.signIn();
  const source = { sourceName: '智能', sourceBusinessName: '日落后亮灯' };
  const runs: LogEntry[] = (await owner('/logs/list', { type: 3, page: 1, isShowTimer: false })).result;
  const run = runs.find(({ name }) => name === '日落后亮灯')!;
  expect(run).toMatchObject({ ...source, memo: expect.stringContaining('客厅主灯调到 60%，') });
  // The same date and time in both logs tie the lamp's entry to this run of the automation.
  expect(await logOf('客厅主灯', owner)).toContainEqual(
    expect.objectContaining({ ...source, date: run.date, time: run.time, memo: '调到 60%' }),
  );
});

test('a log tells what a device did and who or what had it do so, newest first, page by page', async () => {
  const [owner, member] = [await home.signIn(), await home.signIn('13800138001')];
  const { deviceId } = await owner.device('客厅主灯');
  const scenes: SceneRecord[] = (await owner('/scene/list_v3')).result.list;
  await member('/device/update', { id: deviceId, value: 35 });
  // Comes after the member's change, so it must stand first in the log.
  await owner('/scene/updateStatus', { id: scenes.find(({ name }) => name === '晚安')!.id, status: 1 });

  const log = await logOf('客厅主灯', owner);
  expect(log.slice(0, 2)).toMatchObject([
    { memo: '关闭', sourceName: '场景', sourceBusinessName: '晚安', operator: '林岫' },
    { memo: '调到 35%', sourceName: '手机App', operator: '林小禾', operatorMobile: '138****8001' },
  ]);
  const dates = log.map(({ date }) => date);
  // Compares texts, which works because their order as text is their order in time. The copy
  // matters: sort changes its array, and `dates` would otherwise be compared with itself.
  expect(dates).toEqual([...dates].sort().reverse());
  // Makes sure that the order was checked on more than the two entries made above.
  expect(new Set(dates).size).toBeGreaterThan(5);
});
