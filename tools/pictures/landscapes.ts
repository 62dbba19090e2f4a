// Hills at different hours of the day, for recommended scenes: 375 x 525. Tiles show only the square in the middle.
import { ridge } from '../../src/components/art/shapes';
import { blend, circle, path, picture, rect } from './draw';

interface Hour {
  /**
   * Three colours from top to bottom. `landscape` repeats the third as a fourth stop, so the stops
   * lie at y = 0, 175, 350 and 525, and the lowest third has one colour.
   */
  sky: string[];
  /** Colour, centre and radius of the sun or the moon. */
  sun: [color: string, x: number, y: number, r: number];
  /** From the farthest to the nearest. */
  hills: [far: string, middle: string, near: string];
  stars?: boolean;
}

/**
 * `bedtime` takes over the moon and the stars from here, so changing those affects both scenes.
 */
const night: Hour = {
  sky: ['#0F1440', '#2F2E78', '#3F4C9E'],
  sun: ['#F4EBC9', 262, 150, 32],
  hills: ['#2A3480', '#222C6E', '#131A48'],
  stars: true,
};

export const landscapes: Record<string, Hour> = {
  movie: night,
  wb_twilight: {
    sky: ['#7D8CE8', '#C9A8D0', '#F2C9A0'],
    sun: ['#FFF1D0', 232, 214, 30],
    hills: ['#B07CC0', '#7E62B8', '#4C4AA0'],
  },
  restaurant: {
    sky: ['#FF9A4D', '#FFC285', '#FFDDB0'],
    sun: ['#FFF1D0', 112, 216, 32],
    hills: ['#E58258', '#C05F62', '#7E3F5E'],
  },
  menu_book: {
    sky: ['#3FA9A6', '#8FD0C6', '#CBEBE0'],
    sun: ['#FFFCE8', 112, 170, 32],
    hills: ['#5CB8B0', '#34949A', '#1E6A7A'],
  },
  home: {
    sky: ['#43409A', '#A5668E', '#E08A72'],
    sun: ['#FFE0B8', 232, 262, 34],
    hills: ['#5A4FA8', '#403C92', '#28286C'],
  },
  cleaning_services: {
    sky: ['#4F9BFF', '#9CC8FF', '#DCEBFF'],
    sun: ['#FFE9A8', 250, 160, 30],
    hills: ['#5B8CF0', '#25B4BA', '#12858E'],
  },
  bedtime: { ...night, sky: ['#0C2340', '#1C4468', '#2F6584'], hills: ['#1E4468', '#153352', '#0C2038'] },
  child_care: {
    sky: ['#38AEDA', '#8CD2EA', '#DDF3F4'],
    sun: ['#FFDD88', 112, 166, 32],
    hills: ['#84CC92', '#4BA884', '#23806E'],
  },
};

/**
 * Left, top and radius. The two at y = 40 and 60 lie above the middle square, which covers 75 to
 * 450.
 */
const stars = [
  [40, 112, 1.6],
  [96, 186, 2],
  [168, 104, 1.4],
  [206, 236, 1.8],
  [62, 250, 1.6],
  [330, 236, 1.6],
  [148, 40, 1.8],
  [318, 60, 1.4],
];

/**
 * In the order of `hills`. Each ridge runs from x = 0 to 375, so that `V525H0Z` can close it along
 * the right edge and the bottom.
 */
const lands = [
  '0 330, 74 262 40, 128 312 26, 240 236 44, 318 306 30, 375 270',
  '0 352, 60 322 40, 168 382 50, 286 300 50, 375 356',
  '0 396, 110 360 60, 236 428 70, 375 372',
];

export function landscape(name: string) {
  // A name without an entry compiles, because the keys are plain strings, but throws here. `stars`
  // is renamed to keep the list of that name within reach.
  const { sky, sun, hills, stars: isNight } = landscapes[name];
  const [color, x, y, r] = sun;
  // The order matters: hills come after the sun, from far to near, and so hide the lower part of a
  // low one. The last rectangle blends the foot of the picture into the nearest hill's colour.
  return picture(
    375,
    525,
    [
      blend('sky', [...sky, sky[2]]),
      blend('foot', [`${hills[2]}00`, hills[2]], 'gradientUnits="userSpaceOnUse" x2="0" y1="330" y2="525"'),
      rect(0, 0, 375, 525, 0, 'url(#sky)'),
      ...(isNight ? stars.map(([left, top, size]) => circle(left, top, size, '#FFFFFFB3')) : []),
      circle(x, y, r * 2, `${color}1A`) + circle(x, y, r * 1.4, `${color}33`) + circle(x, y, r, color),
      ...lands.map((line, i) => path(`${ridge(line)}V525H0Z`, hills[i])),
      rect(0, 330, 375, 195, 0, 'url(#foot)'),
    ].join(''),
  );
}
