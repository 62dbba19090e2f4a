/*
 * Checks that the wheels for year, month and day start and end with the range, and run in full in
 * between.
 */
import { expect, test } from 'vitest';
import { dateTree } from './choose';

const textsOf = (entries = dateTree({ from: new Date(), to: new Date() })) =>
  entries.map(({ text }) => text).join(' ');

test.each([
  // [to, isOpen, year, its months, month, its days]
  ['2027-01-01', true, '2027年', '- 1月', '1月', '- 1日'],
  ['2027-01-01', true, '2026年', /^- 3月 .* 12月$/, '3月', /^- 14日 15日 .* 31日$/],
  ['2028-02-29', true, '2028年', '- 1月 2月', '2月', /^- 1日 .* 29日$/],
  ['2028-03-05', false, '2027年', /^1月 .* 12月$/, '2月', /^1日 .* 28日$/],
  ['2028-03-05', false, '2028年', '1月 2月 3月', '3月', '1日 2日 3日 4日 5日'],
])('dates from 2026-03-14 to %s, open %s: %s', (to, isOpen, year, months, month, days) => {
  // Noon without a zone is local time. A bare date would be read as UTC and could fall on the day
  // before.
  const tree = dateTree({ from: new Date('2026-03-14T12:00'), to: new Date(`${to}T12:00`), isOpen });
  const ofYear = tree.find(({ text }) => text === year)?.next;
  expect(textsOf(ofYear)).toMatch(months);
  expect(textsOf(ofYear?.find(({ text }) => text === month)?.next)).toMatch(days);
  // Whoever leaves the month open can only leave the day open, too.
  if (isOpen) expect(textsOf(ofYear?.[0].next)).toBe('-');
});
