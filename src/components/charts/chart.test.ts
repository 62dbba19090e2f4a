import { expect, test } from 'vitest';
import { ColorsLight } from '../../config/palettes';
import { tonesLight } from '../../config/look';
import { chartOption } from './chartOption';
import type { ChartSpec } from './chartSpec';

test('a chart opens zoomed in only if it has enough points', () => {
  const zoomOf = (count: number) => {
    const points = Array.from({ length: count }, () => ({ label: '', value: 1, tip: '' }));
    const spec: ChartSpec = { kind: 'line', color: 'red', height: 220, zoomAbove: 12, points };
    return chartOption(spec, { colors: ColorsLight, tones: tonesLight, isDark: false }).dataZoom;
  };
  expect(zoomOf(12)).toBeUndefined();
  expect(zoomOf(13)).toMatchObject({ start: 0, end: 60, zoomLock: true });
});
