import { expect, test } from 'vitest';
import { deviceWidth } from '../../native/screen/screen';
import { kept, zoomed } from './pictureViewer';

const size = { width: deviceWidth, height: deviceWidth / 2 };
const whole = { scale: 1, x: 0, y: 0 };

test('zooming keeps the point under the fingers in place, unless the picture ends there', () => {
  const middle = deviceWidth / 2;
  const near = zoomed(whole, 3, { x: middle + 40, y: 0 }, size);
  expect(near).toMatchObject({ scale: 3, x: -80 });
  // Even enlarged, the picture is lower than the screen, so it can't move up or down.
  expect(near.y).toBeCloseTo(0);
  expect(zoomed(near, 10, { x: middle + 40, y: 0 }, size).scale).toBe(5);
  expect(zoomed(near, 0.1, { x: 0, y: 0 }, size).x).toBeCloseTo(0);
  expect(kept({ ...near, x: -9999 }, size).x).toBe(-deviceWidth);
});
