/*
 * Runs demo houses on a fake clock and checks what happens in them over time: incidents, the
 * battery, energy counts and humidity. Each test builds its house after setting the time, because
 * the clock and the day's plan start from that moment. Passing time on the clock then runs the
 * scheduled work, so hours go by without waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { command } from './control';
import { batteryChart } from './measures/battery';
import { energyRanking } from './measures/energy';
import { changeWeather } from './smart/rules';
import { startClock } from './time/clock';
import type { House } from './house';
import { incidentsOn, wordsFrom } from './measures/incidents';
import { demoHouses, type WorldOptions } from './demo/index';
import { messagesOf } from './messages';
import { addDevice } from './inventory';
import { dayFrom } from './time/periods';

// Months count from 0, so 6 is July. The fixed start at midnight keeps the day's incidents and the
// sun the same in each run.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 6, 12) }));
afterEach(() => void vi.useRealTimers());

function furnished(options?: WorldOptions) {
  // Errors from scheduled work are thrown again, so that they fail the test instead of passing
  // unnoticed.
  const clock = startClock((error) => {
    throw error;
  });
  // The houses need the cloud while they are built, so the list starts empty and is filled
  // afterwards.
  const cloud = { ...clock, push: () => {}, houses: [] as House[] };
  cloud.houses = demoHouses(cloud, options);
  return { clock, house: cloud.houses[0]! };
}

test('reports of devices trigger automations, and are logged', () => {
  const [{ at, device, changes }] = incidentsOn(furnished().house, dayFrom(Date.now()));
  // The first house just tells when the incident is due. The second must start before that moment,
  // since `live` plans only incidents that are still ahead.
  vi.setSystemTime(at - 10_000);
  const { clock, house } = furnished({ live: true });
  // The incident was read from the first house, so its device has to be found again by id in the
  // second.
  const same = house.devices.find(({ id }) => id === device.id)!;
  const latest = () => messagesOf(house).find((message) => message.device === same);
  expect(latest()).not.toMatchObject({ at });
  clock.pass(10_000);
  expect(same.state).toMatchObject(changes);
  expect(latest()).toMatchObject({ at, content: wordsFrom(same, same.state) });
});

test('the sun charges the battery, and the meter follows, unless the charger is off', () => {
  vi.setSystemTime(new Date(2026, 6, 12, 12));
  const { clock, house } = furnished({ live: true });
  changeWeather(house, { sky: '晴天' });
  const named = (name: string) => house.devices.find((device) => device.name === name)!;
  const [charger, meter] = [named('屋顶光伏'), named('储能电量计')];
  /** The ampere-hours that the battery gains in an hour. */
  const hour = () => {
    // The reading is text with a unit, such as "162.0Ah"; parseFloat stops at the unit.
    const before = parseFloat(String(meter.state.capacityAreamin));
    clock.pass(3_600_000);
    return parseFloat(String(meter.state.capacityAreamin)) - before;
  };
  expect(hour()).toBeGreaterThan(5);
  expect(meter.state.currentAdir).toBe('充电中');
  command(house, charger, { status: 0 });
  // Without sun the battery gives 3.1 A, so an hour costs 3.1 Ah. A precision of 0 digits allows a
  // difference below 0.5, which covers the rounding of the readings.
  expect(hour()).toBeCloseTo(-3.1, 0);
  expect([charger.state.wrealBatCurr, meter.state.currentAdir]).toEqual(['0.0A', '放电中']);
  command(house, charger, { status: 1 });
  // No time passes after the command, so the current must be back at once, not at the next tick.
  expect(parseFloat(String(charger.state.wrealBatCurr))).toBeGreaterThan(5);
  const measured = batteryChart(house).list;
  expect(measured).toHaveLength(24);
  // The hour from 14:00 was measured by the tick at its very start, while the charger was still
  // off. The chart drops the sign, so -3.1 A shows as 3.1.
  expect(measured.at(-1)).toMatchObject({ timeX: '14:00', electricity: 3.1 });
});

test('a new socket has used nothing yet, and then what it gives counts for the whole house', () => {
  const { clock, house } = furnished({ live: true });
  const socket = addDevice(house, ['iot-zigbee-socket-fivehole', '新插座', '书房']);
  expect(socket.state.Consumption).toBe(0);
  command(house, socket, { State: 1 });
  clock.pass(3 * 3_600_000);
  const used = energyRanking(house, { type: 1 }, 3).find(({ name }) => name === '新插座')!.quantity;
  expect(used).toBeGreaterThan(0);
  // The house counts in steps of 0.1 kWh and the socket in 0.01, so a socket at 0.37 appears as
  // 0.3 in the ranking.
  expect(Math.floor(10 * Number(socket.state.Consumption)) / 10).toBe(used);
});

test('a cellar dries to the humidity that was set, and is damp again without it', () => {
  const { clock, house } = furnished({ live: true });
  const dryer = house.devices.find(({ type }) => type === 'dehumidifier')!;
  const later = () => {
    clock.pass(3_600_000);
    return dryer.state.RoomHumidity;
  };
  command(house, dryer, { set_Hum: 45 });
  // The match is exact: the humidity has to reach its target within the hour and stop there.
  expect(later()).toBe(45);
  command(house, dryer, { status: 0 });
  expect(later()).toBe(66);
});
