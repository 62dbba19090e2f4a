/*
 * Draws the illustrations for empty lists, errors and questions about the house as SVG in a square
 * of 180 units. `emptyPicture` paints two ranges of fading hills first and then the chosen entry
 * of `subjects`, so the subject stands in front. Entries are functions that return pieces of SVG,
 * and only the chosen one runs. Just the entries built on `sheet` use the theme; the others look
 * the same in light and dark.
 */
import { mark, ridge } from '../../src/components/art/shapes';
import { blend, circle, line, moved, path, picture, rect, symbolPath } from './draw';
import { drawnMark } from './mark';

export type Theme = 'light' | 'dark';

const blue = '#2650D7';
const pale = '#2650D72E';
const sky = '#6C93FF';
const cloud = '#8FAEEA';
const teal = '#25CAD2';
const amber = '#FFB340';
const glow = '#FFD27A';
const cord = '#8A8F99';
const white = '#FFFFFF';

/**
 * 29 is an alpha of about 16%, appended to the colour, so `color` has to be a hex value of six
 * digits.
 */
const halo = (color: string) => circle(90, 57, 26, `${color}29`);

/** A tilted sheet with its shadow. `content` is drawn from the sheet's upper left corner. */
const sheet = (theme: Theme, x: number, y: number, width: number, height: number, content: string) =>
  blend('sheet', theme === 'light' ? [white, '#E0E8FF'] : ['#E9EEFC', '#B9C7EE'], 'x2="1" y2="1"') +
  moved(
    `rotate(-5 ${x + width / 2} ${y + height / 2}) translate(${x} ${y})`,
    rect(2.5, 4.5, width, height, 6.5, '#2650D729') + rect(0, 0, width, height, 6.5, 'url(#sheet)') + content,
  );

/**
 * `sign` is not moved along with the disc: its path has to be drawn around 110, 66 in the
 * coordinates of the whole picture.
 */
const badge = (color: string, sign: string) => circle(110, 66, 9.5, color) + line(sign, white, 2.6);

/**
 * The shape reaches 1 unit from its centre, so `size` is the star's radius.
 */
const star = (x: number, y: number, size: number, color: string) =>
  path(
    'M0-1Q.16-.16 1 0 .16.16 0 1-.16.16-1 0-.16-.16 0-1Z',
    color,
    `transform="translate(${x} ${y}) scale(${size})"`,
  );

/**
 * The figure reaches from 33 above its origin to 4.5 below, so `y` is near the lower edge of the
 * shoulders, not the middle.
 */
const person = (x: number, y: number, size: number, color: string, more = '') =>
  path(
    'M0-33a9.5 9.5 0 0 1 0 19 9.5 9.5 0 0 1 0-19ZM-17.5 1C-17.5-7.5-9-11 0-11S17.5-7.5 17.5 1A3.5 3.5 0 0 1 14 4.5H-14A3.5 3.5 0 0 1-17.5 1Z',
    color,
    `transform="translate(${x} ${y}) scale(${size})" ${more}`,
  );

/**
 * At .56 the figure covers about 18.5 above its origin and 2.5 below. The shift of 8.5 turns that
 * into 10 above and 11 below the centre, within the radius of 15.
 */
const inhabitant = (x: number, y: number, color: string) =>
  circle(x, y, 15, color) + person(x, y + 8.5, 0.56, white);

