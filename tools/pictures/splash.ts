// The advertisements at the app's start, 375 x 812. The upper right corner stays free for the skip button.
import { ridge } from '../../src/components/art/shapes';
import { blend, circle, line, moved, path, picture, rect } from './draw';
import { drawnMark } from './mark';

/**
 * The ridge is only the upper edge. `V812H0Z` leads from its end down to the bottom, back to the
 * left side and up again, so the corners have to run from x 0 to x 375. Each land reaches the
 * bottom of the picture, and the nearer ones must follow the farther ones to cover them.
 */
const land = (corners: string, fill: string) => path(`${ridge(corners)}V812H0Z`, fill);
/**
 * Parts are painted in the order given, so a scene goes from back to front: sky, sun, far hills,
 * near hills.
 */
const scene = (...parts: string[]) => picture(375, 812, parts.join(''));
/**
 * All scenes share this background, but its fill refers to the id `sky`, so each scene has to
 * define a gradient of that name with its own colours.
 */
const sky = rect(0, 0, 375, 812, 0, 'url(#sky)');

/**
 * Two faint discs make the glow, and the largest comes first, as it lies at the back. A radius of
 * 30 gives discs of 78, 51 and 30. The opacity, 10 and 20 percent, is appended as two hex digits,
 * so `color` must have six digits and no opacity of its own.
 */
const sun = (x: number, y: number, r: number, color: string) =>
  circle(x, y, r * 2.6, `${color}1A`) + circle(x, y, r * 1.7, `${color}33`) + circle(x, y, r, color);

/**
 * The outline is drawn around its own zero point, so `size` scales the cloud without moving it
 * from x and y. The flat underside is 12 units below that point: for y 262 and size 1.1 it is at
 * 275.2.
 */
const cloud = (x: number, y: number, size: number, color: string) =>
  path(
    'M-28 12a9 9 0 0 1 0-18 16 16 0 0 1 30-6 12 12 0 0 1 20 6 9 9 0 0 1 4 18Z',
    color,
    `transform="translate(${x} ${y}) scale(${size})"`,
  );

/**
 * x and y are the foot of the trunk, so a tree keeps its place on the ground at any size. It is 38
 * units high: with y 606 and size 1.15, its top is at 562.3. The crown comes after the trunk and
 * covers its upper 4 units.
 */
const tree = (x: number, y: number, size: number, color: string) =>
  moved(
    `translate(${x} ${y}) scale(${size})`,
    rect(-1.2, -12, 2.4, 12, 1.2, '#0B6E78') + rect(-8, -38, 16, 30, 8, color),
  );

/** A house between the hills on a clear morning. */
const morning = scene(
  blend('sky', ['#A9C8FF', '#DCE9FF', '#F7FAFF', '#F7FAFF']),
  blend('far', ['#A9C2F8', '#D5E2FD']),
  blend('middle', ['#7FA1F2', '#B9CDFB']),
  blend('meadow', ['#5BE0E0', '#25CAD2']),
  blend('front', ['#16B3BD', '#0B97A0']),
  sky,
  sun(92, 222, 30, '#FFC655'),
  cloud(268, 262, 1.1, '#FFFFFFCC'),
  cloud(148, 322, 0.7, '#FFFFFFB3'),
  land('0 470, 62 398 34, 108 446 18, 148 410 22, 236 512 40, 318 404 30, 375 462', 'url(#far)'),
  land('0 560, 96 486 50, 176 552 40, 290 440 36, 328 482 18, 375 446', 'url(#middle)'),
  moved('translate(108 490) scale(1.95)', drawnMark),
  land('0 612, 84 566 50, 196 640 70, 375 572', 'url(#meadow)'),
  tree(42, 606, 1.15, '#12A5AE'),
  tree(64, 602, 0.8, '#0B97A0'),
  tree(318, 606, 1.25, '#12A5AE'),
  land('0 730, 120 680 70, 250 744 70, 375 694', 'url(#front)'),
);

/** Someone seen from behind. */
const walker = (x: number, y: number, size: number, color: string) =>
  moved(
    `translate(${x} ${y}) scale(${size})`,
    line('M-3.2-12V0M3.2-12V0', '#16255F', 4.4) +
      path('M-7.5-10V-23a7.5 7.5 0 0 1 15 0V-10a2 2 0 0 1-2 2H-5.500a2 2 0 0 1-2-2Z', color) +
      circle(0, -38, 6.2, '#16255F'),
  );

