// @ts-check
// Shared by all commands: installs packages and a browser, and builds the app. Needs nothing but Node itself.
const { spawn, spawnSync } = require('node:child_process');
const { createHash, randomUUID } = require('node:crypto');
const {
  existsSync,
  mkdirSync,
  readFileSync,
  readdirSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} = require('node:fs');
const { createServer } = require('node:net');
const { delimiter, dirname, join } = require('node:path');

const root = join(__dirname, '..');

/** Adds the installed packages' programs to the PATH. @param {Record<string, string>} [env] */
const environment = (env) => ({
  ...process.env,
  EXPO_NO_TELEMETRY: '1',
  PATH: join(root, 'node_modules/.bin') + delimiter + process.env.PATH,
  ...env,
});

/**
 * Runs a program, which may be one of an installed package, and collects its output.
 * @param {string[]} command
 * @param {Record<string, string>} [env]
 * @returns {Promise<{ ok: boolean, output: string }>}
 */
function run([program, ...args], env) {
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(program, args, {
      cwd: root,
      env: environment(env),
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text) => (output += text));
    }
    child.on('error', (error) => resolve({ ok: false, output: output + error.message }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

/** @param {string} file */
const readJson = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

/** Compares npm's record of the installed packages with package-lock.json. */
function packagesMissing() {
  const wanted = readJson(join(root, 'package-lock.json')).packages;
  const present = readJson(join(root, 'node_modules/.package-lock.json')).packages ?? {};
  return Object.keys(wanted).some(
    (path) => path && !wanted[path].optional && present[path]?.version !== wanted[path].version,
  );
}

async function installPackages() {
  if (!packagesMissing()) return;
  console.log('Installing packages …');
  const fresh = !existsSync(join(root, 'node_modules'));
  const { ok, output } = await run([
    'npm',
    fresh ? 'ci' : 'install',
    '--include=dev',
    '--no-audit',
    '--no-fund',
    '--prefer-offline',
  ]);
  if (!ok) throw new Error(`The packages could not be installed.\n${output}`);
}

/** Returns the port, or ends the command if another program uses it. @param {string | number} port */
async function claimPort(port) {
  const server = createServer();
  await new Promise((resolve) => {
    server.on('error', (error) => {
      console.error(`Port ${port} cannot be used (${error.message}). Choose another: PORT=8090 npm start`);
      process.exit(1);
    });
    server.listen(Number(port), () => server.close(resolve));
  });
  return Number(port);
}

/** The path of the first of these programs that this computer has. @param {string[]} names */
function findProgram(...names) {
  /** @type {string[]} */
  const folders = (process.env.PATH ?? '').split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

const findChromium = () =>
  process.env.CHROMIUM_PATH ||
  findProgram('chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable');

/** Tests need Chromium, a font with Chinese characters, and a C++ compiler for the phones' layout engine. */
async function installPrograms() {
  const hasFont = () => Boolean(spawnSync('fc-list', [':lang=zh-cn'], { encoding: 'utf8' }).stdout?.trim());
  const hasApt = existsSync('/usr/bin/apt-get');
  if (findChromium() && findProgram('c++') && (hasFont() || !hasApt)) return;
  if (hasApt) {
    console.log('Installing Chromium, a Chinese font and a C++ compiler …');
    const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run([...asRoot, 'apt-get', 'update'], env);
    const packages = ['chromium', 'fonts-noto-cjk', 'fontconfig', 'g++'];
    const { ok, output } = await run([...asRoot, 'apt-get', 'install', '-y', ...packages], env);
    if (!ok) console.error(output);
  }
  if (!findChromium()) {
    throw new Error('Chromium is needed: install it, or name its program in CHROMIUM_PATH.');
  }
  if (!findProgram('c++')) throw new Error('A C++ compiler is needed: install one.');
}

/** @param {string} path @returns {string[]} */
function filesUnder(path) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesUnder(join(path, name)));
}

/** @param {string} project */
function fingerprint(project) {
  const hash = createHash('sha1');
  const shared = [
    'package-lock.json',
    'metro.config.js',
    'phones/yoga.cpp',
    'tools/setup.js',
    'tools/writeShapes.js',
    '.env',
    '.env.local',
  ];
  const own = [
    'package.json',
    'app.json',
    'app.config.ts',
    'index.ts',
    'index.tsx',
    'assets',
    'public',
    'src',
  ];
  for (const file of [...shared, ...own.map((name) => join(project, name))]) {
    for (const path of filesUnder(join(root, file))) {
      // The build itself rewrites `shapes.js`.
      if (!/\.test\.tsx?$|\bshapes\.js$/.test(path))
        hash.update(path.slice(root.length)).update(readFileSync(path));
    }
  }
  for (const name of Object.keys(process.env).sort()) {
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${process.env[name]}`);
  }
  return hash.digest('hex').slice(0, 12);
}

/**
 * Builds a project unless the same sources were built before, and returns the build's folder.
 * Each build has its own folder, so that running servers keep their files.
 * @param {string} builds folder for the project's builds, in `dist`
 * @param {string} project folder with the app's package.json, from the root
 * @param {(folder: string) => Promise<void>} make
 */
async function buildOnce(builds, project, make) {
  builds = join(root, 'dist', builds);
  const before = fingerprint(project);
  const target = join(builds, before);
  if (existsSync(target)) return target;

  const draft = join(builds, `draft-${randomUUID()}`);
  await make(draft);
  // The sources have changed during the build, so it must not be reused for the old ones.
  if (fingerprint(project) !== before) return draft;
  try {
    renameSync(draft, target);
  } catch (error) {
    if (!existsSync(target)) throw error;
    rmSync(draft, { recursive: true }); // Another command built the same at the same time.
  }
  prune(builds);
  return target;
}

/** The browser version. @param {string} [project] */
const buildWeb = (project = '.') =>
  buildOnce(join('web', project === '.' ? 'app' : project), project, async (draft) => {
    console.log(project === '.' ? 'Building the browser version …' : `Building ${project} …`);
    const { ok, output } = await run(expoExport(['web'], draft, project), { NODE_ENV: 'production' });
    if (!ok) throw new Error(`The browser version could not be built.\n${output}`);
    // Other projects are only built for comparison, without our optimizations.
    if (project !== '.') return;
    deferSharedCode(draft);
    divideMainFile(draft);
    compileAhead(draft);
  });

/** A module in a built file, with its id and the ids of the modules that it imports. @param {string} code */
function readModule(code) {
  const [, id, uses] = code.match(/,(\d+),(\[[\d,]*\]|\{.*?\})\);?\s*$/) ?? [];
  if (!id) throw new Error('A built module has another form than it had.');
  const { paths, ...used } = JSON.parse(uses);
  // Modules with a path load later, on demand.
  return { id: Number(id), code, uses: Object.values(used).filter((number) => !(number in (paths ?? {}))) };
}

/**
 * The build puts all code that several screens share into one file. This splits off the part that the home page needs;
 * `src/native/sharedCode.web.ts` loads both parts in time.
 * @param {string} build
 */
function deferSharedCode(build) {
  const page = join(build, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [script, shared] = html.match(/<script src="([^"]+\/__common-[^"]+)" defer><\/script>/) ?? [];
  if (!script || !shared) throw new Error('The file of shared code was not found in index.html.');
  const folder = dirname(shared);
  const home = readdirSync(join(build, folder)).find((name) => name.startsWith('Home-'));
  /** @param {string} address */
  const modulesOf = (address) =>
    readFileSync(join(build, address), 'utf8')
      .split(/^(?=__d\()/m)
      .map(readModule);

  const modules = modulesOf(shared);
  const needs = new Map(modules.map(({ id, uses }) => [id, uses]));
  const needed = new Set(modulesOf(`${folder}/${home}`).flatMap(({ uses }) => uses));
  // The loop also visits the ids that it adds.
  for (const id of needed) for (const use of needs.get(id) ?? []) needed.add(use);
  /** @param {string} name @param {boolean} isEarly */
  const write = (name, isEarly) => {
    const chosen = modules.filter(({ id }) => needed.has(id) === isEarly);
    const code = chosen.map((module) => module.code).join('');
    const address = `${folder}/${name}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(build, address), code);
    return address;
  };
  const files = {
    dashboard: `${folder}/${home}`,
    early: write('__early', true),
    late: write('__late', false),
  };
  rmSync(join(build, shared));
  const data = Object.entries(files).map(([name, address]) => ` data-${name}="${address}"`);
  writeFileSync(page, html.replace(script, '').replace('<html', `<html${data.join('')}`));
}

