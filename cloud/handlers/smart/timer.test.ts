/*
 * Follows timers from creation through switching and editing to deletion, as an owner and as a
 * member, in one simulated cloud. Each step relies on the timers that the earlier ones left.
 */
import { expect, test } from 'vitest';
import type { TimerRecord } from '../../../src/contract/smart/timer';
import { testCloud } from '../../testCloud';

const home = testCloud();

test('a timer is kept under its own id, for its device alone; members switch it, but make and delete none', async () => {
  const [owner, member] = [await home.signIn(), await home.signIn('13800138001')];
  const { list } = (await member('/device/list_v3', { showRobot: 1, deviceName: '灯' })).result;
  // Two devices get the same timer, so a list that ignored the owner would show two entries below
  // instead of one.
  const [lamp, other] = list.map(({ deviceId }: { deviceId: number }) => ({
    businessType: 1,
    businessId: deviceId,
  }));
  const timer = { hour: 8, minute: 5, type: 5, cyclic: '2,7', operation: null, deviceStatus: '{"status":1}' };
  await owner('/timer/create', { ...lamp, ...timer });
  await owner('/timer/create', { ...other, ...timer });
  // The businessId written last overrides the lamp's, which aims the timer at an id that is
  // expected to match no device.
  expect(await owner('/timer/create', { ...lamp, ...timer, businessId: 1 })).toMatchObject({ code: 1 });

  const timersOf = async (): Promise<TimerRecord[]> => (await owner('/timer/list', lamp)).result;
  const [{ uuid }] = (await timersOf()) as [TimerRecord];
  await member('/timer/status/switch', { uuid, status: 0 });
  // Sending the uuid edits the timer: the minute goes from 5 to 30, while the status 0 that the
  // member set must survive.
  await owner('/timer/create', { ...lamp, ...timer, uuid, minute: 30 });
  const id = expect.any(Number);
  expect(await timersOf()).toEqual([{ ...timer, id, uuid, minute: 30, status: 0 }]);

  expect(await member('/timer/create', { ...lamp, ...timer })).toMatchObject({ code: 1 });
  expect(await member('/timer/delete', { uuid })).toMatchObject({ code: 1 });
  await owner('/timer/delete', { uuid });
  expect(await timersOf()).toEqual([]);
});
