/*
 * Puts the demo house through commands, scenes and passing time, and checks that its records,
 * pushed messages, news, charts and energy figures agree. Before each test the house is built anew
 * on a fresh clock with fake timers, and its messages are collected in `pushed`. The tests act
 * through functions such as `command`, `quickControl` and `runScene`, advance the timers where
 * something takes time, and then compare the outcome. Many expected numbers, such as a lamp's
 * brightness of 80, come from the demo data and have to change with it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startClock } from './time/clock';
import { command, quickControl, runScene } from './control';
import { airChart, readings } from './measures/air';
import { energyRanking, energyTotal, monthReport } from './measures/energy';
import { newsOf } from './journal';
import type { House, PushMessage } from './house';
import { demoHouses } from './demo/index';
import { install, newThings } from './demo/unpacked';
import { gatewaysOf } from './gateway/gateways';
import { kinds, type Attributes } from './kinds';
import { categoryCounts, filterDevices } from './lists';
import { deviceRecord } from './records';

let house: House;
let pushed: PushMessage[];

beforeEach(() => {
  // Months count from zero, so this is 12 July 2026. Importing the clock sets the time zone to
  // China, which makes 21:41 the same hour on every machine. The chart and report tests rely on
  // this moment.
  vi.useFakeTimers({ now: new Date(2026, 6, 12, 21, 41) });
  pushed = [];
  const cloud = {
    ...startClock(() => {}),
    push: (_: unknown, message: PushMessage) => void pushed.push(message),
    houses: [] as House[],
  };
  cloud.houses = demoHouses(cloud);
  house = cloud.houses[0]!;
});
afterEach(() => void vi.useRealTimers());

const named = (name: string) => house.devices.find((device) => device.name === name)!;
const recordOf = (name: string) => deviceRecord(house, named(name), '');

test('every kind of device stands in the house', () => {
  const present = new Set<string>(house.devices.map(({ type }) => type));
  expect(Object.keys(kinds).filter((type) => !present.has(type))).toEqual([]);
});

test('every gateway has a number of its own, also those still in their boxes', () => {
  for (const thing of newThings({ houses: [house] })) if ('is' in thing) install(house, thing);
  const numbers = gatewaysOf(house).flatMap(({ number }) => number ?? []);
  expect(new Set(numbers).size).toBe(numbers.length);
});

/**
 * A pushed value is the JSON text of an object, and its first entry is the one compared. Anything
 * but text gives undefined, so that the comparison below can fall back from `value` to
 * `statusText`.
 */
const firstOf = (json: unknown) =>
  typeof json === 'string' ? Object.values(JSON.parse(json))[0] : undefined;

// The last column is what must come out, not what was sent: 12 becomes 16 on one air conditioner,
// and '99' becomes 30 on another, whose status is 0.
test.each<[name: string, by: 'card' | 'panel', fields: Attributes, shown: object]>([
  ['客厅主灯', 'card', { value: 35 }, { status: 1, value: 35 }],
  ['客厅主灯', 'panel', { light: 0 }, { status: 0, value: 0 }],
  ['儿童房星空顶磁吸灯带', 'card', { status: 1 }, { status: 1, value: undefined }],
  ['影音室彩光灯', 'panel', { color_hex: '#00ff00', light: 50 }, { status: 1, value: 50 }],
  ['主卧空调', 'card', { value: 12 }, { value: 16 }],
  ['餐厅空调面板', 'panel', { set_temp: '99' }, { status: 0, value: 30 }],
  ['冷热水泵', 'panel', { temperature: 20 }, { value: 20 }],
  ['书房五孔插座', 'card', { status: 1 }, { status: 1 }],
  ['厨房冰箱回路', 'panel', { type: 0, value: 12 }, { status: 0 }],
  ['背景音乐', 'card', { status: 0 }, { status: 0 }],
  ['影音室功放与投影', 'panel', { runningStatus: 2 }, { status: 0 }],
  ['落地窗帘', 'card', { value: 25 }, { value: 25 }],
  ['楼梯间天窗', 'panel', { status: 2 }, { statusText: '已关闭' }],
  ['主卧门锁', 'panel', { status: 1 }, { statusText: '已开锁' }],
])('%s, from its %s %o: the list and the push agree', (name, by, fields, shown) => {
  const device = named(name);
  (by === 'card' ? quickControl : command)(house, device, fields as { status?: number; value?: number });
  const record = recordOf(name);
  expect(record).toMatchObject(shown);
  const push = pushed.findLast(({ deviceId }) => deviceId === String(device.id))!;
  expect(push).toMatchObject({ type: 'device_data', status: record.status });
  expect(firstOf(push.value) ?? firstOf(push.statusText)).toEqual(record.value ?? record.statusText);
});

