import { readFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';

/** The outline of a symbol by its file name in the package, in the box 0 -960 960 960. */
export function symbolPath(name: string, weight: 300 | 400) {
  const svg = readFileSync(require.resolve(`@material-symbols/svg-${weight}/rounded/${name}.svg`), 'utf8');
  return svg.match(/ d="([^"]+)"/)![1];
}

/** @returns a PNG of that width */
export const render = (svg: string, width: number) =>
  new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } })
    .render()
    .asPng();
