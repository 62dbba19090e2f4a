/*
 * Tests automations from the outside, through the same endpoints that the app calls. A case saves
 * a rule, then moves the clock, changes the weather, switches a lamp or runs a scene, and counts
 * the log entries of the automation. Two more tests check that a saved rule comes back whole and
 * takes effect, and that broken rules are refused. Each test starts with a reset cloud, a new
 * sign-in and the same fixed morning.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { SmartCondition, SmartExecute, SmartRule } from '../../../src/contract/smart/smart';
import { testCloud } from '../../testCloud';

const home = testCloud();
let owner: Awaited<ReturnType<typeof home.signIn>>;

// Months count from 0, so the clock stands at 9:00 on 12 February 2026, local time. It is set
// before the reset and the sign-in, so both happen on that day. Only `Date` is faked: real timers
// keep running, so that awaited requests can finish.
beforeEach(async () => {
  // A Thursday; the long holiday begins on Sunday, and the Saturday before it is a working day.
  vi.useFakeTimers({ now: new Date(2026, 1, 12, 9), toFake: ['Date'] });
  home.cloud.reset();
  owner = await home.signIn();
});
afterEach(() => void vi.useRealTimers());

/**
 * Passes on the result alone. Tests that expect a refusal call `owner` directly to see the code.
 */
const ask = async (path: string, body?: object) => (await owner(path, body)).result;
const lampBy = async (deviceName: string) =>
  (await ask('/device/list_v3', { showRobot: 1, deviceName })).list[0] as {
    deviceId: number;
    status: number;
  };
const sceneBy = async (sceneName: string): Promise<number> =>
  (await ask('/scene/list_v3', { sceneName })).list[0].id;

const lamp = '书房蓝牙台灯';
const switchLamp = async (status: 0 | 1) =>
  void (await ask('/device/update', { id: (await lampBy(lamp)).deviceId, status }));

/**
 * Saves a new rule with usable defaults, which the fields of `rule` override. There is no default
 * condition, so the caller must give one.
 */
async function save(rule: Partial<SmartRule>) {
  const { deviceId } = await lampBy('餐厅吊灯');
  const { code } = await owner('/intelligent/save', {
    name: '新规则',
    conditionRelation: 1,
    childrenCondition: [],
    startDate: null,
    endDate: null,
    execute: [{ executeType: 4, deviceId, executeJson: '{"status":"1,0"}' }],
    sendJpush: 0,
    ...rule,
  });
  expect(code).toBe(0);
  // The id is read from the end of the list, which relies on new automations being added last.
  return (await ask('/intelligent/list')).at(-1).intelligentId as number;
}

/** How often an automation ran, according to its log. */
async function runs(businessId: number) {
  const entries = await ask('/logs/list', { type: 3, page: 1, businessId, isShowTimer: false });
  return entries.length as number;
}

/**
 * Noon every day unless `fields` says otherwise. The tests begin at 9:00, so the first noon is
 * still to come on the same day.
 */
const noon = (fields: Partial<SmartCondition>): SmartCondition => {
  return { conditionType: 3, status: 1, hour: 12, minute: 0, type: 2, cyclic: '', ...fields };
};
const rain: SmartCondition = { conditionType: 10, conditionId: 'sky=', conditionValue: '雨天' };
const hot: SmartCondition = { conditionType: 13, conditionId: 'temperature>', conditionValue: '30' };
/**
 * This period crosses midnight: it ends at 07:00 on the day after it began.
 */
const night: SmartCondition = {
  conditionType: 1,
  startTime: '21:00',
  endTime: '07:00',
  type: 5,
  cyclic: '5',
};
/**
 * This condition and the next lack the id of their lamp or scene, which is known only after
 * signing in. The test fills it in by comparing objects, so a case must use these very constants,
 * not copies.
 */
const isLit: SmartCondition = { conditionType: 4, conditionId: 'status=1', conditionValue: '-' };
const film: SmartCondition = { conditionType: 5 };

/**
 * Returns a function, as the helpers below do, so that building the table of cases does nothing
 * yet. The test calls the steps later, in order.
 */
const days = (count: number) => () => home.cloud.pass({ ms: count * 86_400_000 });
const until = (time: string) => () => home.cloud.pass({ until: time });
const sky = (sky: '雨天' | '晴天') => () => home.cloud.weather({ sky });
const degrees = (temperature: number) => () => home.cloud.weather({ temperature });
const light = (status: 0 | 1) => () => switchLamp(status);
const runFilm = async () =>
  void (await ask('/scene/updateStatus', { id: await sceneBy('影院开幕'), status: 1 }));

