// The pictures of the played cameras, animated, 640 x 360.
import { blend, circle, line, moved, path, picture, rect } from './draw';

/** An endless animation: one value for each of the `times`, which go from 0 to 1. */
const change = (
  type: 'translate' | 'scale' | 'rotate',
  seconds: number,
  values: string[],
  times?: number[],
) =>
  `<animateTransform attributeName="transform" type="${type}" dur="${seconds}s" repeatCount="indefinite" values="${values.join(';')}"` +
  `${times ? ` keyTimes="${times.join(';')}"` : ''}/>`;

/**
 * The animation is a child of the group and acts on all of its content. It replaces the group's
 * transform, so a second movement needs a group of its own, nested as in `toAndFro`.
 */
const moving = (content: string, ...changes: Parameters<typeof change>) =>
  `<g>${change(...changes)}${content}</g>`;

/** Moves something to and fro, always facing the way it goes. */
const toAndFro = (content: string, seconds: number, from: number, to: number, y: number) =>
  moving(
    moving(content, 'scale', seconds, ['1 1', '1 1', '-1 1', '-1 1', '1 1'], [0, 0.45, 0.5, 0.95, 1]),
    'translate',
    seconds,
    [`${from} ${y}`, `${to} ${y}`, `${to} ${y}`, `${from} ${y}`, `${from} ${y}`],
    [0, 0.45, 0.5, 0.95, 1],
  );

/**
 * A leg hangs down from y = 0, the point around which it turns, so it swings from the hip. The
 * outer group only sets it to the left or right.
 */
const leg = (x: number, turns: string[]) =>
  moved(`translate(${x} 0)`, moving(rect(-6, 0, 12, 50, 6, '#33405C'), 'rotate', 0.8, turns));

/** Somebody with a parcel comes from the gate to the door, waits there and leaves. */
const visitor = (() => {
  // Parts of the 24 seconds: the visitor sets off at 2.4, reaches the door at about 10, turns back
  // at 16.8 and is at the gate again by 22.8. `steps` and `sizes` need one value for each time, or
  // the animation is invalid.
  const times = [0, 0.1, 0.42, 0.7, 0.95, 1];
  const parcel = rect(-22, -42, 44, 32, 4, '#C9975B') + rect(-4, -42, 8, 32, 0, '#E6C08C');
  const body =
    leg(-9, ['14', '-14', '14']) + leg(9, ['-14', '14', '-14']) + rect(-24, -66, 48, 72, 18, '#2650D7');
  const head = circle(0, -84, 18, '#F0C9A6') + path('M-20 -88a20 18 0 0 1 40 0Z', '#0B97A0');
  // Growing from .3 to 1.3 on the way down looks like coming closer. The feet, 50 below the
  // origin, end at 262 + 50 x 1.3 = 327, by the upper edge of the slab that starts at 326.
  const steps = ['318 64', '318 64', '318 262', '318 262', '318 64', '318 64'];
  const sizes = ['.3', '.3', '1.3', '1.3', '.3', '.3'];
  // The scaling has to be the inner group: outside, it would multiply the positions too and carry
  // y = 262 to 341.
  return moving(moving(body + head + parcel, 'scale', 24, sizes, times), 'translate', 24, steps, times);
})();

/**
 * Looks to the right, so `toAndFro` needs the smaller x as `from`. The paws end at y = 4: a route
 * at 180 puts them at 184, on the balcony's rail.
 */
const cat =
  path('M-34 -16Q-50 -22 -48 -44', 'none', 'stroke="#5B4A42" stroke-width="6" stroke-linecap="round"') +
  rect(-36, -26, 62, 22, 11, '#5B4A42') +
  [-28, -18, 8, 18].map((x) => rect(x, -10, 6, 14, 3, '#5B4A42')).join('') +
  path('M18 -30L20 -44L28 -36L36 -44L38 -28Z', '#5B4A42') +
  circle(28, -26, 11, '#5B4A42');

/**
 * The leaves sway around the origin, where they meet the pot. The pot is outside the animated
 * group, so it stays still.
 */
