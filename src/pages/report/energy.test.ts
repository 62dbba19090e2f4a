/*
 * Checks how dates are put into words and how energy readings become chart points, including
 * incomplete ones.
 */
import { expect, test } from 'vitest';
import { dateText } from '../../utils/dates';
import { energyPoints } from './energyPoints';

// A dash stands for a part that is absent; the line break appears only when there is a day.
test.each([
  ['2027,3,14', '2027年\n3月14日'],
  ['2027,3,-', '2027年3月'],
  ['2027,-,-', '2027年'],
])('%s is read as %s', (date, text) => expect(dateText(date)).toBe(text));

test('a quantity that is not a number is drawn at 0, and a point without a time has no label', () => {
  const list = [2.5, '7', null, NaN].map((quantity) => ({ timeX: '1:00', quantity, dateTime: 'd' }));
  expect(energyPoints(list).map(({ value, tip }) => [value, tip])).toEqual([
    [2.5, 'd\n2.5 kWh'],
    ...Array(3).fill([0, 'd\n0 kWh']),
  ]);
  expect(energyPoints([{}])).toEqual([{ label: '', value: 0, tip: '0 kWh' }]);
});
