/*
 * Builds the demo house twice: first to learn when a device will report an incident, then live,
 * ten seconds before that moment. Letting those ten seconds pass must change the device's state
 * and make the incident its latest message.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startClock } from '../time/clock';
import type { House } from '../house';
import { incidentsOn, wordsFrom } from './incidents';
import { demoHouses, type WorldOptions } from '../demo/index';
import { messagesOf } from '../messages';
import { dayFrom } from '../time/periods';

// Incidents derive from the day's number and the device ids, so the date is fixed; a day without
// one would leave nothing to destructure.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 6, 12) }));
afterEach(() => void vi.useRealTimers());

function furnished(options?: WorldOptions) {
  const clock = startClock((error) => {
    throw error;
  });
  const cloud = { ...clock, push: () => {}, houses: [] as House[] };
  cloud.houses = demoHouses(cloud, options);
  return { clock, house: cloud.houses[0]! };
}

test('what devices notice by themselves happens in the house, and is told', () => {
  const [{ at, device, changes }] = incidentsOn(furnished().house, dayFrom(Date.now()));
  vi.setSystemTime(at - 10_000);
  const { clock, house } = furnished({ live: true });
  const same = house.devices.find(({ id }) => id === device.id)!;
  const latest = () => messagesOf(house).find((message) => message.device === same);
  expect(latest()).not.toMatchObject({ at });
  clock.pass(10_000);
  expect(same.state).toMatchObject(changes);
  expect(latest()).toMatchObject({ at, content: wordsFrom(same, same.state) });
});
