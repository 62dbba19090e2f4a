/*
 * Checks the clock on fake timers, both when `pass` skips time and when the timers themselves
 * advance. Each test gets a new clock, and `note` records what ran together with the clock's time
 * at that moment.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startClock } from './clock';

const day = 86_400_000;
const errors: unknown[] = [];
let clock: ReturnType<typeof startClock>;
let happened: string[];

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2027, 0, 1, 23, 30) });
  clock = startClock((error) => errors.push(error));
  happened = [];
});
afterEach(() => void vi.useRealTimers());

/** Notes an event with the time in China, where the clock starts at half past seven in the morning. */
const note = (what: string) => () => {
  const time = new Date(clock.now()).toLocaleString('sv', { timeZone: 'Asia/Shanghai' });
  happened.push(`${what} ${time.slice(5, 16)}`);
};

test('when time passes at once, everything runs in order, even what is scheduled meanwhile', () => {
  clock.everyDay(7, 30, note('tomorrow'));
  clock.everyDay(8, 5, () => {
    note('lamp')();
    clock.after(60_000, note('off'));
  });
  // Due 1 ms after the lamp, so the error falls between the lamp and its "off", which must still
  // run.
  clock.at(clock.now() + 35 * 60_000 + 1, () => {
    throw new Error('broken');
  });
  clock.after(60_000, note('cancelled'))();
  clock.pass(day);
  expect(happened).toEqual(['lamp 01-02 08:05', 'off 01-02 08:06', 'tomorrow 01-03 07:30']);
  expect(errors).toHaveLength(1);
});

test('without a test’s help, everything runs at its real time, however late', () => {
  // 60 days exceed the longest single timeout, so the clock has to wake daily and wait again
  // without running this early.
  clock.after(60 * day, note('guest leaves'));
  vi.advanceTimersByTime(59 * day);
  expect(happened).toEqual([]);
  vi.advanceTimersByTime(day);
  expect(happened).toEqual(['guest leaves 03-03 07:30']);
});

test('what was scheduled for a house ends with it', () => {
  let isThere = true;
  const theirs = clock.during(() => isThere);
  const cancel = theirs.every(day, note('theirs'));
  theirs.every(day, note('still theirs'));
  clock.pass(day);
  cancel();
  clock.pass(day);
  isThere = false;
  // The check fails before the repetition can schedule its next round, so no timer is left.
  clock.pass(day);
  expect(happened.map((text) => text.slice(0, -12))).toEqual(['theirs', 'still theirs', 'still theirs']);
  expect(vi.getTimerCount()).toBe(0);
});
