// Instructions for new devices, before they take the household's Wi-Fi: 320 x 352.
import { blend, circle, line, moved, path, picture, rect, symbolPath, type Look } from './draw';

const blue = '#008CFF';
const ink = '#2B3A5C';

/**
 * `x` and `y` are the upper left corner. Symbols lie above their baseline, so they are moved down
 * by `size` as well: `touch_app-fill` at 92, 92 with size 84 gets `translate(92 176)` and covers
 * 92 to 176.
 */
const symbol = (name: string, x: number, y: number, size: number, fill: string) =>
  moved(`translate(${x} ${y + size}) scale(${size / 960})`, path(symbolPath(name, 400), fill));

/**
 * Two discs at 14% and 26% opacity overlap, which makes the middle about 36% opaque.
 */
const glow = (x: number, y: number) =>
  [46, 32].map((r, i) => `<g opacity="${0.14 + i * 0.12}">${circle(x, y, r, blue)}</g>`).join('');

/** A wall panel with four keys. */
const panel =
  rect(78, 66, 164, 190, 20, '#C6D2EA') +
  rect(78, 58, 164, 188, 20, 'url(#panel)') +
  line('M160 70V234M90 152H230', '#D5DDEC', 1.5) +
  [
    [119, 132],
    [201, 132],
    [119, 212],
    [201, 212],
  ]
    .map(([x, y], i) => line(`M${x - 12} ${y}h24`, i ? '#C3CCDF' : blue, 4))
    .join('');

/**
 * These pieces paint with `url(#panel)`, which `guide` defines, so they need its picture around
 * them.
 */
const drawings = {
  /** Hold a key until its light flashes quickly. */
  key:
    panel +
    glow(119, 104) +
    circle(119, 104, 18, blue) +
    symbol('touch_app-fill', 92, 92, 84, ink) +
    line('M58 112A64 64 0 0 1 112 44', blue, 5) +
    line('M100 41L113 44L107 56', blue, 5),
  /** The device's own hotspot, and the phone that joins it. */
  hotspot:
    rect(52, 122, 92, 108, 16, '#C6D2EA') +
    rect(52, 116, 92, 106, 16, 'url(#panel)') +
    circle(98, 169, 26, '#E3EBFA') +
    symbol('lightbulb-fill', 78, 149, 40, blue) +
    symbol('wifi', 128, 62, 64, blue) +
    rect(192, 86, 84, 160, 16, ink) +
    rect(199, 94, 70, 144, 10, '#FFFFFF') +
    rect(208, 112, 52, 8, 4, '#DCE4F3') +
    rect(208, 130, 52, 22, 6, '#E0F1FF') +
    line('M214 141h22M248 141l3.5 3.5l6-7', blue, 3) +
    [166, 184, 202].map((y) => rect(208, y, 40, 8, 4, '#DCE4F3')).join(''),
};

export const guides: object = drawings;

/**
 * The cast accepts any string, so `name` has to be a key of `guides`. Only `night` gets the dark
 * background; `day` and `both` share the light one.
 */
export const guide = (name: string, look: Look) =>
  picture(
    320,
    352,
    blend('sky', look === 'night' ? ['#2B3547', '#1D222C'] : ['#DCE8FB', '#EEF4FE']) +
      blend('panel', ['#FFFFFF', '#F1F4FA']) +
      rect(0, 0, 320, 352, 18, 'url(#sky)') +
      moved('translate(0 20)', drawings[name as keyof typeof drawings]),
  );