/** Splits the main file, because Chromium compiles several files in parallel while they load. @param {string} build */
function divideMainFile(build) {
  const page = join(build, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [script, address] = html.match(/<script src="([^"]+\/index-[^"]+)" defer><\/script>/) ?? [];
  if (!script || !address) throw new Error('The main file was not found in index.html.');
  const code = readFileSync(join(build, address), 'utf8');
  const parts = [''];
  for (const module of code.split(/^(?=__d\()/m)) {
    if (parts[0].length > code.length / 4) parts.unshift('');
    parts[0] += module;
  }
  const scripts = parts.reverse().map((part, index) => {
    const own = address.replace('.js', `-${index}.js`);
    writeFileSync(join(build, own), part);
    return script.replace(address, own);
  });
  rmSync(join(build, address));
  writeFileSync(page, html.replace(script, scripts.join('')));
}

/**
 * Tells Chromium to compile the main file's parts and the chart library in the background while they load. Otherwise
 * the page's own thread compiles each function at its first use.
 * @param {string} build
 */
function compileAhead(build) {
  const folder = join(build, '_expo/static/js/web');
  for (const name of readdirSync(folder).filter((name) => /^(index|ChartCanvas)-/.test(name))) {
    const file = join(folder, name);
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
}

/** @param {string[]} platforms @param {string} folder @param {string[]} options such as another project's folder */
function expoExport(platforms, folder, ...options) {
  const chosen = platforms.flatMap((platform) => ['--platform', platform]);
  return ['expo', 'export', ...chosen, '--output-dir', folder, ...options];
}

/** A made-up address for builds that are only tested, since builds for phones need one. */
const EXPO_PUBLIC_HOST = 'https://cloud.example';

/** The app's code as phones get it, for inspection only. @param {string[]} platforms @param {string} folder */
const buildForPhones = (platforms, folder) => run(expoExport(platforms, folder), { EXPO_PUBLIC_HOST });

/** Compiles React Native's own layout engine for Node. @param {string} target */
async function buildLayoutEngine(target) {
  const engine = join(root, 'node_modules/react-native/ReactCommon/yoga');
  const sources = filesUnder(join(engine, 'yoga')).filter((file) => file.endsWith('.cpp'));
  const headers = [engine, join(root, 'node_modules/node-api-headers/include')];
  const own = join(root, 'phones/yoga.cpp');
  const options = ['-std=c++20', '-O2', '-fPIC', '-shared', ...headers.map((folder) => `-I${folder}`)];
  // Node itself brings the functions that the engine calls.
  if (process.platform === 'darwin') options.push('-undefined', 'dynamic_lookup');
  const { ok, output } = await run(['c++', ...options, own, ...sources, '-o', target]);
  if (!ok) throw new Error(`The layout engine could not be compiled.\n${output}`);
}

/**
 * The app's code for phones in a form that Node can run, and the engine that places its views. The compiler of the
 * phones' engine checks the code, too.
 */
const buildPrograms = () =>
  buildOnce('phones', '.', async (draft) => {
    console.log('Building the programs of both phones …');
    const platforms = ['android', 'ios'];
    const command = expoExport(platforms, draft, '--no-bytecode', '--no-minify');
    mkdirSync(draft, { recursive: true });
    const [made] = await Promise.all([
      run(command, { EXPO_PUBLIC_HOST }),
      buildLayoutEngine(join(draft, 'yoga.node')),
    ]);
    if (!made.ok) throw new Error(`The app could not be built for phones.\n${made.output}`);
    const systems = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
    const system = systems[/** @type {keyof typeof systems} */ (process.platform)];
    const compiler = join(root, 'node_modules/hermes-compiler/hermesc', system, 'hermesc');
    const compiled = await Promise.all(
      platforms.map((platform) => {
        const program = filesUnder(join(draft, '_expo/static/js', platform))[0];
        return run([compiler, '-O0', '-w', '-emit-binary', '-out', `${draft}/${platform}.hbc`, program]);
      }),
    );
    const refused = compiled.find(({ ok }) => !ok);
    if (refused) throw new Error(`The phones' engine refuses the program.\n${refused.output}`);
  });

/** Deletes old builds, but keeps the last ten, which running servers may still use. @param {string} builds */
function prune(builds) {
  const folders = readdirSync(builds).map((name) => join(builds, name));
  const byAge = folders.sort((a, b) => statSync(b).mtimeMs - statSync(a).mtimeMs);
  for (const folder of byAge.slice(10)) rmSync(folder, { recursive: true, force: true });
}

module.exports = {
  buildForPhones,
  buildPrograms,
  buildWeb,
  claimPort,
  environment,
  findChromium,
  installPackages,
  installPrograms,
  root,
  run,
};
