/*
 * Checks which entries the wheels stand on at the start and after a turn. In a tree the chosen
 * entry supplies the next wheel's entries, while wheels side by side have fixed ones. Positions
 * are indexes, so the tests often read the values back through `wheelChoice`.
 */
import { expect, test } from 'vitest';
import { numberEntries } from './choose';
import { startPositions, turnWheel, wheelChoice, wheelEntries } from './wheels';

const columns = {
  tree: [
    { text: '1月', value: 1, next: numberEntries(1, 31, '日') },
    { text: '2月', value: 2, next: numberEntries(1, 28, '日') },
    { text: '-', value: '-', next: [] },
  ],
};

test('a turned wheel changes those that depend on it, and never leaves a choice that does not exist', () => {
  const start = startPositions({ columns, selected: ['1', 31] });
  expect(wheelChoice(columns, start).values).toEqual([1, 31]);

  // February has no 31, so the search goes back through 30 and 29 to 28.
  const february = turnWheel(columns, start, 0, 1);
  expect(wheelChoice(columns, february).values).toEqual([2, 28]);

  // "-" has no next entries, which leaves one wheel. Turning back finds no earlier day to keep, so
  // the day starts at 1.
  const none = turnWheel(columns, february, 0, 2);
  expect(wheelEntries(columns, none)).toHaveLength(1);
  expect(wheelChoice(columns, turnWheel(columns, none, 0, 0)).values).toEqual([1, 1]);
});

test('a wheel without any matching entry starts at its first one, and equal numbers stay chosen', () => {
  const region = (name: string, ...areas: string[]) => ({
    text: name,
    value: name,
    next: areas.map((text) => ({ text, value: `${name}${text}` })),
  });
  const regions = {
    tree: [region('深圳', '罗湖', '南山', '市辖区'), region('湘潭', '雨湖', '岳塘', '市辖区')],
  };
  expect(turnWheel(regions, [0, 1], 0, 1)).toEqual([1, 0]);
  // "市辖区" is in both cities, but its value contains the city's name, so it doesn't match.
  expect(turnWheel(regions, [0, 2], 0, 1)).toEqual([1, 0]);

  // Minutes start at 1 in hour 0 and at 0 in hour 1, so 30 moves from position 29 to 30.
  const hours = [0, 1].map((value) => ({ text: '', value, next: numberEntries(value ? 0 : 1, 59) }));
  const half = startPositions({ columns: { tree: hours }, selected: [0, 30] });
  const longer = turnWheel({ tree: hours }, half, 0, 1);
  expect(wheelChoice({ tree: hours }, longer).values).toEqual([1, 30]);
});

test('side-by-side wheels start at the first entry when the given one is unknown', () => {
  const sides = [numberEntries(0, 2), [{ text: '秒', value: 's' }], []];
  // The unknown "h" is found at -1, which is raised to 0. The empty wheel also gets 0, and its
  // value is undefined.
  expect(startPositions({ columns: sides, selected: [2, 'h'] })).toEqual([2, 0, 0]);
  expect(wheelChoice(sides, [2, 0, 0]).values).toEqual([2, 's', undefined]);
});
