/*
 * Renders `Keypad` with the real layouts and store, clicks what a person would see, and checks
 * what reaches `onPress`. `open` starts each test and returns an array that fills as keys are
 * clicked, so tests read it after their clicks. The layout tests compare names with positions; the
 * others cover hiding, renaming, added keys and the limit on adding them.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { store } from '../../store';
import { Toast } from '../../utils/overlays';
import { Keypad, type KeyPress } from './Keypad';
import {
  ProtocolPanelLayouts,
  infrared,
  radio,
  RemoteTemplateTable,
  type Keypad as KeypadRow,
} from './keypads';

/**
 * `keypad` may be undefined because the layout tables are typed that way; the tests pass numbers
 * that exist.
 */
function open(
  keypad: KeypadRow | undefined,
  keys?: KeyRecord[],
  customKeys?: KeyRecord[],
  editing?: ComponentProps<typeof Keypad>['editing'],
) {
  const pressed: KeyPress[] = [];
  const press = (key: KeyPress) => void pressed.push(key);
  render(
    <Provider store={store}>
      <Keypad keypad={keypad!} keys={keys} customKeys={customKeys} editing={editing} onPress={press} />
    </Provider>,
  );
  return pressed;
}
const own: KeyRecord[] = [
  { btn: 1, name: '摇头', isConfig: true },
  { btn: 2, name: '定时', isConfig: 0 },
];
/**
 * Only the record at index 4 gets this name, so the test can expect 制冷 there, followed by 睡眠, the
 * template's own text for position 5.
 */
const renamed = ['', '', '', '', '制冷', ''].map((name, btn): KeyRecord => ({ btn, name }));

const buttons = () => screen.queryAllByRole('button');
/**
 * Keys with a label are known by it, the rest by the text they show.
 */
const nameOf = (button: HTMLElement) => button.getAttribute('aria-label') ?? button.textContent;

/**
 * Takes OK last, while a layout's `ring` lists it first: `[4, 2, 3, 6, 5]` there becomes `ring(2,
 * 3, 6, 5, 4)` here.
 */
const ring = (up: number, left: number, down: number, right: number, ok: number) =>
  `向上${up} 向左${left} 向下${down} 向右${right} OK${ok}`;
const player = `ON0 OFF1 ${ring(2, 3, 6, 5, 4)} 音量减8 返回上级9 音量加7`;

test.each([
  ['controller 1', ProtocolPanelLayouts[1], 'ON0 OFF1'],
  ['controller 2', ProtocolPanelLayouts[2], 'ON0 OFF1 音量加2 音量减3'],
  ['controller 3', ProtocolPanelLayouts[3], player],
  ['controller 4', ProtocolPanelLayouts[4], player],
  ['template 21', RemoteTemplateTable[21], '伸出0 暂停1 收回2'],
  ['template 22', RemoteTemplateTable[22], '向左0 暂停1 向右2 静音3 减4 加5'],
  ['template 23', RemoteTemplateTable[23], 'ON0 OFF1'],
  [
    'template 24',
    RemoteTemplateTable[24],
    `静音0 暂停1 电源2 ${ring(3, 4, 7, 6, 5)} 频道加8 频道减10 音量加9 音量减11`,
  ],
  ['template 25', RemoteTemplateTable[25], '电源0'],
  [
    'template 26',
    RemoteTemplateTable[26],
    '电源0 温度加2 温度减3 第二电源1 普通4 睡眠5 连续6 低速7 中速8 高速9',
  ],
  ['radio', radio, '打开10 暂停12 关闭11'],
])('%s', (_, keypad, expected) => {
  const pressed = open(keypad, [], []);
  const names = buttons().map(nameOf);
  buttons().forEach((button) => fireEvent.click(button));
  // Pairs the nth button with the nth press, such as 向上 and 2 to 向上2. This works only if each
  // button reports exactly once per click, since a missing press would shift or break the pairs.
  const sent = names.map((name, index) => `${name}${pressed[index].position}`);
  // Neither the order nor additional buttons matter here, only that each expected pair occurs.
  expect(sent).toEqual(expect.arrayContaining(expected.split(' ')));
});