/** Father and child fly a kite in the evening sun. */
const evening = scene(
  blend('sky', ['#FFB978', '#FFD9A6', '#FFF1DC', '#FFF6EA']),
  blend('far', ['#B9B6F5', '#E3D9F7']),
  blend('middle', ['#8795EE', '#BFC3F8']),
  blend('near', ['#4F74E6', '#3A5BD0']),
  blend('front', ['#25409F', '#1B2E78']),
  sky,
  sun(206, 420, 62, '#FF9F43'),
  cloud(82, 208, 1, '#FFFFFF80'),
  cloud(320, 312, 0.8, '#FFFFFF66'),
  land('0 482, 70 410 30, 118 452 16, 156 420 20, 250 520 44, 326 434 28, 375 482', 'url(#far)'),
  land('0 520, 100 566 50, 214 484 40, 262 520 18, 300 496 20, 375 560', 'url(#middle)'),
  land('0 592, 110 560 60, 240 640 70, 375 588', 'url(#near)'),
  line('M162 644C184 560 222 420 286 240', '#FFFFFF99', 1.2),
  path('M286 240L268 214 292 178 316 208Z', '#25CAD2') + path('M292 178L286 240 316 208Z', '#0B97A0'),
  line('M286 240q-10 12 0 22t-4 22', '#25CAD2', 2),
  land('0 700, 130 664 80, 260 720 80, 375 680', 'url(#front)'),
  line('M133 652L144 660', '#F4F7FF', 4),
  line('M155 658L162 645', '#FFB340', 3.4),
  walker(126, 680, 1.2, '#F4F7FF'),
  walker(151, 680, 0.8, '#FFB340'),
);

/**
 * The five rowers are measured in the boat's own units, before it is moved and scaled by 1.3. They
 * come before the hull in the lake scene, so that it hides the lower ends of their paddles.
 */
const rowers = [0, 1, 2, 3, 4].map((i) => {
  // From -44 to 36 in steps of 20, which is 118.8 to 222.8 in the picture. The hull's upper edge
  // is level from -40 to 46, so a sixth rower at 56 would sit where it rises to the bow.
  const x = -44 + i * 20;
  // The head ends at -13, where the body begins. The paddle slants from the body at -8 down to 14,
  // past the hull's edge at 2.
  return (
    circle(x, -17, 4, '#0E1B33') +
    rect(x - 4, -13, 8, 14, 4, '#0E1B33') +
    line(`M${x + 3}-8L${x + 10} 14`, '#FFD27A', 1.6)
  );
});

/** A dragon boat on the lake by moonlight. */
const lake = scene(
  blend('sky', ['#0E1B33', '#1C3566', '#3A5FA6', '#3A5FA6']),
  blend('far', ['#3556A0', '#4A72BF']),
  blend('middle', ['#24428A', '#2E5A9E']),
  blend('near', ['#1A7F8C', '#176B7C']),
  blend('water', ['#2B6AA0', '#16375F', '#0E1B33']),
  sky,
  ...[
    [40, 92, 1.2],
    [96, 176, 1.6],
    [168, 88, 1],
    [214, 148, 1.4],
    [62, 268, 1.2],
    [318, 196, 1.2],
    [150, 236, 1],
    [344, 286, 1.5],
  ].map(([x, y, r]) => circle(x, y, r, '#FFFFFFB3')),
  sun(262, 250, 34, '#F4EBC9'),
  land('0 470, 72 392 32, 118 440 18, 156 408 22, 244 500 40, 322 412 28, 375 462', 'url(#far)'),
  land('0 500, 84 540 50, 196 458 40, 240 494 18, 280 470 20, 375 530', 'url(#middle)'),
  moved('translate(40 486) scale(.62)', drawnMark),
  land('0 536, 70 526 40, 180 560 50, 375 536', 'url(#near)'),
  rect(0, 552, 375, 260, 0, 'url(#water)'),
  ...[0, 1, 2, 3, 4, 5].map((i) => rect(262 - 40 + i * 5, 572 + i * 17, 80 - i * 10, 3, 1.5, '#F4EBC959')),
  moved(
    'translate(176 676) scale(1.3)',
    [
      ...rowers,
      path(
        'M-82-18C-72-2-60 2-40 2H46C64 2 76-4 84-26 88-28 96-28 98-22 96-18 92-19 90-16 84 6 70 18 48 18H-42C-66 18-80 4-86-14Z',
        '#E0513A',
      ),
      path('M-74 1C-64 8-54 10-40 10H48C62 10 72 5 79-5 73 9 62 14 48 14H-42C-58 14-68 9-74 1Z', '#FFB340'),
      circle(90, -23.5, 1.7, '#0E1B33'),
      line(
        'M84-27Q78-32 82-38M87-28Q84-33 88-37M-84-15Q-94-22-87-32M-81-17Q-85-24-80-29M92-15Q92-9 87-7',
        '#FFB340',
        2.2,
      ),
    ].join(''),
  ),
  ...[0, 1, 2].map((i) => rect(70 + i * 24, 706 + i * 12, 210 - i * 52, 2.4, 1.2, '#FFFFFF26')),
);

/**
 * All three are drawn once, when the module loads. They use the same ids, such as `sky`, `far` and
 * `front`, for different colours, so each has to stay an SVG document of its own: within one page,
 * a fill could find the gradient of another picture.
 */
export const splashPictures = {
  splash_ad: morning,
  splash_ad_20230618: evening,
  splash_ad_20230622: lake,
};
