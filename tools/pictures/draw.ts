// Helpers for drawing: pieces of SVG, and the conversion from SVG to PNG.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

/** The cloud draws each picture for the light and the dark theme, or one that suits `both`. */
export type Look = 'day' | 'night' | 'both';

/** The outline of a symbol by its file name in the package, in the box 0 -960 960 960. */
export function symbolPath(name: string, weight: 300 | 400) {
  const packages = join(__dirname, '../../node_modules/@material-symbols');
  const svg = readFileSync(join(packages, `svg-${weight}/rounded/${name}.svg`), 'utf8');
  return svg.match(/ d="([^"]+)"/)![1];
}

/** The app's font for digits. Without system fonts, texts look the same on every machine. */
const figures = join(
  __dirname,
  '../../node_modules/@expo-google-fonts/barlow/500Medium/Barlow_500Medium.ttf',
);

/** @returns a PNG of that width */
export const render = (svg: string, width: number) =>
  new Resvg(svg, {
    fitTo: { mode: 'width', value: width },
    font: { loadSystemFonts: false, fontFiles: [figures] },
  })
    .render()
    .asPng();

export const picture = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${content}</svg>`;

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, color: string, width: number) =>
  path(d, 'none', `stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`);

export const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

export const rect = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

export const moved = (transform: string, content: string) => `<g transform="${transform}">${content}</g>`;

/** A gradient for the paint `url(#id)`, from top to bottom unless `along` says otherwise. */
export const blend = (id: string, colors: string[], along = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${along}>${colors
    .map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;
