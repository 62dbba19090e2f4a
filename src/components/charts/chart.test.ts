/*
 * Checks the options that are built for a chart as plain data, without drawing anything: when it
 * zooms, how the value axis is scaled behind bands, and how gradient colors are written.
 */
import { expect, test } from 'vitest';
import { ColorsLight } from '../../config/palettes';
import { tonesLight } from '../../config/look';
import { chartOption, gradientStops } from './chartOption';
import type { ChartSpec } from './chartSpec';

const theme = { colors: ColorsLight, tones: tonesLight, isDark: false };

// The limit itself still counts as few enough: 12 points stay whole, and 13 are zoomed to the
// default 60%.
test('a chart opens zoomed in only if it has enough points', () => {
  const zoomOf = (count: number) => {
    const points = Array.from({ length: count }, () => ({ label: '', value: 1, tip: '' }));
    const spec: ChartSpec = { kind: 'line', color: 'red', height: 220, zoomAbove: 12, points };
    return chartOption(spec, theme).dataZoom;
  };
  expect(zoomOf(12)).toBeUndefined();
  expect(zoomOf(13)).toMatchObject({ start: 0, end: 60, zoomLock: true });
});

// Each row holds the values, then the expected lowest tick, highest tick and step. The rows cover
// a gap, negative values, a steady value and a lone 0, where the spread alone would give no usable
// step.
test.each([
  [[24.5, 27.7], 24, 28, 1],
  [[2, 45], 0, 60, 20],
  [[0.029, undefined, 0.038], 0.025, 0.04, 0.005],
  [[-5, 3], -6, 4, 2],
  [[38, 38], 37, 39, 1],
  [[0], 0, 1, 1],
])('behind values like %j, bands have a scale from %d to %d', (values, min, max, interval) => {
  const points = values.map((value) => ({ label: '', value, tip: '' }));
  const bands = [{ from: 0, to: 18, color: 'red' }];
  const { yAxis } = chartOption({ kind: 'line', color: 'blue', height: 300, points, bands }, theme);
  expect(yAxis).toMatchObject({ min, max, interval });
});

test('a gradient says how transparent it is in the form that phones read', () => {
  expect(gradientStops(['#FFFFFF00', '#2650D7'])).toEqual([
    { offset: 0, color: 'rgba(255,255,255,0)' },
    { offset: 1, color: 'rgba(38,80,215,1)' },
  ]);
});
