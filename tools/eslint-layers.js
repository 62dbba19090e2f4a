// A lint rule for the app's layers: files import only from their own layer or lower ones, and never in a circle.
const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');

const layers = [
  'app',
  'pages',
  'components',
  'navigation',
  'store',
  'network',
  'native',
  'utils',
  'config',
  'contract',
  'images',
];

/** The folder that others may not import from. `panel` is large, so each family of panels has its own. */
const folderOf = ([page, family, file]) => (page === 'panel' && file ? `panel/${family}/` : `${page}/`);

/** The layers of the stand-in cloud. Files directly in `cloud` are above all of them. */
const cloudLayers = ['handlers', 'pages', 'nearby', 'accounts', 'world'];

/** @returns the fault of an import, or undefined */
function faultOf(from, to, typeOnly) {
  const [fromTop, fromLayer, ...fromPage] = from;
  const [toTop, toLayer, ...toPage] = to;
  const isTest = from.at(-1).endsWith('.test.ts');
  if (fromTop === 'cloud' && toTop === 'src' && !typeOnly && !isTest)
    return 'cloud may import only types from src.';
  if (fromTop === 'cloud' && toTop === 'cloud' && !isTest) {
    const isUpwards = cloudLayers.indexOf(fromLayer) > cloudLayers.indexOf(toLayer);
    return isUpwards ? `cloud/${fromLayer} must not import what lies above it.` : undefined;
  }
  if (fromTop !== 'src') return undefined;
  if (toTop === 'cloud') return 'src must not import from cloud.';
  if (toTop !== 'src') return undefined;
  if (fromLayer === 'pages' && toLayer === 'pages' && !folderOf(toPage).startsWith(folderOf(fromPage))) {
    return 'A page folder must not import another one: meet through route names, events or src/components.';
  }
  const [above, below] = [layers.indexOf(fromLayer), layers.indexOf(toLayer)];
  if (above > below && below >= 0) {
    return `src/${fromLayer} must not import from src/${toLayer}, which lies above it.`;
  }
  return undefined;
}

const endings = ['.ts', '.tsx', '.web.ts', '.web.tsx', '/index.ts'];

/** All imports of a module and its browser version, except screens that load later. */
function importsOf(module) {
  const files = endings.map((ending) => module + ending).filter(existsSync);
  return files.flatMap((file) => {
    const found = readFileSync(file, 'utf8').matchAll(/^(?:import|export|\}) .*'(\.[^']*)';$/gm);
    return Array.from(found, ([, to]) => path.resolve(path.dirname(file), to));
  });
}

/** `seen` collects the modules that were already searched. */
function leadsTo(goal, from, seen) {
  if (from === goal) return true;
  if (seen.has(from)) return false;
  seen.add(from);
  return importsOf(from).some((next) => leadsTo(goal, next, seen));
}

const downwards = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const partsOf = (file) => path.relative(context.cwd, file).split(path.sep);
    const module = context.filename.replace(/(\/index)?(\.web)?\.tsx?$/, '');
    const from = partsOf(context.filename);
    const seen = new Set();
    const check = (source, typeOnly, isAtStart) => {
      if (typeof source?.value !== 'string' || !source.value.startsWith('.')) return;
      const target = path.resolve(path.dirname(context.filename), source.value);
      const to = partsOf(target);
      // A browser version may import types from the file that it replaces.
      const isCircle = isAtStart && target !== module && leadsTo(module, target, seen);
      const message =
        faultOf(from, to, typeOnly) ?? (isCircle && 'These files import each other in a circle.');
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: (node) => check(node.source, node.importKind === 'type', true),
      ExportNamedDeclaration: (node) => check(node.source, node.exportKind === 'type', true),
      ExportAllDeclaration: (node) => check(node.source, node.exportKind === 'type', true),
      ImportExpression: (node) => check(node.source),
      CallExpression: (node) => node.callee.name === 'require' && check(node.arguments[0]),
    };
  },
};

module.exports = { rules: { downwards } };
