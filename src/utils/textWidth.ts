import { type, type TextKind } from '../config/look';

/** A character's width as a share of the font size. Chinese characters are square. */
const widthOf = (sign: string) =>
  sign > '\u2E7F' ? 1 : /\d/.test(sign) ? 0.6 : /[\s\p{P}]/u.test(sign) ? 0.4 : 0.65;

/** Estimated width in points. A row may come without its name, whatever its type says. */
export const textWidth = (text: string | undefined, kind: TextKind) =>
  [...(text ?? '')].reduce((width, sign) => width + widthOf(sign) * type[kind].fontSize, 0);

/**
 * A row's height, with room for the second line of a long name. Long lists need the heights of rows that they haven't
 * drawn yet.
 */
export const heightWith = (height: number, name: string | undefined, kind: TextKind, width: number) =>
  textWidth(name, kind) > width ? height + type[kind].lineHeight : height;
