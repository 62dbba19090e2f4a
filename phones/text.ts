import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { LineBreaker } from 'linebreak';
import type { Drawn } from './drawing';
import type { Model } from './models';

/** A piece of text in one style. */
export interface Run {
  text: string;
  style: TextStyle;
}
interface TextStyle {
  fontSize?: number;
  fontFamily?: string;
  fontWeight?: string | number;
  lineHeight?: number;
  letterSpacing?: number;
  color?: unknown;
  textDecorationLine?: string;
}
export interface Line {
  runs: Run[];
  width: number;
  height: number;
  /** From the top of the text. */
  top: number;
  /** From the line's own top. */
  baseline: number;
  /** The middle of its first letters, from the top of the text. */
  middle: number;
}
export interface Paragraph {
  lines: Line[];
  width: number;
  height: number;
  /** True if an ellipsis stands for the rest. */
  isCut: boolean;
}

const { resolve } = createRequire(__filename);
const google = (family: string, face: string) =>
  resolve(`@expo-google-fonts/${family.toLowerCase()}/${face}/${family}_${face}.ttf`);
/** Android's font, one that is like the iPhone's, and the app's own. */
export const fontFiles: Record<string, string> = {
  Roboto400: google('Roboto', '400Regular'),
  Roboto700: google('Roboto', '700Bold'),
  Inter400: google('Inter', '400Regular'),
  Inter700: google('Inter', '700Bold'),
  Barlow_500Medium: google('Barlow', '500Medium'),
  Barlow_600SemiBold: google('Barlow', '600SemiBold'),
};
for (const [name, file] of Object.entries(fontFiles)) GlobalFonts.registerFromPath(file, name);

/** The CSS font of a text. */
export function fontOf({ fontFamily = '', fontSize = 14, fontWeight = 400 }: TextStyle, isIOS: boolean) {
  const weight = fontWeight === 'bold' || Number(fontWeight) >= 600 ? 700 : 400;
  const family = fontFamily in fontFiles ? fontFamily : `${isIOS ? 'Inter' : 'Roboto'}${weight}`;
  return `${weight} ${fontSize}px "${family}", "Noto Sans CJK SC"`;
}

/** Digits of equal width: otherwise it would depend on the time of day whether a date fits into its line. */
export const digitsOf = ({ fontFamily }: TextStyle) => (fontFamily ? 'normal' : 'tabular-nums');

/** The canvas pulls two of them together, which phones don't: an empty sign behind each keeps them apart. */
const marks = /[\u3000-\u303f\uff00-\uff65]/g;

const pen = createCanvas(1, 1).getContext('2d');
const known = new Map<string, { width: number; up: number; down: number }>();

/** The width of a text, and how far its font reaches over and below the line on which letters stand. */
function measure({ text, style }: Run, isIOS: boolean) {
  const font = fontOf(style, isIOS);
  const key = `${font} ${text}`;
  let found = known.get(key);
  if (!found) {
    pen.font = font;
    pen.fontVariantNumeric = digitsOf(style);
    const { width, fontBoundingBoxAscent, fontBoundingBoxDescent } = pen.measureText(
      text.replace(marks, '$&\u200b'),
    );
    found = { width, up: fontBoundingBoxAscent, down: fontBoundingBoxDescent };
    known.set(key, found);
  }
  return { ...found, width: found.width + (style.letterSpacing ?? 0) * text.length };
}

const chinese = /[\u2e80-\ua4cf\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef]/;

function heightOf({ text, style }: Run, { isIOS, scale }: Model) {
  const { fontSize = 14, fontFamily = '', lineHeight } = style;
  if (Number.isNaN(fontSize)) throw new Error(`No phone draws ${text} at the size NaN`);
  // Android rounds it up to whole pixels.
  if (lineHeight) return isIOS ? lineHeight : Math.ceil(lineHeight * scale - 0.001) / scale;
  // Otherwise it's that of the font, and phones have higher ones for Chinese.
  if (chinese.test(text)) return fontSize * (isIOS ? 1.4 : 1.448);
  return fontSize * (fontFamily in fontFiles ? 1.2 : isIOS ? 1.193 : 1.327);
}

