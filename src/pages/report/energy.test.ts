import { expect, test } from 'vitest';
import { dateOf, dateText, dateTree } from '../../utils/dates';
import { energyPoints } from './energyPoints';

test.each([
  // [today, year, its months, month, its days]
  ['2027-01-01', '2027年', '- 1月', '1月', '- 1日'],
  ['2027-01-01', '2026年', '- 1月 2月 3月 4月 5月 6月 7月 8月 9月 10月 11月 12月', '2月', /28日$/],
  ['2028-02-29', '2028年', '- 1月 2月', '2月', /29日$/],
  ['2028-03-05', '2028年', '- 1月 2月 3月', '3月', '- 1日 2日 3日 4日 5日'],
])('on %s dates end today: %s', (today, year, months, month, days) => {
  const tree = dateTree(2, new Date(`${today}T12:00`));
  expect(tree.map(({ text }) => text)).toEqual(
    [Number(today.slice(0, 4)) - 1, today.slice(0, 4)].map((y) => `${y}年`),
  );
  const textsOf = (entries = tree) => entries.map(({ text }) => text).join(' ');
  const ofYear = tree.find(({ text }) => text === year)?.next;
  expect(textsOf(ofYear)).toBe(months);
  expect(textsOf(ofYear?.find(({ text }) => text === month)?.next)).toMatch(days);
  expect(ofYear?.[0].next).toEqual([{ text: '-' }]);
});

test.each([
  [['2027年', '3月', '14日'], '2027,3,14', '2027年\n3月14日'],
  [['2027年', '3月', '-'], '2027,3,-', '2027年3月'],
  [['2027年', '-', '-'], '2027,-,-', '2027年'],
])('%s is asked for as %s', (picked, date, text) => {
  expect(dateOf(picked)).toBe(date);
  expect(dateText(date)).toBe(text);
});

test('what is not a number is drawn at 0 and keeps its time', () => {
  const list = [2.5, '7', null, undefined, NaN].map((quantity, hour) => ({
    timeX: `${hour}:00`,
    quantity,
    dateTime: 'd',
  }));
  expect(energyPoints(list).map(({ value, tip }) => [value, tip])).toEqual([
    [2.5, 'd\n2.5 kWh'],
    ...Array(4).fill([0, 'd\n0 kWh']),
  ]);
});
