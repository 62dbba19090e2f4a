// @ts-check
// Runs every check, or only those whose names begin with one of the given words: `npm test lint types`.
import { buildWeb, expoExport, installChromium, installPackages, run } from './setup.js';

/** @param {string} name @param {string[]} suffixes of the files that stand for others there */
const types = (name, suffixes) => () =>
  run([
    'tsc',
    '--incremental',
    '--moduleSuffixes',
    suffixes.join(),
    '--tsBuildInfoFile',
    `node_modules/.cache/types-${name}`,
  ]);

/** Each group runs at once; the browser tests have the processor to themselves. */
const groups = [
  {
    'types for the browser': types('browser', ['.web', '']),
    'types for Android': types('android', ['.android', '.native', '']),
    'types for iOS': types('ios', ['.ios', '.native', '']),
    lint: () =>
      run([
        'eslint',
        '--max-warnings',
        '0',
        '--cache',
        '--cache-location',
        'node_modules/.cache/eslint',
        '.',
      ]),
    format: () => run(['prettier', '--check', '--log-level', 'warn', '.']),
    'unit tests': () => run(['vitest', 'run']),
    'build for the browser': () => buildWeb().then(() => ({ ok: true, output: '' })),
    'build for phones': () => run(expoExport(['android', 'ios'], 'dist/phones')),
  },
  { 'browser tests': () => run(['playwright', 'test']) },
];

/** The lines in which a test runner counts. */
const closingLines = /^ *(Test Files|Tests) .*|^ *\d+ (passed|failed|flaky|skipped|did not run)\b.*/gm;

const words = process.argv.slice(2);
const count = { passed: 0, failed: 0 };

/** @param {string} name @param {() => Promise<{ ok: boolean, output: string }>} check */
async function report(name, check) {
  const started = Date.now();
  const { ok, output } = await check().catch((error) => ({ ok: false, output: String(error.message) }));
  count[ok ? 'passed' : 'failed'] += 1;
  console.log(`${ok ? '✓' : '✗'} ${name}  ${((Date.now() - started) / 1000).toFixed(1)} s`);
  if (!ok) console.log(output);
  else if (name.endsWith('tests')) console.log(output.match(closingLines)?.join('\n'));
}

process.env.NO_COLOR = '1';
await Promise.all([installPackages(), installChromium()]);
for (const group of groups) {
  const chosen = Object.entries(group).filter(
    ([name]) => !words.length || words.some((word) => name.startsWith(word)),
  );
  await Promise.all(chosen.map(([name, check]) => report(name, check)));
}
console.log(`${count.passed} passed, ${count.failed} failed`);
process.exitCode = count.failed || !count.passed ? 1 : 0;
