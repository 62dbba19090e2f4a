/*
 * Runs the rhythm in a demo house on fake timers that start at seven in the morning, local time.
 * The handler is called directly, and the clock is moved by whole hours between checks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startClock } from '../../world/time/clock';
import { demoHouses } from '../../world/demo';
import type { House } from '../../world/house';
import { command } from '../../world/control';
import { rhythmHandlers } from './rhythm';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 0, 1, 7) }));
afterEach(() => void vi.useRealTimers());

test('a lamp that is on follows the light of the rhythm', () => {
  const clock = startClock((error) => expect.unreachable(String(error)));
  // The demo gets this list while it is still empty; the house is added afterwards, so both share
  // one array.
  const houses: House[] = [];
  const [house] = demoHouses({ push: vi.fn(), houses, ...clock });
  houses.push(house);
  const device = (name: string) => house.devices.find((each) => each.name === name)!;
  const lamp = device('客厅双色温筒灯');
  const point = (hour: number, cct: number, light: number) => ({
    hour,
    minute: 0,
    executeJson: JSON.stringify({ cct, light }),
  });
  const executeJsons = [point(8, 0, 20), point(12, 100, 100), point(20, 20, 20)];
  const set = (body: object) =>
    rhythmHandlers['/circadian/lighting/setting'].answer({ body, house, account: { id: 1 } } as never);
  const pass = (hours: number) => clock.pass(hours * 3_600_000);

  set({ deviceId: lamp.id, status: 1, executeJsons });
  // At 10:00, halfway from 8:00 to 12:00, cct is between 0 and 100 and light between 20 and 100.
  pass(3);
  expect(lamp.state, 'half way to noon').toMatchObject({ cct: 50, light: 60 });
  expect(device('客厅彩光灯组').state, 'a group with this lamp').toMatchObject({ light: 60 });
  // At 2:00, halfway from 20:00 to 8:00, cct falls from 20 to 0 while light stays at 20.
  pass(16);
  expect(lamp.state, 'half way through the night').toMatchObject({ cct: 10, light: 20 });
  command(house, lamp, { status: 0 });
  pass(10);
  expect(lamp.state).toMatchObject({ status: 0, light: 0 });

  set({ deviceId: lamp.id, status: 0, executeJsons: null });
  // With the rhythm ended, a light set by hand must stay.
  command(house, lamp, { status: 1, light: 33 });
  pass(1);
  expect(lamp.state).toMatchObject({ light: 33 });

  command(house, device('客厅主灯'), { status: 0 });
  set({ deviceId: device('客厅色温灯组').id, status: 1, executeJsons });
  // At 17:00, five of the eight hours from noon to 20:00 are over: 100 - 80 × 5/8 = 50.
  pass(4);
  expect(lamp.state, 'as its group').toMatchObject({ cct: 50, light: 50 });
  expect(device('客厅主灯').state, 'off in that group').toMatchObject({ status: 0 });
});
