import { expect, test } from 'vitest';
import { draggedValue } from './useDrag';

// The range is 0 to 450 in steps of 75, and each step takes 30 points.
test.each([
  [150, 14, 150],
  [150, 16, 225],
  [150, -16, 75],
  [100, 1, 75],
  [150, 900, 450],
  [150, -900, 0],
])('on a scale with marks, %i dragged by %i points is %i', (from, by, to) => {
  expect(draggedValue(from, by, { min: 0, max: 450, step: 75, snaps: true, travel: 180 })).toBe(to);
});
