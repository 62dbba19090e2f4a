/*
 * Checks which square of a picture `partInFrame` returns for a given zoom and shift, including
 * shifts far beyond the edge.
 */
import { expect, test, vi } from 'vitest';
import { partInFrame } from './cropPicture';

vi.mock('../../native/pictures/cutPicture', () => ({}));

const whole = { scale: 1, x: 0, y: 0 };

// In the wide picture, (1200 - 675) / 2 = 262.5 is rounded to 263. At scale 2 the side halves to
// 600.
test.each([
  ['the middle of a tall one', { width: 1200, height: 1600 }, whole, { x: 0, y: 200, side: 1200 }],
  ['the middle of a wide one', { width: 1200, height: 675 }, whole, { x: 263, y: 0, side: 675 }],
  ['a quarter', { width: 1200, height: 1200 }, { ...whole, scale: 2 }, { x: 300, y: 300, side: 600 }],
  ['its foot', { width: 1200, height: 1600 }, { ...whole, y: -9999 }, { x: 0, y: 400, side: 1200 }],
  ['its left edge', { width: 1200, height: 675 }, { ...whole, x: 9999 }, { x: 0, y: 0, side: 675 }],
])('of a picture comes %s, and never more than there is', (_, picture, place, part) => {
  expect(partInFrame(picture, place)).toEqual(part);
});
