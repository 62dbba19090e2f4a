import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import ts from 'typescript';
import { expect, test } from 'vitest';
import { allTabs, type RouteName, type StackName } from '../navigation/routes';
import { screens } from './screens';

/** Allowed: the stack lacks the target screen, but the button that opens it never shows there. */
const hidden = [
  // `DeviceListView` offers this only on a room's own page.
  'Home: components/cards/DeviceListView > RoomSelectDevice',
  // Only the staff's lists, under 我的, open orders that wait to be handled.
  'Home: pages/afterService/IssueDetail > HandleIssues',
  'Home: pages/afterService/IssueDetail > RequestForDebug',
  'Room: pages/afterService/IssueDetail > HandleIssues',
  'Room: pages/afterService/IssueDetail > RequestForDebug',
  // Opened for a gateway that was just added, the screen lacks the `attributeType` that shows the button.
  'Home: pages/gateway/GroupManageList > ZigbeeConfigWifi',
  'Room: pages/gateway/GroupManageList > ZigbeeConfigWifi',
  // Signed out, panels have no header buttons.
  'Login: components/panel/Panel > DeviceSetting',
  'Login: components/panel/Panel > Setting_Share',
  // The automations of a scene are chosen and switched, not opened.
  'User: components/cards/SmartCard > AddSmart',
  // Here `ExecuteDevice` only picks the device that another one depends on.
  'User: pages/smart/results/ExecuteDevice > ExecuteDeviceList',
];

const stacks: StackName[] = ['Login', ...allTabs];
const isScreen = (name: string): name is RouteName => name in screens;
/** The first screen of a tab, which the tab bar opens from every stack. */
const isFirst = (name: RouteName) => stacks.some((stack) => stack === name);

interface Code {
  /** Files that the code imports, statically or lazily. */
  uses: Set<string>;
  /** Screens that the code names and so can open; `stack` where `switchTab` opens them in another tab. */
  ways: { to: RouteName; stack?: StackName }[];
  /** Only of a `routes.ts`: the code in the row of each screen. */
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
    // A screen's name in a type opens nothing.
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
  /** A screen whose row imports no file is in the file that its table imports. */
  const filesOf = (screen: string) => {
    const { rows, uses } = tables.find(({ rows }) => rows.has(screen))!;
    const own = rows.get(screen)!.uses;
    return new Set(own.size ? own : uses);
  };

  const deadEnds = new Set<string>();
  const open = new Set(stacks.map((stack) => `${stack} ${stack}`));
  // Both loops add to the set that they iterate over.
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