// The last number of a case is how often the rule should run. Five days from Thursday 9:00 pass
// the noons of Thursday to Monday, of which Thursday, Friday and the working Saturday count: 3.
// Both dates of the third case count, giving 2. For heat, 31 triggers, 33 changes nothing, 20 ends
// it and 32 triggers again: 2.
test.each<[what: string, rule: Partial<SmartRule>, steps: (() => unknown)[], times: number]>([
  ['once', { condition: [noon({ type: 1 })] }, [days(3)], 1],
  ['on working days', { condition: [noon({ type: 3 })] }, [days(5)], 3],
  [
    'between its dates',
    { condition: [noon({})], startDate: '2026-02-13', endDate: '2026-02-14' },
    [days(5)],
    2,
  ],
  [
    'some time before sunset',
    { condition: [{ conditionType: 11, conditionId: 'sunset-', conditionValue: '30' }] },
    [until('17:14'), until('17:16')],
    1,
  ],
  [
    'each time that it gets hot',
    { condition: [hot] },
    [degrees(31), degrees(33), degrees(20), degrees(32)],
    2,
  ],
  [
    'when it rains on Thursday night, which ends on Friday',
    { condition: [rain, night] },
    // The beginning of the period alone triggers nothing.
    [
      until('20:00'),
      sky('雨天'),
      until('22:00'),
      sky('晴天'),
      until('06:30'),
      sky('雨天'),
      sky('晴天'),
      until('23:00'),
      sky('雨天'),
    ],
    1,
  ],
  [
    'when any of two things happens',
    { conditionRelation: 2, childrenCondition: null, condition: [isLit, film] },
    [light(1), runFilm, light(1)],
    2,
  ],
  ['when all of them do', { condition: [isLit, film] }, [runFilm, days(1), light(1), runFilm], 1],
  [
    'only if a further condition holds',
    { condition: [film], childrenCondition: [hot, rain] },
    [runFilm, sky('雨天'), runFilm],
    1,
  ],
])('an automation runs %s', async (_, rule, steps, times) => {
  // The lamp must be off first, because only a change to lit triggers. Hence the second `light(1)`
  // in the "any" case adds no run. In the "all" case, the film of the day before no longer counts
  // when the lamp goes on; running it again while the lamp is lit does.
  await switchLamp(0);
  const { deviceId } = await lampBy(lamp);
  const businessId = await sceneBy('影院开幕');
  const condition = rule.condition!.map((each) => ({
    ...each,
    ...(each === isLit && { deviceId }),
    ...(each === film && { businessId }),
  }));
  const id = await save({ ...rule, condition });
  // Each step builds on the state that the one before left, so they can't run in parallel.
  for (const step of steps) await step();
  expect(await runs(id)).toBe(times);
});

test('a saved automation comes back with all fields, and the house follows it', async () => {
  const [{ deviceId }, sceneId] = [await lampBy(lamp), await sceneBy('下厨')];
  await switchLamp(0);
  // Exists only to be switched off by the third action below.
  const other = await save({ name: '另一个', condition: [noon({})] });
  // The spread lets a field that the type doesn't know past TypeScript's check. It shows that such
  // fields survive saving.
  const execute: SmartExecute[] = [
    { executeType: 4, deviceId, executeJson: '{"light":"35,60"}', ...{ ownField: 'kept' } },
    { executeType: 3, sceneId, executeJson: '1', delay: 120 },
    { executeType: 2, executeIntelligentId: other, executeJson: '0', delay: 0 },
    { executeType: 1, notify: '该睡觉了', executeJson: '10' },
  ];
  const id = await save({ name: '晚间', condition: [noon({ hour: 21, ...{ ownField: 'kept' } })], execute });

  const detail = await ask('/intelligent/detail', { intelligentId: id, isRecommand: 0 });
  expect(detail.condition).toEqual([expect.objectContaining({ hour: 21, ownField: 'kept' })]);
  expect(detail.execute).toMatchObject(execute);
  // In "35,60" the first number is the brightness and the second the delay in seconds, shown as
  // one minute.
  expect(detail.execute[0]).toMatchObject({ name: lamp, conditionValue: '延迟1分钟', conditionTitle: '35%' });
  // Sends the detail back as an edit, since it contains `intelligentId`. What follows therefore
  // also proves that the cloud accepts its own format.
  await owner('/intelligent/save', { ...detail, childrenCondition: [] });

  home.cloud.pass({ until: '21:00' });
  const rowOf = async () => (await ask('/intelligent/list')).find((row: any) => row.intelligentId === other);
  expect(await rowOf()).toMatchObject({ activited: 0 });
  const { list } = await ask('/message/listLevel_v3', { page: 1, type: 6 });
  expect(list[0].data[0]).toMatchObject({ title: '晚间', content: '该睡觉了' });
  // At 21:00 the other automation is off and the message is there, but the lamp still waits for
  // its 60 seconds.
  expect(await lampBy(lamp)).toMatchObject({ status: 0 });
  home.cloud.pass({ ms: 60_000 });
  expect(await lampBy(lamp)).toMatchObject({ status: 1, value: 35 });
});

test('a rule that could stop the house, or never run, is not saved', async () => {
  const [{ deviceId }, sceneId] = [await lampBy(lamp), await sceneBy('下厨')];
  const rule = { name: '循环', conditionRelation: 1, sendJpush: 0 };
  const condition = [{ conditionType: 5, businessId: sceneId }];
  const execute = [{ executeType: 4, deviceId, executeJson: '{"status":"1,0"}' }];
  const inThePast = [{ executeType: 3, sceneId, delay: -5 }];
  const afterNothing = [{ conditionType: 5, businessId: 999 }];
  // Each entry spoils the shared rule in one respect: a negative delay, further conditions that
  // aren't a list, or a scene that doesn't exist. It is spread last, to override the usable value.
  for (const broken of [
    { execute: inThePast },
    { execute, childrenCondition: 'x' },
    { execute, condition: afterNothing },
  ]) {
    expect((await owner('/intelligent/save', { ...rule, condition, ...broken })).code).not.toBe(0);
  }
});
