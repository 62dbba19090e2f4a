/*
 * Checks the shift from satellite to map coordinates in three Chinese cities, and that a point
 * outside China comes back unchanged.
 */
import { expect, test } from 'vitest';
import { toChineseMap } from './coordinates';

test.each([
  ['Shanghai', [121.5272106, 31.1774276], [121.531541859215, 31.17530398364597]],
  ['Shenzhen', [113.912316, 22.543847], [113.9171764808363, 22.540796131694766]],
  ['Beijing', [116.377817, 39.911954], [116.38404722455657, 39.91334545536069]],
  ['Paris, which nobody moved', [2.2945, 48.8584], [2.2945, 48.8584]],
])('a point in %s is where the map has it', (_, [longitude, latitude], [east, north]) => {
  // Shanghai must move by about 0.0043 degrees east and 0.0021 south, hundreds of times the
  // tolerance.
  const found = toChineseMap({ longitude, latitude });
  // 0.00001 degrees are about one meter.
  expect(Math.abs(found.longitude - east)).toBeLessThan(0.00001);
  expect(Math.abs(found.latitude - north)).toBeLessThan(0.00001);
});