/** What is drawn above the hills, around the point 90, 57. */
const subjects = {
  device: () => [
    halo(amber),
    line('M90 11V41', cord, 2.4),
    path('M70 61a20 20 0 0 1 40 0Z', amber),
    path('M84 65h12a6 6 0 0 1-12 0Z', glow),
  ],
  scene: () => [
    halo(amber),
    circle(90, 57, 15, amber),
    star(117, 28, 9, sky),
    star(62, 34, 6, teal),
    star(127, 47, 4.5, glow),
  ],
  // The symbol's 960 units shrink to 59.5. Its box runs from 60.2 to 119.7 and from 27.3 to 86.8,
  // so its centre is that of the halo.
  smart: () => [
    halo(sky),
    path(symbolPath('automation', 400), sky, 'transform="translate(60.2 86.8) scale(.062)"'),
    circle(77.3, 44.2, 9.5, teal),
    circle(102.8, 69.8, 9.5, amber),
  ],
  // The mask hides what is black: the front person with a stroke of 5, half of which lies outside
  // the shape. This leaves a gap of 2.5 around that person, as long as the one in the mask and the
  // one drawn last keep the same place and size.
  member: () => [
    halo(sky),
    `<mask id="behind">${rect(0, 0, 180, 180, 0, white)}${person(83, 69, 1, '#000', 'stroke="#000" stroke-width="5"')}</mask>`,
    `<g mask="url(#behind)">${person(107, 68, 0.8, teal)}</g>`,
    person(83, 69, 1, sky),
  ],
  room: () => [
    moved(
      'translate(62 22) scale(.7)',
      path(mark.house, cloud) +
        rect(21.5, 35.5, 14.5, 14.5, 4.6, glow) +
        path('M45 73V55a8 8 0 0 1 16 0V73Z', '#FFFFFFD9'),
    ),
  ],
  layout: (theme: Theme) => [
    sheet(
      theme,
      64,
      24,
      52,
      46,
      line('M8 9H44V37H8ZM27 9V20M27 28V37M27 24H44', sky, 2) +
        line('M14 31V17H20', amber, 2) +
        circle(14, 31, 2.8, amber) +
        circle(37, 16, 2.8, teal) +
        circle(37, 31, 2.8, teal),
    ),
  ],
  log: (theme: Theme) => [
    sheet(
      theme,
      68,
      20,
      42,
      52,
      rect(7, 9, 17, 4, 2, blue) + [18, 25, 32].map((y) => rect(7, y, 27, 3, 1.5, pale)).join(''),
    ),
    badge(amber, 'M110 60.5V66L113.8 68.2'),
  ],
  // Rows are 8 apart, with dot and bar on one middle line: in the second, the dot is at 21.5 and
  // the bar runs from 20 to 23.
  record: (theme: Theme) => [
    sheet(
      theme,
      68,
      20,
      42,
      52,
      rect(13, -3.5, 16, 7, 2.5, sky) +
        [teal, amber, sky]
          .map((color, i) => circle(9.5, 13.5 + 8 * i, 1.9, color) + rect(14.5, 12 + 8 * i, 20, 3, 1.5, pale))
          .join(''),
    ),
    badge(teal, 'M106 66.2 109 69 114.2 63.4'),
  ],
  message: () => [
    path(
      'M71 27H109a10 10 0 0 1 10 10V55a10 10 0 0 1-10 10H85L75.4 72.5a1.8 1.8 0 0 1-3-1.4V65H71a10 10 0 0 1-10-10V37a10 10 0 0 1 10-10Z',
      cloud,
    ),
    ...[78, 90, 102].map((x) => circle(x, 46, 3.2, white)),
  ],
  controller: () => [
    line('M74 56V38M106 56V38', cord, 2.4),
    line('M80.5 34a13.5 13.5 0 0 1 19 0M85.5 40.5a6.5 6.5 0 0 1 9 0', teal, 2.8),
    rect(62, 52, 56, 20, 7, cloud),
    circle(73, 62, 2.8, glow),
    circle(82, 62, 2.8, white),
    rect(93, 60.2, 16, 3.6, 1.8, '#FFFFFF99'),
  ],
  // The mark is 80 wide, so at .95 it covers 52 to 128, around the middle at 90. `transfer` has it
  // at .75, from 60 to 120.
  join: () => [
    moved('translate(52 12) scale(.95)', drawnMark),
    inhabitant(40, 92, sky),
    inhabitant(141, 96, teal),
  ],
  transfer: () => [
    moved('translate(60 16) scale(.75)', drawnMark),
    inhabitant(36, 94, blue),
    inhabitant(144, 94, teal),
    line('M58 100H121M114 93 121 100 114 107', cord, 2.6),
  ],
  error: () => [
    path('M66.5 71a15.2 15.2 0 0 1 0-30.4 24 24 0 0 1 45.4 5.4 13 13 0 0 1 1.6 25Z', cloud),
    line('M83 51 97 65M97 51 83 65', white, 4),
  ],
};

/**
 * Absolute coordinates let both ranges of hills fade out at y = 164, where their ridges start and
 * end, rather than relative to the box of each shape.
 */
const downwards = (from: number) => `gradientUnits="userSpaceOnUse" x2="0" y1="${from}" y2="164"`;

/** The picture for an empty or failed list, or above a question about the house. */
export const emptyPicture = (subject: keyof typeof subjects, theme: Theme) =>
  picture(
    180,
    180,
    [
      blend('far', ['#6C93FF80', '#6C93FF00'], downwards(83)),
      blend('near', ['#25CAD28C', '#25CAD200'], downwards(110)),
      path(`${ridge('0 164, 58 75 22, 84 103 10, 104 83 12, 180 164')}Z`, 'url(#far)'),
      path(`${ridge('0 164, 42 131 20, 84 157 16, 134 103 18, 180 164')}Z`, 'url(#near)'),
      ...subjects[subject](theme),
    ].join(''),
  );
