/*
 * Moves a simulated person about, or lets gas escape, then checks what the signed-in owner gets to
 * see. Delayed effects, such as a door closing or a lamp going off, come due as `pass` moves the
 * clock, so the order and lengths of the steps matter.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../testCloud';

const home = testCloud();

test('sensors notice somebody walking through the house, doors open and lamps go on', async () => {
  const owner = await home.signIn();
  home.cloud.pass({ until: '23:50' });
  home.cloud.walk({ to: '书房' });
  expect(await owner.state('客厅人体感应')).toMatchObject({ Occupancy: 0 });
  expect(await owner.state('书房存在感应')).toMatchObject({ human: 1 });

  home.cloud.walk({ to: '阳台' });
  expect(await owner.state('阳台门磁')).toMatchObject({ state: 1 });
  // The door closes after 5 s, the lamp after exactly the default delay of 90 s: a longer default
  // would fail here.
  home.cloud.pass({ ms: 90_000 });
  expect(await owner.state('阳台门磁')).toMatchObject({ state: 0 });
  expect(await owner.state('书房蓝牙台灯')).toMatchObject({ status: 0 });
  expect(await owner.state('书房存在感应')).toMatchObject({ human: 0, luxLevel: 0 });

  home.cloud.walk({ to: '书房' });
  expect(await owner.state('书房蓝牙台灯')).toMatchObject({ status: 1 });
  // At night a room has 4 lux and a lit lamp adds 90: 94 is over 20 but not over 100, hence level
  // 1.
  expect(await owner.state('书房存在感应')).toMatchObject({ human: 1, luxLevel: 1 });
});

test('a presence sensor keeps only known settings, and lights its room until a while after people left', async () => {
  const owner = await home.signIn();
  const { deviceId } = await owner.device('书房存在感应');
  const isLit = async () => (await owner.state('书房蓝牙台灯')).status;
  const settings = { lightOnOff: 1, delayTime: 60, sportDetection: { range: 150, sensitive: 9 } };
  const save = async (body: object) => (await owner('/induction/config/save', { deviceId, ...body })).code;
  expect(await save({ ...settings, delayTime: -1 })).toBe(1);
  expect(await save({ ...settings, human: 1, textValue: '有人', note: '给全家看' })).toBe(0);
  const { result } = await owner('/induction/device/detail', { deviceId });
  expect(result).toEqual({ ...settings, installHeight: 260, human: 0, textValue: '当前无人', luxLevel: 2 });

  // Leaving at 20 s sets a timer for 80 s, which the return at 40 s cancels. Leaving again at 60 s
  // sets one for 120 s, so the lamp is still lit at 110 s.
  for (const to of ['书房', '阳台', '书房', '阳台']) {
    home.cloud.walk({ to });
    home.cloud.pass({ ms: 20_000 });
  }
  home.cloud.pass({ ms: 30_000 });
  expect(await isLit()).toBe(1);
  home.cloud.pass({ ms: 10_000 });
  expect(await isLit()).toBe(0);
});

test('escaping gas triggers the house’s automation for it', async () => {
  const owner = await home.signIn();
  const { deviceId: id } = await owner.device('厨房开窗器');
  // Without this, the 0 expected below could be where the opener already stood.
  await owner('/device/controlCommon', { id, unwind: 100 });
  home.cloud.pass({ ms: 10_000 });
  home.cloud.letOut({ what: 'gas', room: '厨房' });
  home.cloud.pass({ ms: 10_000 });
  const { list } = (await owner('/device/list_v3', { showRobot: 1, deviceName: '厨房' })).result;
  expect(list).toContainEqual(expect.objectContaining({ deviceName: '厨房开窗器', value: 0 }));
  expect(list).toContainEqual(
    expect.objectContaining({ deviceName: '厨房燃气报警器', itemType: 'reportError' }),
  );
});
