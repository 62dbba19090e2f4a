/*
 * Checks the bar heights worked out from the bare screen size, where the table of models decides,
 * and then that insets told by the phone win over it.
 */
import { expect, test } from 'vitest';
import { screenMetrics } from './screenMetrics';

const phone = (width: number, height: number, pixelRatio = 3, isIOS = true) =>
  screenMetrics({ isIOS, width, height, pixelRatio, fontScale: 1 });

// The pixel ratio belongs to the match: 375 by 812 has a 44 point bar at ratio 3, but falls back
// to 20 at ratio 2.
test.each([
  [phone(393, 852), 54, 34],
  [phone(390, 844), 44, 34],
  [phone(375, 812), 44, 34],
  [phone(375, 812, 2), 20, 0],
  [phone(414, 896, 2), 44, 34],
  [phone(375, 667, 2), 20, 0],
  [phone(393, 852, 3, false), 24, 0],
])('a phone that does not tell its edges', (metrics, top, bottom) => {
  expect([metrics.StatusBarHeight, metrics.BottomSafeMargin]).toEqual([top, bottom]);
});

test('what the phone says goes before the table of models', () => {
  const known = {
    isIOS: true,
    width: 402,
    height: 874,
    pixelRatio: 3,
    fontScale: 1,
    insets: { top: 62, bottom: 34 },
  };
  // No model in the table measures 402 by 874, so without `insets` this would give 20 and 0.
  expect(screenMetrics(known)).toMatchObject({ StatusBarHeight: 62, BottomSafeMargin: 34 });
  expect(screenMetrics(known).px2DP(375)).toBe(402);
  expect(screenMetrics(known).px2DP(undefined)).toBe(0);
});
