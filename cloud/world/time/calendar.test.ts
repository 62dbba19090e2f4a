/*
 * Checks the calendar with days whose kind is known: `kindOf` sorts each one through `isHoliday`
 * and `isWorkday`, and `isOn` is asked about single weekdays.
 */
import { expect, test } from 'vitest';
import { isHoliday, isOn, isWorkday } from './calendar';

const kindOf = (date: string) => {
  const time = new Date(`${date}T08:05`).getTime();
  return isHoliday(time) ? 'holiday' : isWorkday(time) ? 'work' : 'weekend';
};

test.each([
  ['2026-02-14', 'work', 'a Saturday worked for the Spring Festival'],
  ['2026-02-16', 'holiday', 'a Monday in the Spring Festival'],
  ['2026-02-24', 'work', 'the day after it'],
  ['2026-03-01', 'weekend', 'an ordinary Sunday'],
  ['2026-06-20', 'holiday', 'a Saturday after the Dragon Boat Festival'],
  ['2027-01-01', 'holiday', 'a single day'],
  ['2027-02-04', 'work', 'the day before a holiday'],
  ['2031-10-01', 'work', 'of a year that nobody knows yet'],
])('%s: %s, %s', (date, kind) => {
  expect(kindOf(date)).toBe(kind);
});

test('chosen weekdays begin with Sunday', () => {
  const days = ['2027-01-02', '2027-01-03', '2027-01-04'].map((date) => new Date(`${date}T00:00`).getTime());
  // `cyclic` counts from Sunday as 1, so '2,7' means Monday and Saturday. These days are a
  // Saturday, a Sunday and a Monday, numbered 7, 1 and 2.
  expect(days.map((time) => isOn({ type: 5, cyclic: '2,7' }, time))).toEqual([true, false, true]);
});
