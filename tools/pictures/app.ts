// Draws the pictures that are part of the app, and its icons: `npm run pictures`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { blend, circle, moved, path, picture, rect, render, symbolPath } from './draw';
import { emptyPicture } from './empty';
import { landscape } from './landscapes';
import { drawnMark, drawnOutline } from './mark';
import { reportCard, reportSheet } from './report';
import { splashPictures } from './splash';

/** SVG and width in pixels, by path. */
const pictures: Record<string, [svg: string, width: number]> = {};

/**
 * `as const` keeps the subjects as literal types; as plain strings they would not fit the first
 * parameter of `emptyPicture`.
 */
const emptyPictures = {
  no_device2: 'device',
  no_scene2: 'scene',
  no_smart2: 'smart',
  no_member: 'member',
  no_room: 'room',
  no_layout: 'layout',
  no_log: 'log',
  no_record: 'record',
  no_message: 'message',
  no_controller: 'controller',
  error: 'error',
} as const;
for (const [name, subject] of Object.entries(emptyPictures)) {
  pictures[`src/images/no_content/${name}`] = [emptyPicture(subject, 'light'), 540];
  // Names that end in 2 get the light picture alone: `no_device2` makes one file, while `no_room`
  // also makes `no_room_dark`. The 11 names thus give 3 + 8 x 2 = 19 pictures.
  if (!name.endsWith('2'))
    pictures[`src/images/no_content/${name}_dark`] = [emptyPicture(subject, 'dark'), 540];
}

for (const subject of ['join', 'transfer'] as const)
  pictures[`src/images/house/${subject}`] = [emptyPicture(subject, 'light'), 786];

/**
 * The shift fits the outline into the square of 82 used by `home_inactive`. `standBy` scales the
 * same shifted drawing, so a change here moves both.
 */
const outline = (color: string) => moved(`translate(1 -3)`, drawnOutline(color));
/**
 * Symbols have y from -960 to 0. Moving them down by 960 puts them into a picture that starts at
 * 0.
 */
const symbol = (name: string, weight: 300 | 400, color: string) =>
  path(symbolPath(name, weight), color, 'transform="translate(0 960)"');
const tabs = { room: 'weekend', smart: 'automation', user: 'person' };
for (const [suffix, chosen, other] of [
  ['', '#2650D7', '#999999'],
  ['_dark', '#6C93FF', '#8E8E8E'],
]) {
  // `size` is only the side of the drawing's own coordinates. A tab comes out 72 pixels wide
  // whether it was drawn in 82 units or 960.
  const tab = (name: string, size: number, content: string) =>
    (pictures[`src/images/bottom_tab/${name}${suffix}`] = [picture(size, size, content), 72]);
  tab('home_inactive', 82, outline(other));
  for (const [name, drawing] of Object.entries(tabs)) {
    tab(`${name}_inactive`, 960, symbol(drawing, 400, other));
    // The filled shape lies below at 24% opacity (3D of FF), with the symbol in full colour on
    // top.
    tab(`${name}_active`, 960, symbol(`${drawing}-fill`, 300, `${chosen}3D`) + symbol(drawing, 300, chosen));
  }
}
const logo = picture(80, 74, drawnMark);
pictures['src/images/bottom_tab/xiaoxiu'] = [logo, 120];

/**
 * The square of 82, scaled by .585, is 48 units wide. Starting at 26 it ends at 74, in the middle
 * of the disc.
 */
const standBy = (color: string) =>
  picture(
    100,
    100,
    circle(50, 50, 50, `${color}1F`) +
      moved('translate(26 26) scale(.585)', `<g opacity=".6">${outline(color)}</g>`),
  );
pictures['src/images/default'] = [standBy('#8A8F99'), 168];
pictures['src/images/default_dark'] = [standBy('#9A9A9A'), 168];

const apple = (color: string) =>
  picture(
    24,
    24,
    path(
      'M12 7.2C11 6.6 9.7 6 8.4 6 5.3 6 3.2 8.6 3.2 12.2 3.2 16.5 6 21.2 8.8 21.2 10 21.2 10.7 20.5 12.1 20.500S14.1 21.2 15.4 21.200C17.4 21.2 19.3 18.7 20.3 16 18.4 15.2 17.3 13.6 17.3 11.7 17.3 10 18.2 8.6 19.7 7.8 18.7 6.6 17.2 6 15.7 6 14.3 6 13.1 6.6 12 7.200ZM15.6 1.500C15.7 2.7 15.2 3.9 14.5 4.7 13.8 5.5 12.7 6.1 11.6 6 11.5 4.9 12 3.7 12.7 2.9 13.4 2.1 14.6 1.5 15.6 1.500Z',
      color,
    ),
  );
pictures['src/images/login/apple'] = [apple('#1E1E1E'), 72];
pictures['src/images/login/apple_w'] = [apple('#FFFFFF'), 72];

pictures['src/images/homeBG/report'] = [reportSheet, 222];
pictures['src/images/homeBG/report_bg'] = [reportCard('light'), 675];
pictures['src/images/homeBG/report_bg_dark'] = [reportCard('dark'), 675];

pictures['src/images/scene/background'] = [landscape('movie'), 750];

for (const [name, svg] of Object.entries(splashPictures))
  pictures[`src/newImages/splash_ad/${name}`] = [svg, 1125];

/** The logo in the middle of a square of 100. */
const centred = (width: number, mark = drawnMark) =>
  moved(`translate(${50 - width / 2} ${50 - width * 0.515}) scale(${width / 80})`, mark);
const sky = blend('sky', ['#FFFFFF', '#D6E5FB']) + rect(0, 0, 100, 100, 0, 'url(#sky)');
pictures['assets/icon'] = [picture(100, 100, sky + centred(66)), 1024];
pictures['assets/android-icon-background'] = [picture(100, 100, sky), 432];
// Launchers crop the edges of adaptive icons, so the mark is narrower here than the 66 of the
// plain icon. A width of 46 gives the scale .575 and starts at x = 27.
pictures['assets/android-icon-foreground'] = [picture(100, 100, centred(46)), 432];
pictures['assets/android-icon-monochrome'] = [picture(100, 100, centred(46, drawnOutline('#FFFFFF'))), 432];
pictures['assets/splash-icon'] = [picture(100, 100, centred(60)), 480];
pictures['assets/favicon'] = [picture(100, 100, centred(100)), 96];

// Until here the pictures were only collected, so a path entered twice would keep just its later
// drawing. Existing files are overwritten, and an error stops the loop with the earlier files
// already written.
for (const [name, [svg, width]] of Object.entries(pictures)) {
  const file = join(__dirname, '../..', `${name}.png`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, render(svg, width));
}
console.log(`${Object.keys(pictures).length} pictures`);
