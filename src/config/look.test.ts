/*
 * Computes WCAG contrast ratios from hex colors and holds the palettes, tones and mark colors to a
 * minimum, so that a changed shade that makes text hard to read fails here.
 */
import { expect, it } from 'vitest';
import { inkOf, textOn, tonesDark, tonesLight } from './look';
import { ColorsDark, ColorsLight } from './palettes';

/**
 * The sum starts at 0.05, the share the ratio adds to both sides: white gives 1.05 and black 0.05,
 * a contrast of 21.
 */
const light = (hex: string) =>
  [0.2126, 0.7152, 0.0722].reduce((sum, part, index) => {
    // Takes two digits per channel: index 1 reads characters 3 and 4, the green. Only `#RRGGBB`
    // works; an `rgba()` text becomes NaN and fails the comparison.
    const value = parseInt(hex.slice(1 + 2 * index, 3 + 2 * index), 16) / 255;
    return sum + part * (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);
  }, 0.05);
const contrast = (one: string, other: string) => {
  // Sorted, so the order of the two colors doesn't matter and the ratio is at least 1.
  const [dim, bright] = [light(one), light(other)].sort((a, b) => a - b);
  return bright / dim;
};

// Colors that mark devices, roles, permissions and ranges of values.
const marks = [
  '#46BDA5',
  '#FFAE2B',
  '#FD364B',
  '#5584FF',
  '#244FD6',
  '#2CC7BC',
  '#E79437',
  '#80DDD7',
  '#2650D7',
];

it.each([
  ['light', false, ColorsLight, tonesLight],
  ['dark', true, ColorsDark, tonesDark],
] as const)('keeps words readable in the %s look', (_name, isDark, colors, tones) => {
  for (const surface of [colors.themeBg, tones.well]) {
    expect(contrast(tones.link, surface), surface).toBeGreaterThan(4.5);
  }
  for (const mark of marks) expect(contrast(inkOf(mark, isDark), colors.themeBg), mark).toBeGreaterThan(3.5);
});

it('prints no white on a bright mark', () => {
  for (const fill of [ColorsLight.newTheme, '#1DCAD3', '#FF9F23', ColorsLight.themeButton]) {
    expect(contrast(textOn(fill), fill), fill).toBeGreaterThan(4.5);
  }
});
