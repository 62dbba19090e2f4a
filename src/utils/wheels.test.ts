import { expect, test } from 'vitest';
import { startPositions, turnWheel, wheelChoice, wheelTexts } from './wheels';

const days = (count: number) => Array.from({ length: count }, (_, day) => ({ text: `${day + 1}日` }));
const columns = {
  tree: [
    { text: '1月', next: days(31) },
    { text: '2月', next: days(28) },
    { text: '-', next: [] },
  ],
};

test('a turned wheel changes those that depend on it, and never leaves a choice that does not exist', () => {
  const start = startPositions({ columns, selected: ['1月', '31日'] });
  expect(wheelChoice(columns, start).texts).toEqual(['1月', '31日']);

  const february = turnWheel(columns, start, 0, 1);
  expect(wheelChoice(columns, february)).toEqual({ texts: ['2月', '28日'], positions: [1, 27] });

  const none = turnWheel(columns, february, 0, 2);
  expect(wheelTexts(columns, none)).toHaveLength(1);
  expect(wheelChoice(columns, turnWheel(columns, none, 0, 0)).texts).toEqual(['1月', '1日']);
});

test('side-by-side wheels take numbers and start at the first entry when the given one is unknown', () => {
  const sides = [
    [0, 1, 2],
    ['分', '秒'],
  ];
  expect(startPositions({ columns: sides, selected: [2, '时'] })).toEqual([2, 0]);
  expect(wheelChoice(sides, [2, 0]).texts).toEqual(['2', '分']);
});
