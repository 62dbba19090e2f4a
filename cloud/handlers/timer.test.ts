/*
 * Takes one timer through its whole life by calling the handlers directly, without a server. The
 * house is a bare object with a clock and a `push` that does nothing, and the casts let it pass
 * for a real one.
 */
import { expect, test } from 'vitest';
import type { TimerRecord } from '../../src/network/contract/timer';
import { startClock } from '../clock';
import type { House } from '../world';
import { timerHandlers } from './timer';

test('a timer is kept under its own id, for its device alone', async () => {
  const clock = startClock(() => {});
  const house = { cloud: { ...clock, push() {} } } as unknown as House;
  const ask = (path: keyof typeof timerHandlers, body: object) =>
    timerHandlers[path].answer({ body, house } as never);
  const owner = { businessType: 1, businessId: 5 };
  const timer = { hour: 8, minute: 5, type: 5, cyclic: '2,7', operation: null, deviceStatus: '{"status":1}' };
  await ask('/timer/create', { ...owner, ...timer });
  // The same timer for device 6, whose id is sent as text, must not appear in the list of device
  // 5.
  await ask('/timer/create', { ...owner, businessId: '6', ...timer });

  const timersOf = async () => (await ask('/timer/list', owner)) as TimerRecord[];
  const [{ uuid }] = await timersOf();
  await ask('/timer/status/switch', { uuid, status: 0 });
  await ask('/timer/create', { ...owner, ...timer, uuid, minute: 30 });
  // Editing changed the minute from 5 to 30 but kept the id and the status 0 set before it.
  expect(await timersOf()).toEqual([{ ...timer, id: 1, uuid, minute: 30, status: 0 }]);
  await ask('/timer/delete', { uuid });
  expect(await timersOf()).toEqual([]);
  clock.reset();
});