const plant = (x: number, y: number, size: number) =>
  moved(
    `translate(${x} ${y}) scale(${size})`,
    moving(
      path('M0 0Q-34 -40 -30 -86Q-4 -54 0 0Q4 -64 34 -92Q34 -40 0 0Q-4 -70 2 -112Q14 -60 0 0', '#2E9C72'),
      'rotate',
      4,
      ['-4', '4', '-4'],
    ) + path('M-22 -4H22L16 34H-16Z', '#B9694A'),
  );

/**
 * Starts and ends outside the 640 wide picture, which hides the jump back at each repeat. `size`
 * belongs to the path inside and does not stretch the route.
 */
const cloud = (y: number, seconds: number, size: number) =>
  moving(
    `<path transform="scale(${size})" fill="#FFFFFF" opacity=".85" d="M0 30a18 18 0 0 1 4-36 26 26 0 0 1 49 6 16 16 0 0 1-4 30Z"/>`,
    'translate',
    seconds,
    [`-120 ${y}`, `700 ${y}`],
  );

/**
 * Later pieces cover earlier ones: the slab at the door lies over the visitor, and the rail hides
 * the tops of the balcony's 17 posts.
 */
const places = {
  /** Seen from above the door, down to the gate. */
  door:
    rect(0, 0, 640, 360, 0, '#8FBF8B') +
    rect(0, 0, 640, 46, 0, '#BFD9EE') +
    rect(0, 34, 640, 26, 0, '#4E8F63') +
    path('M276 60H364L540 360H100Z', '#DAD4C8') +
    [110, 170, 250].map((y) => line(`M${300 - y * 0.55} ${y}H${340 + y * 0.55}`, '#C3BBAB', 3)).join('') +
    rect(262, 24, 12, 44, 2, '#8A7B68') +
    rect(366, 24, 12, 44, 2, '#8A7B68') +
    plant(96, 250, 1.1) +
    plant(556, 262, 1.2) +
    visitor +
    rect(214, 326, 212, 60, 8, '#7A5C49'),
  balcony:
    blend('sky', ['#8EC5F5', '#E4F1FB']) +
    rect(0, 0, 640, 360, 0, 'url(#sky)') +
    cloud(50, 60, 1.2) +
    cloud(110, 90, 0.8) +
    path('M0 230L120 160L260 226L420 150L640 232V360H0Z', '#7FB7A6') +
    rect(0, 270, 640, 90, 0, '#C9B79C') +
    Array.from({ length: 17 }, (_, post) => rect(post * 40 - 3, 190, 6, 92, 0, '#F2F4F8')).join('') +
    rect(0, 182, 640, 12, 4, '#FFFFFF') +
    toAndFro(cat, 26, 60, 580, 180) +
    plant(70, 308, 1.2) +
    plant(570, 314, 1.4),
  room:
    rect(0, 0, 640, 360, 0, '#F3E7D6') +
    rect(0, 250, 640, 110, 0, '#CFA77C') +
    rect(70, 50, 150, 130, 8, '#FFFFFF') +
    rect(80, 60, 130, 110, 4, '#A9D3F5') +
    line('M145 60V170M80 115H210', '#FFFFFF', 6) +
    '<ellipse cx="330" cy="306" rx="200" ry="36" fill="#8FB0EE"/>' +
    rect(420, 150, 180, 110, 16, '#5C7FD8') +
    rect(404, 196, 212, 72, 18, '#7C9BE8') +
    moved(
      'translate(330 0)',
      moving(
        line('M0 0V56M-34 56H34', '#8A7B68', 3) +
          circle(-34, 66, 10, '#FD6B7A') +
          circle(34, 66, 10, '#FFC04D'),
        'rotate',
        5,
        ['-10', '10', '-10'],
      ),
    ) +
    toAndFro(cat, 18, 150, 470, 316),
};

/** At night, cameras see no colours. */
export const cameraPicture = (place: keyof typeof places, isNight: boolean) =>
  picture(
    640,
    360,
    isNight
      ? `<filter id="night"><feColorMatrix type="saturate" values="0"/></filter><g filter="url(#night)">${places[place]}</g>${rect(0, 0, 640, 360, 0, '#0A1A1E59')}`
      : places[place],
  );
