// @ts-check
// Measures what bench/*.ts measures, or only the files named: `npm run bench startup`.
import { readdirSync } from 'node:fs';
import { installPackages, installPrograms } from './setup.js';

await Promise.all([installPackages(), installPrograms()]);
/**
 * Loaded here because a static import would be resolved before the packages are installed.
 */
const tsx = await import('tsx/cjs/api');

const words = process.argv.slice(2);
const files = readdirSync(new URL('../bench', import.meta.url)).filter(
  // These measure nothing.
  (file) => file.endsWith('.ts') && !['params.ts', 'phone.ts', 'readme.ts'].includes(file),
);
let broken = false;
// Each file is awaited before the next, so two never measure at once.
for (const file of files.filter((file) => !words.length || words.some((word) => file.startsWith(word)))) {
  /** @type {import('../bench/startup')} */
  const { measure } = tsx.require(`../bench/${file}`, import.meta.url);
  const rows = await measure();
  console.table(
    Object.fromEntries(
      rows.map(({ what, value, unit, limit }) => [what, { value: round(value), unit, limit: limit ?? '' }]),
    ),
  );
  // Written as `!(value <= limit)` so that NaN breaks a limit too; `value > limit` would let it
  // pass.
  broken ||= rows.some(({ value, limit }) => limit !== undefined && !(value <= limit));
}
if (broken) console.error('A limit is broken.');
process.exit(broken ? 1 : 0);

/** @param {number} value */
function round(value) {
  // Keeps three significant digits, so 1234.5 is shown as 1230. Limits are compared with the
  // unrounded value.
  return Number(value.toPrecision(3));
}
