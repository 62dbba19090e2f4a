/*
 * Tests timers in a demo house under fake time, so that whole days pass at once. A test adds
 * timers with lampTimer, lets the shared clock run on and reads the effects from the journal
 * through lampLog, or asks timeAxis for the plan. Fake time is set before the clock is reset and
 * the houses are made, so each test starts at 09:00 on 12 February.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startClock } from '../time/clock';
import { timers } from '../demo/timers';
import { furnish } from '../demo/furnish';
import { addDevice } from '../inventory';
import type { House, PushMessage } from '../house';
import { demoHouses } from '../demo/index';
import { journalOf } from '../journal';
import { timeText } from '../time/periods';
import { addTimer, setTimer, timeAxis, timersFor, type Timer } from './timers';

const day = 86_400_000;
/**
 * Throws on what the clock reports, so that an error in a timer's run isn't swallowed here.
 */
const clock = startClock((error) => {
  throw error;
});
const cloud = { ...clock, houses: [] as House[], push: vi.fn<(to: unknown, message: PushMessage) => void>() };
let house: House;
const start = new Date(2026, 1, 12, 9).getTime();

beforeEach(() => {
  // A Thursday; the long holiday begins on Sunday, and the Saturday before it is a working day.
  vi.useFakeTimers({ now: start });
  clock.reset();
  cloud.houses = demoHouses(cloud);
  house = cloud.houses[0]!;
  house.since = new Date(2026, 1, 12).getTime();
  // One of the automations switches the same lamp.
  house.automations = [];
});
afterEach(() => void vi.useRealTimers());

/**
 * Devices come before scenes, so a name that both have means the device. An unknown name throws.
 */
const idOf = (name: string) => [...house.devices, ...house.scenes].find((each) => each.name === name)!.id;

/**
 * By default it runs once, at 08:05. That is already over at 09:00, so setTimer dates it to the
 * 13th. With status 0, taskOf drops the brightness.
 */
const lampTimer = (fields: Partial<Timer>) =>
  addTimer(house, {
    businessType: 1,
    businessId: idOf('客厅主灯'),
    type: 1,
    cyclic: '',
    hour: 8,
    minute: 5,
    status: 1,
    set: { status: '0', light: '60' },
    since: clock.now(),
    ...fields,
  });
/**
 * Cuts off the year: 2026-02-13 08:05 becomes 02-13 08:05. Entries from before the start don't
 * count.
 */
const lampLog = () =>
  journalOf(house)
    .filter(({ at, ids }) => at >= start && ids.includes(idOf('客厅主灯')))
    .map(({ at, memo, origin }) => `${timeText(at, 5).slice(5)} ${memo} ${origin.name}`);

test.each<[name: string, Partial<Timer>, days: string[]]>([
  ['once', { type: 1 }, ['13']],
  ['once, still today', { type: 1, hour: 9, minute: 1 }, ['12']],
  ['daily', { type: 2 }, ['13', '14', '15', '16', '17']],
  ['on working days', { type: 3 }, ['13', '14']],
  ['on holidays', { type: 4 }, ['15', '16', '17']],
  ['on chosen weekdays', { type: 5, cyclic: '1,7' }, ['14', '15']],
  ['while it is on', { type: 2, status: 0 }, []],
])('a timer runs %s', (_, fields, days) => {
  lampTimer(fields);
  // Ends at 09:00 on the 17th, so the run at 08:05 on that day still counts.
  clock.pass(5 * day);
  expect(lampLog().map((line) => line.slice(3, 5))).toEqual(days);
});

test('a lamp goes off at its time, whatever else is set for it, the apps hear it and the log tells who did it', () => {
  lampTimer({});
  // Forgets earlier pushes, so that the check below sees only those of the day that passes.
  cloud.push.mockClear();
  clock.pass(day);
  expect(lampLog()).toEqual(['02-13 08:05 关闭 定时']);
  expect(cloud.push).toHaveBeenCalledWith(
    house,
    expect.objectContaining({ deviceId: String(idOf('客厅主灯')), status: 0 }),
  );
  const [timer] = timersFor(house, 1, idOf('客厅主灯'));
  expect(timer, 'it shows that it ran').toMatchObject({ status: 0, date: '2026-02-13' });
  // It's now 09:00 on the 13th and 08:05 is over, so the next date is the 14th.
  setTimer(house, timer!, { status: 1 });
  expect(timer).toMatchObject({ date: '2026-02-14' });
});

test('a new device takes over no timer of a removed one', () => {
  const old = addDevice(house, ['light', '旧台灯', '书房']);
  lampTimer({ businessId: old.id });
  house.devices = house.devices.filter((device) => device !== old);
  // Timers are found by the device's id, so the old timer would show up here if this lamp got the
  // id of the removed one.
  const lamp = addDevice(house, ['light', '新台灯', '书房']);
  expect(timersFor(house, 1, lamp.id)).toEqual([]);
});

test('the axis shows three days and what comes after them, and switches the same timers', () => {
  furnish(house, { timers });
  lampTimer({ type: 1 });
  // Weekdays count from Sunday as 1, so 5 is Thursday, which is today. But 08:05 is before the
  // timer was made, so it belongs to `later`.
  lampTimer({ type: 5, cyclic: '5' });
  const axis = timeAxis(house);
  const lines = Object.entries(axis).map(([name, entries = []]) => [
    name,
    ...entries.map(({ time, floor, room, name }) => `${time} ${floor}${room} ${name}`),
  ]);
  const [waking, vent] = ['07:00 2F主卧 清晨唤醒与窗帘慢开 执行', '12:15 B1设备间 全屋新风 打开'];
  const evening = ['18:45 1F阳台 阳台壁灯 打开', '22:30 2F主卧 晚安 执行', '23:00 1F阳台 阳台壁灯 关闭'];
  expect(lines).toEqual([
    ['one', waking, ...evening],
    ['two', waking, '08:05 1F客厅 客厅主灯 关闭', vent, ...evening],
    ['three', waking, ...evening],
    ['later', '08:05 1F客厅 客厅主灯 关闭', '08:30 2F主卧 主卧遮光帘 打开'],
  ]);
  expect(axis.two![1]!.timerId).toBe(timersFor(house, 1, idOf('客厅主灯'))[0]!.id);
});
