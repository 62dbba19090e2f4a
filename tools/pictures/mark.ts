/*
 * Turns the logo's shapes into two SVG fragments, one filled with gradients and one drawn in a
 * single colour. Neither brings an `svg` element, so the caller puts it into a picture of its own.
 */
import { mark, outlinedMark } from '../../src/components/art/shapes';
import { blend, path, rect } from './draw';

/**
 * The fills below look up `mark-house`, `mark-hill` and `mark-window`, so `mark.paints` needs
 * these keys. The prefix keeps the ids apart from those of a surrounding picture, such as `sky`
 * and `far` in splash.ts.
 */
const paints = Object.entries(mark.paints).map(([part, { line, colors }]) => {
  const { x1, y1, x2, y2 } = line;
  return blend(
    `mark-${part}`,
    colors,
    `gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`,
  );
});
/**
 * Without a second argument this is the window of the coloured logo; the outline passes its own
 * measures.
 */
const window = (fill: string, { x, y, width, height, rx } = mark.window) =>
  rect(x, y, width, height, rx, fill);

/** The logo, on 80 x 74. */
export const drawnMark = [
  ...paints,
  `<clipPath id="mark-cut">${path(mark.house, '#000')}</clipPath>`,
  path(mark.house, 'url(#mark-house)'),
  path(mark.hill, 'url(#mark-hill)', 'clip-path="url(#mark-cut)"'),
  window('url(#mark-window)'),
].join('');

/** The outline of the logo, in the square `outlinedMark.viewBox`. */
export const drawnOutline = (color: string) =>
  path(mark.house, 'none', `stroke="${color}" stroke-width="${outlinedMark.strokeWidth}"`) +
  window(color, outlinedMark.window);
