import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

/** The outline of a symbol by its file name in the package, in the box 0 -960 960 960. */
export function symbolPath(name: string, weight: 300 | 400) {
  const packages = join(__dirname, '../../node_modules/@material-symbols');
  const svg = readFileSync(join(packages, `svg-${weight}/rounded/${name}.svg`), 'utf8');
  return svg.match(/ d="([^"]+)"/)![1];
}

/** @returns a PNG of that width */
export const render = (svg: string, width: number) =>
  new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } })
    .render()
    .asPng();
