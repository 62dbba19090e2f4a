import { type, type TextKind } from '../config/look';

/** Estimated width in points: Chinese characters are square, others narrower. */
export const textWidth = (text: string, kind: TextKind) =>
  [...text].reduce((width, sign) => width + (sign > '\u2E7F' ? 1 : 0.65) * type[kind].fontSize, 0);

/**
 * A row's height, with room for the second line of a long name. Long lists need the heights of rows that they haven't
 * drawn yet.
 */
export const heightWith = (height: number, name: string, kind: TextKind, width: number) =>
  textWidth(name, kind) > width ? height + type[kind].lineHeight : height;
