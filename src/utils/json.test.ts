/*
 * Checks that unreadable text or a value of another type gives the fallback, while an undefined
 * fallback accepts any type.
 */
import { expect, test } from 'vitest';
import { parseJson } from './json';

test.each([
  ['[1]', [], [1]],
  ['{"a":1}', [], []],
  ['[1]', {}, {}],
  ['7', {}, {}],
  ['null', {}, {}],
  ['{"a', {}, {}],
  ['7', undefined, 7],
])('the JSON text %s where %j would do', (text, fallback, value) => {
  expect(parseJson<unknown>(text, fallback)).toEqual(value);
});