test('a lamp comes back as bright as it was', () => {
  const lamp = named('客厅主灯');
  quickControl(house, lamp, { status: 0 });
  quickControl(house, lamp, { status: 1 });
  expect(lamp.state.light).toBe(80);
});

test('an offline device does nothing', () => {
  expect(command(house, named('阳台流星灯'), { mode: 1 })).toBe(false);
  expect(pushed).toEqual([]);
});

test('impossible commands are neither carried out nor logged, and values are logged as they were set', () => {
  const lamp = named('客厅主灯');
  const before = newsOf(house).length;
  // Several of these would slip past a loose check. Plain objects inherit `constructor`, so a
  // lookup that ignores ownership would find it. `Number` turns '', null and [50] into 0, 0 and
  // 50, so converting before checking would accept them.
  const wrong: [fields: object, reason: string][] = [
    [{ brightness: 1 }, 'brightness'],
    [{ constructor: 1 }, 'constructor'],
    ...['亮一点', '', null, [50], undefined].map((light): [object, string] => [{ light }, 'light']),
  ];
  for (const [fields, reason] of wrong) {
    expect(() => command(house, lamp, fields as Attributes), reason).toThrow(reason);
  }
  expect(lamp.state.light).toBe(80);
  expect(newsOf(house)).toHaveLength(before);
  command(house, lamp, { light: '500' });
  expect(newsOf(house).at(-1)!.memo).toBe('调到 100%');
  // Kinds such as panels accept any fields, but none of their text goes into the log.
  command(house, named('玄关按键面板'), { temperature: '有人来过' });
  expect(newsOf(house).at(-1)!.memo).toBe('更改设置');
});

test('a locked relay refuses every command until it is released', () => {
  const relay = named('厨房冰箱回路');
  // 11 locks the relay and 13 releases it. In between, both ways of control answer false and the
  // status stays 1.
  command(house, relay, { type: 0, value: 11 });
  expect(quickControl(house, relay, { status: 0 })).toBe(false);
  expect(command(house, relay, { type: 0, value: 0 })).toBe(false);
  expect(relay.state.status).toBe(1);
  command(house, relay, { type: 0, value: 13 });
  expect(quickControl(house, relay, { status: 0 })).toBe(true);
  expect(relay.state).toMatchObject({ status: 0, power: 0 });
});

test('a lift goes up until there is no storey left', () => {
  const lift = named('家用电梯');
  // Takes one step of the lift's simulation by hand, so that the test can look at the state on the
  // way, before the lift arrives.
  const goOn = () => Object.assign(lift.state, kinds.lifter.live!(lift.state, 6));
  command(house, lift, { number: 4 });
  goOn();
  expect(recordOf(lift.name).statusText).toBe('停在负一楼');
  command(house, lift, { number: 2 });
  goOn();
  expect(recordOf(lift.name).statusText).toBe('上行中');
  goOn();
  expect(recordOf(lift.name).statusText).toBe('停在二楼');
});

test('a curtain moves in steps until it arrives, is paused or told otherwise', () => {
  const curtain = named('落地窗帘');
  const positions = () => pushed.map(({ unwind }) => unwind);
  command(house, curtain, { number: 2 });
  // 850 ms are enough for two steps of 10, and 450 ms further down for one. The pause comes before
  // a third step, so the next second adds no position.
  vi.advanceTimersByTime(850);
  command(house, curtain, { number: 3 });
  vi.advanceTimersByTime(1000);
  expect(positions()).toEqual([70, 80]);

  command(house, curtain, { number: 2 });
  vi.advanceTimersByTime(450);
  command(house, curtain, { number: 1 });
  vi.advanceTimersByTime(10_000);
  expect(positions()).toEqual([70, 80, 90, 80, 70, 60, 50, 40, 30, 20, 10, 0]);
});

