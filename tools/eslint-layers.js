// The layers of the app as a lint rule: an import leads to the same layer or to a lower one.
// Types may come from above, for nothing of them is left in the program.
const path = require('node:path');

const layers = ['app', 'pages', 'components', 'store', 'network', 'native', 'utils', 'config'];

/** The panels are many: each family of them is a folder of its own. */
const folderOf = ([page, family]) => (page === 'panel' ? `panel/${family}` : page);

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
  if (fromLayer === 'pages' && toLayer === 'pages' && folderOf(fromPage) !== folderOf(toPage)) {
    return 'A page folder must not import another one: meet through route names, events or src/components.';
  }
  const [above, below] = [layers.indexOf(fromLayer), layers.indexOf(toLayer)];
  if (above > below && below >= 0 && !typeOnly) {
    return `src/${fromLayer} must not import from src/${toLayer}, which lies above it.`;
  }
  return undefined;
}

const downwards = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const partsOf = (file) => path.relative(context.cwd, file).split(path.sep);
    const from = partsOf(context.filename);
    const check = (node, source, typeOnly = false) => {
      if (typeof source?.value !== 'string' || !source.value.startsWith('.')) return;
      const to = partsOf(path.resolve(path.dirname(context.filename), source.value));
      const message = faultOf(from, to, typeOnly);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: (node) => check(node, node.source, node.importKind === 'type'),
      ExportNamedDeclaration: (node) => check(node, node.source, node.exportKind === 'type'),
      ExportAllDeclaration: (node) => check(node, node.source, node.exportKind === 'type'),
      ImportExpression: (node) => check(node, node.source),
      CallExpression: (node) => node.callee.name === 'require' && check(node, node.arguments[0]),
    };
  },
};

module.exports = { rules: { downwards } };
