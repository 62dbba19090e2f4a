// Writes the app's symbols, which symbols.txt lists by name: `npm run icons`.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { symbolPath } from './draw';

const steps: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, q: 4, t: 2 };

/**
 * Rounds an outline to whole units, which makes it a quarter shorter without a visible change. Absolute positions are
 * rounded, so that errors don't add up.
 */
function shorten(path: string) {
  let [at, start, written, writtenStart] = [
    [0, 0],
    [0, 0],
    [0, 0],
    [0, 0],
  ];
  let out = '';
  let last = '';
  for (const [, letter, rest] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    let command = letter.toLowerCase();
    const absolute = command !== letter;
    if (command === 'z') {
      [at, written, last] = [start, writtenStart, command];
      out += 'z';
      continue;
    }
    const numbers = (rest.match(/-?(\d*\.\d+|\d+)/g) ?? []).map(Number);
    for (let i = 0; i < numbers.length; i += steps[command]) {
      const points: number[][] = [];
      const [x, y] = absolute ? [0, 0] : at;
      if (command === 'h') points.push([x + numbers[i], at[1]]);
      else if (command === 'v') points.push([at[0], y + numbers[i]]);
      else for (let j = i; j < i + steps[command]; j += 2) points.push([x + numbers[j], y + numbers[j + 1]]);
      const rounded = points.map((point) => point.map(Math.round));
      const moves = rounded.flatMap((point) => point.map((value, axis) => value - written[axis]));
      const told = command === 'h' ? [moves[0]] : command === 'v' ? [moves[1]] : moves;
      out += (command === last ? ' ' : command) + told.join(' ');
      [at, written, last] = [points.at(-1)!, rounded.at(-1)!, command];
      if (command === 'm') [start, writtenStart, command] = [at, written, 'l'];
    }
  }
  return out.replace(/ -/g, '-');
}

/** `NAME-thin` is a symbol's finer form, for large symbols on a disc. */
const pathOf = (name: string) =>
  name.endsWith('-thin') ? symbolPath(name.slice(0, -5), 300) : symbolPath(name, 400);

const names = readFileSync(join(__dirname, 'symbols.txt'), 'utf8').split(/\s+/).filter(Boolean);
const rows = [...new Set(names)]
  .sort()
  .map((name) => `  ${JSON.stringify(name)}: '${shorten(pathOf(name))}',`);
writeFileSync(
  join(__dirname, '../../src/images/symbols.ts'),
  [
    '// Written by `npm run icons` from tools/pictures/symbols.txt. Material Symbols Rounded, Apache License 2.0.',
    '// prettier-ignore',
    'export const symbols = {',
    ...rows,
    '} as const;',
    '',
  ].join('\n'),
);