/** The text of a view with the styles of the parts around each piece. */
export function runsOf({ props, children }: Drawn, around: TextStyle = {}): Run[] {
  const own = Object.entries(props).filter(([, value]) => value !== null && value !== undefined);
  const style = { ...around, ...Object.fromEntries(own) };
  return children.flatMap((child) =>
    child.name === 'RCTRawText' ? { text: String(child.props.text ?? ''), style } : runsOf(child, style),
  );
}

/** Breaks a text into lines, as the phone does. @param most The highest number of lines; 0 allows any. */
export function typeset(runs: Run[], room: number, most: number, model: Model): Paragraph {
  const { isIOS, scale } = model;
  const whole = runs.map(({ text }) => text).join('');
  const between = (from: number, to: number) => {
    let start = 0;
    return runs.flatMap(({ text, style }) => {
      const part = text.slice(Math.max(from - start, 0), Math.max(to - start, 0));
      start += text.length;
      return part ? { text: part, style } : [];
    });
  };
  const widthIn = (parts: Run[]) => parts.reduce((sum, run) => sum + measure(run, isIOS).width, 0);
  // Blanks where a line is wrapped hang over its end.
  const fits = (from: number, to: number) =>
    widthIn(between(from, from + whole.slice(from, to).trimEnd().length)) <= room + 0.01;

  const ends: number[] = [];
  let start = 0;
  let end = 0;
  const breakAt = (position: number) => ends.push((start = position));
  for (const { position } of new LineBreaker(whole)) {
    if (end > start && !fits(start, position)) breakAt(end);
    // A word that is longer than a line breaks anywhere.
    while (!fits(start, position)) {
      let stop = start + 1;
      while (fits(start, stop + 1)) stop += 1;
      if (stop >= position) break;
      breakAt(stop);
    }
    end = position;
    if (whole[position - 1] === '\n') breakAt(position);
  }
  if (start < whole.length || !ends.length || whole.endsWith('\n')) ends.push(whole.length);

  const isCut = most > 0 && ends.length > most;
  const isWrapped = (end: number) => end < whole.length && whole[end - 1] !== '\n';
  let height = 0;
  const lines = ends.slice(0, most || undefined).map((end, index): Line => {
    const from = ends[index - 1] ?? 0;
    let parts = between(
      from,
      from + whole.slice(from, end).replace(isWrapped(end) ? /\s+$/ : /\n$/, '').length,
    );
    if (isCut && index === most - 1) {
      const { style } = parts[0] ?? runs[0];
      let stop = end;
      do parts = [...between(from, stop), { text: '…', style }];
      while (widthIn(parts) > room && --stop > from);
    }
    const sizes = (parts.length ? parts : [{ text: '', style: runs[0]?.style ?? {} }]).map((run) => {
      const { up, down } = measure(run, isIOS);
      const high = heightOf(run, model);
      return { up: (high + up - down) / 2, down: (high - up + down) / 2, letters: (up - down) / 2 };
    });
    const top = height;
    const baseline = Math.max(...sizes.map(({ up }) => up));
    height += baseline + Math.max(...sizes.map(({ down }) => down));
    const middle = top + baseline - sizes[0].letters;
    return { runs: parts, width: widthIn(parts), height: height - top, top, baseline, middle };
  });
  const up = (points: number) => Math.ceil(points * scale - 0.01) / scale;
  // Android gives a wrapped text all the width there is.
  const width =
    !isIOS && ends.some(isWrapped)
      ? Math.floor(room * scale) / scale
      : Math.min(up(Math.max(...lines.map(({ width }) => width))), Math.max(room, 0));
  return { lines, width, height: up(height), isCut };
}
