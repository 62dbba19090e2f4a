import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import ts from 'typescript';
import { expect, test } from 'vitest';
import { allTabs, type RouteName, type StackName } from '../navigation/routes';
import { screens } from './screens';

/** Ways to a screen that their stack lacks, whose buttons do not show there. */
const hidden = [
  // Only a room's own page lists one room's devices.
  'Home: components/cards/DeviceListView > RoomSelectDevice',
  // Only the staff's lists, under 我的, open orders that wait to be handled.
  'Home: pages/afterService/IssueDetail > HandleIssues',
  'Home: pages/afterService/IssueDetail > RequestForDebug',
  'Room: pages/afterService/IssueDetail > HandleIssues',
  'Room: pages/afterService/IssueDetail > RequestForDebug',
  // A gateway that was just added is shown without its kind.
  'Home: pages/gateway/GroupManageList > ZigbeeConfigWifi',
  'Room: pages/gateway/GroupManageList > ZigbeeConfigWifi',
  // Panels have no header buttons without the cloud.
  'Login: components/panel/Panel > DeviceSetting',
  'Login: components/panel/Panel > Setting_Share',
  // The automations of a scene are chosen and switched, not opened.
  'User: components/cards/SmartCard > AddSmart',
  // What a device depends on is only picked.
  'User: pages/smart/results/ExecuteDevice > ExecuteDeviceList',
];

const stacks: StackName[] = ['Login', ...allTabs];
const isScreen = (name: string): name is RouteName => name in screens;
/** Its tab leads there from every stack. */
const isFirst = (name: RouteName) => stacks.some((stack) => stack === name);

interface Code {
  /** Files that it imports, now or later. */
  uses: Set<string>;
  /** Screens that it names, which is how it opens them; with the stack, where that is another tab's. */
  ways: { to: RouteName; stack?: StackName }[];
  /** In a table of screens, what each row loads. */
  rows: Map<string, Code>;
}

function read(file: string, from: ts.Node): Code {
  const code: Code = { uses: new Set(), ways: [], rows: new Map() };
  const note = (text: string) => {
    const target = path.resolve(path.dirname(file), text);
    const used = text.startsWith('.') && [`${target}.ts`, `${target}.tsx`].find(existsSync);
    if (used) code.uses.add(used);
    else if (isScreen(text) && !isFirst(text)) code.ways.push({ to: text });
  };
  const visit = (node: ts.Node): void => {
    // Types open nothing.
    if (ts.isTypeNode(node) || ts.isInterfaceDeclaration(node) || ts.isModuleDeclaration(node)) return;
    if (ts.isImportDeclaration(node) && node.importClause?.phaseModifier) return;
    if (ts.isCallExpression(node) && /\bswitchTab$/.test(node.expression.getText())) {
      const [tab, to] = node.arguments.map((each) => ts.isStringLiteral(each) && each.text);
      if (to) code.ways.push({ to: to as RouteName, stack: tab as StackName });
      return;
    }
    if (ts.isPropertyAssignment(node)) {
      const name = node.name.getText();
      if (file.endsWith('/routes.ts')) return void code.rows.set(name, read(file, node.initializer));
      note(name);
    }
    if (ts.isStringLiteral(node)) note(node.text);
    ts.forEachChild(node, visit);
  };
  visit(from);
  return code;
}

const known = new Map<string, Code>();

function codeOf(file: string): Code {
  const source = () => ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest, true);
  const code = known.get(file) ?? read(file, source());
  known.set(file, code);
  return code;
}

test('every button finds its screen in the stack that is open', () => {
  const tables = ts.sys.readDirectory('src/pages', ['.ts'], [], ['**/routes.ts']).map(codeOf);
  /** Rows without a file of their own share the one that their table names. */
  const filesOf = (screen: string) => {
    const { rows, uses } = tables.find(({ rows }) => rows.has(screen))!;
    const own = rows.get(screen)!.uses;
    return new Set(own.size ? own : uses);
  };

  const deadEnds = new Set<string>();
  const open = new Set(stacks.map((stack) => `${stack} ${stack}`));
  // Both sets grow while they are gone through.
  for (const place of open) {
    const [here, screen] = place.split(' ') as [StackName, RouteName];
    const files = filesOf(screen);
    for (const file of files) {
      const { uses, ways } = codeOf(file);
      uses.forEach((each) => files.add(each));
      for (const { to, stack = here } of ways) {
        if (screens[to].stacks.includes(stack)) open.add(`${stack} ${to}`);
        else deadEnds.add(`${stack}: ${path.relative('src', file).replace(/\.tsx?$/, '')} > ${to}`);
      }
    }
  }
  expect([...deadEnds].sort()).toEqual([...hidden].sort());
});
