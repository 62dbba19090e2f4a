/*
 * Draws a sheet of paper with a bar chart and a coin, once alone and once on a card with hills in
 * a light or dark theme. The sheet is a single string that both pictures share, so a change to it
 * shows in both. It brings its own gradients, `paper` and `coin`, whose ids the card must not use
 * for anything else.
 */
import { ridge } from '../../src/components/art/shapes';
import { blend, circle, moved, path, picture, rect, symbolPath } from './draw';
import type { Theme } from './empty';

/** A sheet with bars, and a bolt: 74 x 80. */
const sheet = [
  blend('paper', ['#FFFFFF', '#E1E9FF'], 'x2="1" y2="1"'),
  blend('coin', ['#FFC857', '#F4980F']),
  moved(
    'translate(2 3) rotate(-5 26 34)',
    [
      rect(2.5, 4.8, 52, 67.5, 7, '#2650D729'),
      rect(0, 0, 52, 67.5, 7, 'url(#paper)'),
      rect(7.5, 9, 21, 5, 2.5, '#2650D7'),
      rect(7.6, 17.8, 32.5, 3.6, 1.8, '#2650D72E'),
      rect(7.5, 42, 8.5, 17, 2.5, '#6C93FF'),
      rect(21, 34.3, 8.5, 24.7, 2.5, '#25CAD2'),
      rect(34.4, 27.5, 8.5, 31.5, 2.5, '#2650D7'),
    ].join(''),
  ),
  circle(55.5, 62.5, 13.5, 'url(#coin)'),
  path(symbolPath('bolt-fill', 400), '#FFFFFF', 'transform="translate(44.7 73.3) scale(.0225)"'),
].join('');

export const reportSheet = picture(74, 80, sheet);

/**
 * `strength` holds the opacity of the far and the near hills as two hex digits, which are appended
 * to a colour: `#2650D7` and `24` give `#2650D724`, about 14 percent. The colours of the hills
 * therefore need the form with six digits. `haze` ends in the sky's last colour, so that the hills
 * fade into the background.
 */
const looks = {
  light: {
    sky: ['#C9DBFA', '#FFFFFF'],
    haze: ['#FFFFFF00', '#FFFFFF'],
    far: '#2650D7',
    strength: ['24', '30'],
  },
  dark: {
    sky: ['#243F6A', '#16233A'],
    haze: ['#16233A00', '#16233A'],
    far: '#2650D7',
    strength: ['54', '3B'],
  },
};

/** The card that announces a new report, 225 x 299. The app adds a text above the sheet, and a button below. */
export function reportCard(theme: Theme) {
  // Later parts cover earlier ones: the haze lies over both hills but under the sheet, which stays
  // clear.
  const { sky, haze, far, strength } = looks[theme];
  return picture(
    225,
    299,
    [
      blend('sky', sky),
      blend('haze', haze, 'gradientUnits="userSpaceOnUse" x2="0" y1="150" y2="262"'),
      rect(0, 0, 225, 299, 0, 'url(#sky)'),
      path(`${ridge('0 190, 56 116 26, 92 150 14, 118 128 14, 225 214')}V299H0Z`, far + strength[0]),
      path(`${ridge('0 232, 54 203 28, 92 223 20, 175 138 32, 225 184')}V299H0Z`, '#25CAD2' + strength[1]),
      rect(0, 0, 225, 299, 0, 'url(#haze)'),
      moved('translate(71.5 101) scale(1.38)', sheet),
    ].join(''),
  );
}
