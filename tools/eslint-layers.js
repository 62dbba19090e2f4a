// The layers of the app as a lint rule: an import leads to the same layer or to a lower one, and never in a circle.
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

/** The panels are many: each family of them is a folder of its own, and `panel/routes` joins them. */
const folderOf = ([page, family, file]) => (page === 'panel' && file ? `panel/${family}/` : `${page}/`);

/** Those of the stand-in cloud, types included: above them stands what lies in `cloud` itself. */
const cloudLayers = ['handlers', 'pages', 'nearby', 'accounts', 'world'];

/** @returns the fault of an import, or undefined */
function faultOf(from, to, typeOnly) {
  const [fromTop, fromLayer, ...fromPage] = from;
  const [toTop, toLayer, ...toPage] = to;
  if (fromTop === 'cloud' && toTop === 'src' && !typeOnly) return 'cloud may import only types from src.';
  if (fromTop === 'cloud' && toTop === 'cloud' && !from.at(-1).endsWith('.test.ts')) {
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

/** What a module and its stand-in for browsers import. Screens that are fetched later do not count. */
function importsOf(module) {
  const files = endings.map((ending) => module + ending).filter(existsSync);
  return files.flatMap((file) => {
    const found = readFileSync(file, 'utf8').matchAll(/^(?:import|export|\}) .*'(\.[^']*)';$/gm);
    return Array.from(found, ([, to]) => path.resolve(path.dirname(file), to));
  });
}

/** `seen`: what was looked through already. */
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
      // A stand-in takes types from what it stands for.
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