test('OK of the infrared pad can’t be pressed', () => {
  const pressed = open(infrared);
  buttons().forEach((button) => fireEvent.click(button));
  // The arrows in the order up, left, down, right. A press of OK would add a fifth entry.
  expect(pressed.map(({ position }) => position)).toEqual([20, 23, 22, 21]);
});

test('keys in one piece are hidden together and reported together', () => {
  // Position 6 is the right arrow in template 24, so hiding it must take the whole ring away, OK
  // included.
  const keys = Array.from({ length: 12 }, (_, btn): KeyRecord => ({ btn, isHidden: btn === 6 ? '1' : 0 }));
  const pressed = open(RemoteTemplateTable[24], keys);
  expect(buttons().map(nameOf).join(' ')).not.toMatch(/向|OK/);
  fireEvent.click(screen.getByLabelText('音量减'));
  fireEvent.click(screen.getByLabelText('电源'));
  // Position 11 shares its rocker with 9, so both are in `group`. The power key stands alone and
  // has none.
  expect(pressed).toEqual([
    { position: 11, custom: false, canHidden: true, canRename: false, group: [9, 11] },
    { position: 2, custom: false, canHidden: true, canRename: false, group: undefined },
  ]);
});

test('a switch cannot be hidden', () => {
  open(RemoteTemplateTable[25], [{ btn: 1, isHidden: 1 }]);
  // `getByLabelText` throws if the key is gone, so the call is the check. Template 25 has no
  // `canHide`.
  screen.getByLabelText('电源');
});

// The last column holds two or more neighbouring names, and the second is the key that gets
// clicked. The same unconfigured `own` key shows 未配置 on a remote, whose custom keys are `learned`,
// but its name on a controller, where they are `named`.
test.each<[string, KeypadRow | undefined, KeyRecord[], KeyRecord[] | undefined, names: string]>([
  ['a remote', RemoteTemplateTable[20], [], own, '摇头 未配置'],
  ['a controller', ProtocolPanelLayouts[4], [], own, '摇头 定时'],
  [
    'a remote that nobody has asked yet',
    RemoteTemplateTable[20],
    [],
    undefined,
    '未配置 未配置 未配置 未配置 未配置',
  ],
  ['keys that can be renamed', RemoteTemplateTable[26], renamed, undefined, '制冷 睡眠'],
])('names on %s', (_, keypad, keys, customKeys, names) => {
  const pressed = open(keypad, keys, customKeys);
  expect(buttons().map(nameOf).join(' ')).toContain(names);
  fireEvent.click(screen.getAllByText(names.split(' ')[1])[0]);
  // Compares by identity: only the `renamed` row clicks a key of the template itself, so `custom`
  // is false there.
  expect(pressed[0]).toMatchObject({ canRename: true, custom: keys !== renamed });
});

test('hidden keys can be set up, too', () => {
  const toggle = vi.fn();
  const editing = { isDeleting: false, onToggleDeleting: toggle, onAdd: toggle };
  const pressed = open(RemoteTemplateTable[24], [{ btn: 1, isHidden: 1 }], [], editing);
  fireEvent.click(screen.getByLabelText('静音'));
  expect(pressed[0]).toMatchObject({ position: 0, canHidden: true });
  expect(screen.queryByText('+')).toBeNull();
});

test.each([
  [ProtocolPanelLayouts[4], 6],
  [ProtocolPanelLayouts[0], 15],
  [RemoteTemplateTable[20], 15],
])('people add keys up to a number', (keypad, most) => {
  const show = vi.spyOn(Toast, 'show');
  const add = vi.fn();
  const editing = { isDeleting: false, onToggleDeleting: () => {}, onAdd: add };
  // Both keypads of this test stay on the page, so the last "+" belongs to the one opened last.
  const press = () => fireEvent.click(screen.getAllByText('+').at(-1)!);
  // One key below the limit, so "+" still calls `onAdd`. For controller 4 that is 5 keys of 6; the
  // second keypad has all 6 and must show the message instead.
  open(keypad, [], Array(most - 1).fill({ btn: 1 }), editing);
  press();
  open(keypad, [], Array(most).fill({ btn: 1 }), editing);
  press();
  expect(add).toHaveBeenCalledOnce();
  expect(show).toHaveBeenLastCalledWith(`最多添加${most}个自定义按钮`);
});
