/*
 * Checks the texts made from times, weekdays and durations. The clock stands still at 9:00 on 2
 * January 2027 in each test, because the labels compare a time with now. `at` reads a text without
 * an offset as local time, and `formatTime` writes local time by default, so those cases hold in
 * any time zone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import formatTime, {
  ChangeHourMinutestr,
  ChangeNumToWeek,
  GetDateLabel,
  GetTimeLabel,
  houseDay,
} from './timeLabels';

const at = (text: string) => new Date(text).getTime();

// Only the first run of a letter is filled, so the second `MM` stays.
test.each([
  ['2024-03-05T14:07:09', 'yyyy-MM-dd hh:mm', '2024-03-05 14:07'],
  ['2024-03-05T14:07:09', null, '2024-03-05 14:07'],
  ['2024-03-05T14:07:09', 'yy M/d q h:m:ss', '24 3/5 1 14:7:09'],
  ['2024-03-05T14:07:09', 'MM MM', '03 MM'],
])('%s as %s', (time, pattern, text) => {
  expect(formatTime(at(time), pattern)).toBe(text);
  expect(formatTime(String(at(time)), pattern)).toBe(text);
});

beforeEach(() => void vi.useFakeTimers({ now: at('2027-01-02T09:00:00') }));
afterEach(() => void vi.useRealTimers());

// 3 January lies ahead of the clock: its distance is minus one day, so it gets month and day.
test.each([
  ['2027-01-02T08:05:00', '今天', '08:05'],
  ['2027-01-01T23:59:00', '昨天 ', '昨天 23:59'],
  ['2027-01-03T00:10:00', '01-03', '01-03'],
  // Yesterday lies in another year on the first of January only.
  ['2026-12-31T23:00:00', '2026-12-31', '2026-12-31'],
])('%s is labelled', (time, date, short) => {
  expect(GetDateLabel(at(time))).toBe(date);
  expect(GetTimeLabel(at(time))).toBe(short);
});

test('a day of the house begins by its own clock, wherever the phone is', () => {
  const midnight = at('2027-06-01T00:00:00+08:00');
  vi.stubEnv('TZ', 'America/New_York');
  // The house's midnight is 16:00 UTC on 31 May, which is noon in New York.
  expect([midnight - 1, midnight].map((time) => houseDay(time))).toEqual(['2027-05-31', '2027-06-01']);
  expect(formatTime(midnight)).toBe('2027-05-31 12:00');
  vi.unstubAllEnvs();
});

test('repeat days and durations', () => {
  expect(['2,4,6', '7,1', '8', '', '0', 0, null].map(ChangeNumToWeek)).toEqual([
    '周一,三,五',
    '周日,六',
    '周',
    '周',
    '执行一次',
    '执行一次',
    undefined,
  ]);
  // The number 0 is a duration, while the text "0" counts as none.
  expect([90, '45', 120, 0, '0', '', null].map(ChangeHourMinutestr)).toEqual([
    '1小时30分钟',
    '45分钟',
    '2小时0分钟',
    '0分钟',
    '',
    '',
    '',
  ]);
});
