// @ts-check
// Turns the types in `src/contract` into a table, to which `src/network/answers.ts` fits the answers of the cloud.
// The settings of Metro and Vitest call this file, so the table exists before the app is built or tested.
const { existsSync, readFileSync, readdirSync, renameSync, watch, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const ts = require('typescript');

const contract = join(__dirname, '../src/contract');
const table = join(__dirname, '../src/network/shapes.js');

const { BooleanLike, Intersection, Null, NumberLike, Object: Record, StringLike, Undefined } = ts.TypeFlags;

/** @type {[shape: string, flags: number][]} */
const plainShapes = [
  ['text', StringLike],
  ['number', NumberLike],
  ['flag', BooleanLike],
  ['plain', StringLike | NumberLike | BooleanLike],
];

function makeTable() {
  const files = readdirSync(contract, { recursive: true, encoding: 'utf8' });
  const program = ts.createProgram(
    files.filter((file) => file.endsWith('.ts')).map((file) => join(contract, file)),
    { strict: true, lib: ['lib.es5.d.ts'], types: [] },
  );
  const checker = program.getTypeChecker();
  /** @type {Map<string, number>} */
  const numbers = new Map();
  /** @type {string[]} */
  const records = [];

  /** A type as the table's code; 'any' leaves a value as it is. @param {ts.Type[]} types @returns {string} */
  function shapeOf(types) {
    const options = types.flatMap((type) => (type.isUnion() ? type.types : type));
    const given = options.filter(({ flags }) => !(flags & (Undefined | Null)));
    const all = (/** @type {(type: ts.Type) => unknown} */ test) => given.length > 0 && given.every(test);
    const [plain] = plainShapes.find(([, wanted]) => all(({ flags }) => flags & wanted)) ?? [];
    if (plain) return `'${plain}'`;
    if (all((type) => checker.isArrayType(type))) {
      const rows = given.flatMap((type) => checker.getTypeArguments(/** @type {ts.TypeReference} */ (type)));
      const hasGaps = rows.some((row) => row.isUnion() && row.types.some(({ flags }) => flags & Undefined));
      return hasGaps ? `[${shapeOf(rows)}, true]` : `[${shapeOf(rows)}]`;
    }
    const areRecords = all((type) => type.flags & (Record | Intersection) && !checker.isArrayType(type));
    return areRecords ? String(numberOf(given)) : `'any'`;
  }

  /** A record's place in the table, reserved first, since its fields may contain it. @param {ts.Type[]} types */
  function numberOf(types) {
    const name = types.map((type) => /** @type {ts.Type & { id: number }} */ (type).id).join();
    const known = numbers.get(name);
    if (known !== undefined) return known;
    const number = records.push('') - 1;
    numbers.set(name, number);
    /** @type {Map<string, ts.Type[]>} */
    const fields = new Map();
    for (const type of types) {
      for (const field of checker.getPropertiesOfType(type))
        fields.set(field.name, [...(fields.get(field.name) ?? []), checker.getTypeOfSymbol(field)]);
      const others = checker.getIndexInfoOfType(type, ts.IndexKind.String);
      if (others) fields.set('*', [others.type]);
    }
    const lines = Array.from(fields, ([field, kinds]) => `${JSON.stringify(field)}: ${shapeOf(kinds)}`);
    records[number] = `{ ${lines.filter((line) => !line.endsWith(`: 'any'`)).join(', ')} }`;
    return number;
  }

  const index = program.getSourceFile(join(contract, 'index.ts'));
  const exported =
    index && checker.getSymbolAtLocation(index)?.exports?.get(ts.escapeLeadingUnderscores('CloudApi'));
  if (!exported) throw new Error('src/contract/index.ts declares no CloudApi.');
  const results = checker.getPropertiesOfType(checker.getDeclaredTypeOfSymbol(exported)).map((request) => {
    const result = checker.getPropertyOfType(checker.getTypeOfSymbol(request), 'result');
    return `${request.name}: ${result ? shapeOf([checker.getTypeOfSymbol(result)]) : `'any'`},\n`;
  });
  const known = results.filter((line) => !line.endsWith(`: 'any',\n`));
  return `export const results = {\n${known.join('')}};\nexport const records = [\n${records.join(',\n')},\n];\n`;
}

function writeTable() {
  const text = makeTable();
  if (existsSync(table) && readFileSync(table, 'utf8') === text) return;
  // Renamed at the end, because other processes may read the table, or write it at the same time.
  const draft = `${table}.${process.pid}`;
  writeFileSync(draft, text);
  renameSync(draft, table);
}

/** Updates the table with every change of the contract while this process runs. */
function keepTable() {
  writeTable();
  /** @type {NodeJS.Timeout | undefined} */
  let pause;
  const onChange = () => {
    clearTimeout(pause);
    pause = setTimeout(writeTable, 100);
  };
  // One watcher for each folder: a recursive one would keep the process from ending.
  for (const folder of ['.', ...readdirSync(contract)]) watch(join(contract, folder), onChange).unref();
}

module.exports = { keepTable };
