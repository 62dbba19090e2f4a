import { type, type TextKind } from '../config/look';

/** About as wide as it is drawn: Chinese characters are square, others narrower. */
export const textWidth = (text: string, kind: TextKind) =>
  [...text].reduce((width, sign) => width + (sign > '\u2E7F' ? 1 : 0.65) * type[kind].fontSize, 0);

/**
 * How high a row is whose name takes a second line where it needs one. A long list must know that of rows which it has
 * not drawn yet.
 */
export const heightWith = (height: number, name: string, kind: TextKind, width: number) =>
  textWidth(name, kind) > width ? height + type[kind].lineHeight : height;
