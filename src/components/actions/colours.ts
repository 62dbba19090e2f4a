import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';

/** The entry that opens the color page. */
export const otherColour: ActionOption = { id: '', text: '自定义' };

export const isColourLine = ({ attrubuteName, executeKey }: ExecuteAttribute) =>
  attrubuteName === 'color-light' && executeKey === 'color';

const level = '(25[0-5]|2[0-4]\\d|1?\\d?\\d)';
const levels = `${level},${level},${level}`;
/** Every form of a color that devices take: #f80, rgb(255,136,0), rgba(255,136,0,0.5). */
export const colourForms = new RegExp(
  `^(#([\\da-f]{3}){1,2}|rgb\\(${levels}\\)|rgba\\(${levels},(1|1\\.0|0\\.\\d)\\))$`,
  'i',
);

/** Whether a text is a color, in one of these forms. */
export const isColour = (text: string) => colourForms.test(text);

/** How bright a color looks, from 0 to 1. */
function lightness(colour: string): number {
  const hex = colour.slice(1).replace(/^(.)(.)(.)$/, '$1$1$2$2$3$3');
  const [red, green, blue] = colour.startsWith('#')
    ? [0, 2, 4].map((place) => parseInt(hex.slice(place, place + 2), 16))
    : colour.match(/\d+/g)!.map(Number);
  return (0.3 * red + 0.6 * green + 0.1 * blue) / 255;
}

/** Whether text in that color is readable on a card. */
export const isReadable = (colour: string, isDark: boolean) =>
  isDark ? lightness(colour) > 0.25 : lightness(colour) < 0.75;
