/*
 * Checks the rounding and the default ends: 2700-6550 has steps of 38, so 100 % gives 2700 + 3800
 * = 6500.
 */
import { expect, test } from 'vitest';
import { kelvinOf } from './kelvin';

test.each([
  ['2700-6500', 0, 2700],
  ['2700-6500', 100, 6500],
  ['2700-6550', 100, 6500],
  ['', 100, 10000],
  ['-5000', 0, 1000],
  ['3000', 100, 10000],
])('a lamp of %s K shows %i %% as %i K', (scope, percent, kelvin) => {
  expect(kelvinOf(percent, scope)).toBe(kelvin);
});