test('a camera turns until it is told to stop, or cannot go further', () => {
  const camera = named('书房会议屏');
  command(house, camera, { cameraMove: 3 });
  vi.advanceTimersByTime(1000);
  // After this stop, five more seconds must leave `pan` at 15. The zoom below gets no stop and has
  // to end at 12 by itself.
  command(house, camera, { cameraMove: 4 });
  vi.advanceTimersByTime(5000);
  expect(camera.state).toMatchObject({ status: 0, pan: 15, tilt: 0 });
  command(house, camera, { preSetPos: 2 });
  command(house, camera, { zoomMove: 0 });
  vi.advanceTimersByTime(10_000);
  expect(camera.state).toMatchObject({ pan: 40, zoom: 12 });
});

test('the two motors of a window group report under their own ids', () => {
  command(house, named('主卧双开窗'), { leftUnwind: 70 });
  // The first message is left out. Arrays must also match in length, so exactly two more are
  // expected, one from each motor.
  expect(pushed.slice(1)).toMatchObject([{ unwind: 70 }, { unwind: 30 }]);
});

test('a scene sets its devices after their delays, and enables or disables its automations', () => {
  const scene = house.scenes.find(({ name }) => name === '观影时光')!;
  runScene(house, scene);
  expect(recordOf('客厅主灯').value).toBe(30);
  expect(recordOf('背景音乐').status).toBe(1);
  expect(house.automations.find(({ name }) => name === '日落后亮灯')!.active).toBe(false);
  // Until now only the steps without a delay have run. The music, on at first, must be off again
  // after this minute.
  vi.advanceTimersByTime(60_000);
  expect(recordOf('背景音乐').status).toBe(0);
  expect(recordOf('厨房开窗器').value).toBe(100);
});

test('filters and their counts agree', () => {
  const counts = categoryCounts(house, { floor: 2 });
  for (const { nameEn, count } of counts.categoryList!) {
    expect(filterDevices(house, { floor: 2, codes: nameEn })).toHaveLength(count!);
  }
  expect(filterDevices(house, { floor: 2, codes: 'OFFLINE' })).toHaveLength(counts.offLineCount!);
  expect(filterDevices(house, { codes: 'HIDDEN' }).map(({ name }) => name)).toContain('书房虚拟遥控');
  // The name of the strip that must be absent contains '灯带' too, so the name filter alone would
  // let it through.
  expect(filterDevices(house, { codes: 'LIGHT,ONLINE', name: '灯带' }).map(({ name }) => name)).not.toContain(
    '负一层影音室天花板氛围灯带',
  );
});

test('a detector’s chart begins when it was added, and ends when it went offline, without readings of now', () => {
  const detector = named('影音室检测仪');
  // The time of this news entry marks the end of the detector's data, so the last point of the
  // month's chart must carry that day.
  const { at } = newsOf(house).find(({ ids }) => ids.includes(detector.id))!;
  expect(readings(detector)).toEqual({});
  const { list } = airChart(house, { type: 3, deviceId: detector.id }, '');
  expect(list!.at(-1)!.timeX).toBe(`${new Date(at).getDate()}日`);

  const fresh = install(
    house,
    newThings({ houses: [house] }).find(({ name }) => name === '新空气检测仪')!,
  );
  // Installed at 21:41, the detector has data for the running hour only, so the day's chart has
  // one point and not 22.
  expect(airChart(house, { type: 1, deviceId: fresh.id }, '').list).toMatchObject([{ timeX: '21:00' }]);
});

test('energy adds up over hours, days, months, floors, rooms and devices', () => {
  // Quantities may be text, so each is converted first. Rounding removes the residue of adding
  // fractions, such as 0.30000000000000004 for 0.1 + 0.2.
  const sum = (rows: { quantity?: unknown }[] = []) =>
    Number(rows.reduce((total, { quantity }) => total + Number(quantity), 0).toFixed(1));

  for (const period of [{ type: 1 }, { type: 2 }, { type: 3 }, { type: 4 }, { date: '2026,2,-' }] as const) {
    const total = energyTotal(house, period);
    expect(total.quantity).toBeGreaterThan(5);
    expect(sum(total.list)).toBe(total.quantity);
    for (const ranking of [1, 2, 3] as const) {
      expect(sum(energyRanking(house, period, ranking))).toBe(total.quantity);
    }
  }
  // In July the report is about June, and its days must add up to what `energyTotal` gives for
  // that month.
  const report = monthReport(house, '');
  expect(report).toMatchObject({ currentMonth: 6, monthQuantity: sum(report.dayList) });
  expect(energyTotal(house, { date: '2026,6,-' }).quantity).toBe(report.monthQuantity);
  expect(energyTotal(house, { date: '2020,-,-' })).toMatchObject({ quantity: 0, list: [], price: 0 });
});
