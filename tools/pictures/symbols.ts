// Writes the app's symbols, which symbols.txt lists by name: `npm run icons`.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import svgpath from 'svgpath';
import { symbolPath } from './draw';

/** `NAME-thin` is a symbol's finer form, for large symbols on a disc. */
const pathOf = (name: string) =>
  name.endsWith('-thin') ? symbolPath(name.slice(0, -5), 300) : symbolPath(name, 400);

/** In whole units, an outline is a quarter shorter without a visible change. */
function rowOf(name: string) {
  try {
    return `  ${JSON.stringify(name)}: '${svgpath(pathOf(name)).rel().round(0)}',`;
  } catch {
    console.error(`There is no symbol "${name}" in Material Symbols.`);
    process.exit(1);
  }
}

const names = readFileSync(join(__dirname, 'symbols.txt'), 'utf8').split(/\s+/).filter(Boolean);
const rows = [...new Set(names)].sort().map(rowOf);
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
