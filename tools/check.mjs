// @ts-check
// Runs every check, or only those whose names begin with one of the given words: `npm test lint types`.
import { cpSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { buildPrograms, buildWeb, installPackages, installPrograms, root, run } from './setup.js';

const cache = 'node_modules/.cache';

/** In the browser, `X.web.ts` replaces `X.ts` without any import saying so. Checks that both export the same types. */
async function standIns() {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const modules = files.flatMap((file) => {
    const [, name, variant, extension] = file.match(/^(.+)\.(web|ios|android|native)\.(tsx?)$/) ?? [];
    if (files.includes(`${name}.${extension}`)) return [{ name, variant }];
    const hidden = files.find((other) => other === `${name}.ts` || other === `${name}.tsx`);
    if (hidden)
      throw new Error(`${file} and ${hidden} need the same ending: Metro takes X.ts before X.web.tsx.`);
    return [];
  });
  const lines = modules.map(
    ({ name, variant }, i) => `import type * as Common${i} from '../../../src/${name}';
import type * as Variant${i} from '../../../src/${name}.${variant}';
null! as typeof Variant${i} satisfies typeof Common${i};
`,
  );
  const folder = `${cache}/stand-ins`;
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${folder}/index.ts`, lines.join(''));
  writeFileSync(
    `${folder}/tsconfig.json`,
    '{ "extends": "../../../tsconfig.json", "files": ["index.ts", "../../../src/contract/index.ts"], "exclude": [] }',
  );
  return run(['tsc', '-p', folder]);
}

/** All permissions that the app may need on Android. `blockedPermissions` in app.json refuses those of packages. */
const rights = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'RECORD_AUDIO',
  'VIBRATE',
  // Up to Android 9, the camera needs this to store photos.
  'WRITE_EXTERNAL_STORAGE',
];

/** Checks that all packages work in the Android and iOS projects that Expo generates. */
async function nativeProjects() {
  const folder = `${cache}/phones`;
  rmSync(folder, { recursive: true, force: true });
  for (const part of ['app.json', 'package.json', 'assets', 'tools/androidManifest.js'])
    cpSync(part, `${folder}/${part}`, { recursive: true });
  const made = await run(['expo', 'prebuild', '--no-install', folder], { CI: '1', EXPO_OFFLINE: '1' });
  if (!made.ok) return made;

  const manifest = readFileSync(`${folder}/android/app/src/main/AndroidManifest.xml`, 'utf8');
  const asked = [...manifest.matchAll(/<uses-permission(?!.*"remove").*permission\.(\w+)"/g)].map(
    ([, right]) => right,
  );
  const problems = [
    ...asked.filter((right) => !rights.includes(right)).map((right) => `Nothing uses ${right}.`),
    ...rights.filter((right) => !asked.includes(right)).map((right) => `Nobody declares ${right}.`),
  ];
  if (!/<queries>.*"tel".*<\/queries>/s.test(manifest)) problems.push('No phone would say that it can dial.');
  const plist = readFileSync(`${folder}/ios/app/Info.plist`, 'utf8');
  if (!plist.includes('NSLocalNetworkUsageDescription')) problems.push('No reason for the local network.');
  // The English default texts of packages, where app.json gives no reason in Chinese.
  for (const reason of plist.match(/Allow \$.*(?=<)/g) ?? []) problems.push(`Not in Chinese: ${reason}`);
  return { ok: !problems.length, output: problems.join('\n') };
}

/** The checks of a group run together. Tests of the builds come last, to have the processor to themselves. */
const groups = [
  {
    types: () => run(['tsc', '--incremental', '--tsBuildInfoFile', `${cache}/types`]),
    'types of stand-ins': standIns,
    lint: () => run(['eslint', '--max-warnings', '0', '--cache', '--cache-location', `${cache}/eslint`, '.']),
    format: () => run(['prettier', '--check', '--log-level', 'warn', '.']),
    'unit tests': () => run(['vitest', 'run']),
    'build for the browser': () => buildWeb().then(() => ({ ok: true, output: '' })),
    'build for phones': () => buildPrograms().then(() => ({ ok: true, output: '' })),
    'native projects': nativeProjects,
  },
  {
    'browser tests': () => run(['playwright', 'test']),
    'phone tests': () => run(['vitest', 'run', '--config', 'phones/vitest.config.mts']),
  },
];

/** The lines in which a test runner sums up its results. */
const closingLines = /^ *(Test Files|Tests) .*|^ *\d+ (passed|failed|flaky|skipped|did not run)\b.*/gm;

const words = process.argv.slice(2);
const isChosen = (/** @type {string} */ name) => !words.length || words.some((word) => name.startsWith(word));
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
process.chdir(root);
const needsPrograms = ['build for phones', 'browser tests', 'phone tests'].some(isChosen);
await Promise.all([installPackages(), needsPrograms && installPrograms()]);
for (const group of groups) {
  const chosen = Object.entries(group).filter(([name]) => isChosen(name));
  await Promise.all(chosen.map(([name, check]) => report(name, check)));
}
console.log(`${count.passed} passed, ${count.failed} failed`);
process.exitCode = count.failed || !count.passed ? 1 : 0;
