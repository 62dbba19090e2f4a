/*
 * Runs the wired-panel screens against a played cloud and checks what they show, which commands
 * they send and when they leave. A test puts answers into `cloud.answers` under the command's
 * name, opens a screen, taps through it, and compares `cloud.sent`, the text and the message. A
 * plain string as the answer makes a command fail. The screen for choosing a device or scene is
 * not rendered: its parameters are read from the recorded `push`, and its `callBack` is called by
 * hand. Answers can be swapped between two taps, so the order of the steps matters.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, tap, told } from '../../components/testScreen';
import type { ParamsOf } from '../../navigation/routes';
import { eventBus } from '../../utils/eventBus';
import { Alert, CustomPicker } from '../../utils/overlays';
import LedPanelButtonList from './LedPanelButtonList';
import PanelDetail from './PanelDetail';
import PanelPreSetting from './PanelPreSetting';

const navigation = { push: vi.fn(), closeAbove: vi.fn(), closeWith: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // `vi.mock` is hoisted above the constants, so `navigation` may be read only when a screen calls
  // the hook, not while the factory runs.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

const confirm = vi.spyOn(Alert, 'confirm');
beforeEach(() => {
  playCloud();
  // Forgets recorded calls but keeps implementations, so it may follow `playCloud`. Without it,
  // counts such as `toHaveBeenCalledOnce` would include earlier tests.
  vi.clearAllMocks();
  confirm.mockResolvedValue(true);
});

/** Opens a row's swipe actions with the context menu, and unbinds its key. */
async function unbind(row: string) {
  await act(async () => void fireEvent.contextMenu(screen.getByText(row)));
  await tap('解绑');
}
/** The parameters with which the picker was opened; `pick` hands a choice back. */
const picker = () => navigation.push.mock.lastCall![1] as ParamsOf<'ChooseDeviceAndScene'>;
/**
 * Uses the latest `push`, so a key has to be tapped first. Two picks in a row answer the same
 * opening, which is how a failed binding is tried again.
 */
const pick = (...[thing, type]: Parameters<ParamsOf<'ChooseDeviceAndScene'>['callBack']>) =>
  act(async () => picker().callBack(thing, type));

const panel = (kind: string, keys: object[]) =>
  (cloud.answers.panelDetail = { subAttributeTypeName: `${kind}_control_panel`, buttons: keys });
const lamp = { businessId: 5, businessName: '灯', businessType: 1, prefix: 'p' };

test('each way of pressing has its own binding, in the order of choosing', async () => {
  const scene = { businessId: '6', businessName: '晚安', businessType: '2', prefix: 'q' };
  // Numbers and strings are mixed because ids are compared with `sameId`. Way 2 is listed twice,
  // and the scene must win because it comes first.
  const bindList = [
    { pressType: 1, ...lamp },
    { pressType: '2', ...scene },
    { pressType: 2, ...lamp },
  ];
  // '2,1,0' are indexes into `ways`: 双击, 单击, 长按. The rows must keep that order rather than be
  // sorted.
  panel('switch', [
    { buttonId: 7, name: '甲', pressType: '2,1,0', bindList },
    { buttonId: 8, name: '乙' },
  ]);
  const text = await open(PanelDetail, { title: '', deviceData: { deviceId: 3 } });
  expect(text()).toContain('甲双击场景:晚安单击设备:灯长按乙');

  await tap('双击');
  expect(picker()).toMatchObject({ title: '甲 双击', buttonId: 7, pressType: '2', currentType: 2 });
  expect(picker().selectData).toEqual({ id: '6' });
  // The failed binding must leave the chooser open, so `closeAbove` may run only after the second
  // pick.
  cloud.answers.panelBtnBind = '网关忙';
  await pick({ id: 9, name: '窗帘', executeKey: 'go' }, 1);
  expect(navigation.closeAbove).not.toHaveBeenCalled();
  cloud.answers.panelBtnBind = { prefix: 'r' };
  await pick({ id: 9, name: '窗帘', executeKey: 'go' }, 1);
  // The panel is asked again after the binding has succeeded, hence the last two commands in this
  // order.
  expect(cloud.sent.slice(-2)).toEqual([
    { key: 'panelBtnBind', body: { panelButtonId: 7, pressType: '2', type: 1, businessId: 9, key: 'go' } },
    { key: 'panelDetail', body: { deviceId: 3 } },
  ]);
  expect(navigation.closeAbove).toHaveBeenCalledOnce();

  await tap('甲');
  await act(async () => eventBus.emit('RefusedNotification'));
  expect(text()).toContain('甲双击单击长按乙');
  await tap('甲');
  await unbind('长按');
  // 长按 is way 0, which has no entry in `bindList`, so unbinding ends with the message before any
  // question is asked.
  expect([told(), confirm.mock.calls]).toEqual(['该按键未绑定任何设备或场景。', []]);
});

test('a climate key can only be bound to devices of its class', async () => {
  panel('temp', [{ buttonId: 7, name: '地暖', refAttributeTypeName: 'heat' }]);
  const text = await open(PanelDetail, { title: '', deviceData: { deviceId: 3 } });
  expect(text()).toContain('地暖去绑定');
  await tap('地暖');
  expect(picker()).toMatchObject({ title: '地暖', listType: 1, naturalClassification: 'heat' });
  await pick({ id: 9 }, 1);
  // The last command is the renewed `panelDetail`, so the binding is the one before it. The
  // candidate has no `executeKey`; `toEqual` ignores the undefined `key`.
  expect(cloud.sent.at(-2)?.body).toEqual({ panelButtonId: 7, pressType: 1, type: 1, businessId: 9 });
});

test('a key shows what it does now, also when the panel cannot be asked again', async () => {
  panel('temp', [{ buttonId: 7, name: '地暖' }]);
  const detail = await open(PanelDetail, { title: '', deviceData: { deviceId: 3 } });
  // From here on the panel's record cannot be read, so the new text can come only from the key
  // handed back after binding.
  cloud.answers.panelDetail = '网关忙';
  cloud.answers.panelBtnBind = { prefix: 'r' };
  await tap('地暖');
  await pick({ id: 9, name: '书房' }, 1);
  expect(detail()).toContain('地暖书房');
  // Works without the record because the prefix 'r' from the binding's answer was kept with the
  // key.
  await unbind('地暖');
  expect(detail()).toContain('地暖去绑定');
  // Once the panel answers again, its record replaces the local state: it lists no keys, so the
  // row must vanish.
  cloud.answers.panelDetail = { subAttributeTypeName: 'temp_control_panel' };
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(detail(), 'somebody else has deleted it').not.toContain('地暖');
});

test.each([
  ['the answer to its binding', 'new'],
  ["the panel's record", undefined],
])('a key that was just bound in its group can be unbound with the prefix from %s', async (_, prefix) => {
  const callBack = vi.fn();
  const text = await open(LedPanelButtonList, {
    title: '',
    deviceData: { deviceId: 3 },
    buttonList: [{ buttonId: 7, name: '甲' }],
    callBack,
  });
  await tap('甲');
  cloud.answers.panelBtnBind = { prefix };
  await pick({ id: 6, name: '晚安' }, 2);
  expect(text()).toContain('甲场景:晚安');

  cloud.answers.panelDetail = '网关忙';
  // Without a prefix the record has to be read first. As that fails, unbinding stops there: the
  // read is the last command and the row keeps its scene.
  if (!prefix) {
    await unbind('甲');
    expect([text(), lastCommand()]).toEqual([expect.stringContaining('甲场景:晚安'), { deviceId: 3 }]);
  }
  // The key sits in the second group, the first has no `buttons` at all, and the ids are strings
  // here but numbers on the screen. The lookup must cope with all three.
  const buttons = [{ buttonId: '7', bindList: [{ ...lamp, pressType: '1', prefix: 'new' }] }];
  cloud.answers.panelDetail = { buttonsGroup: [{ groupName: '' }, { groupName: '', buttons }] };
  await unbind('甲');
  expect(confirm).toHaveBeenLastCalledWith('确定要解绑: 甲?');
  expect(lastCommand()).toEqual({ panelButtonId: 7, pressType: '1', bindPrefix: 'new' });
  // Two calls: one for binding and one for unbinding. The failed attempt in the second case adds
  // none.
  expect([text(), told(), callBack.mock.calls.length]).toEqual([
    expect.stringContaining('甲去绑定'),
    '解绑成功',
    2,
  ]);
});

test('a new panel has the first free number unless another is chosen, and is not made without one', async () => {
  const kind = { firstAttributeType: 'switch', secondAttributeType: 'switch-4' };
  const params = { ...kind, name: '四键', getwayData: { id: 1, name: '', serialNumber: 'S' } };
  await open(PanelPreSetting, params);
  await tap('完成');
  expect(told()).toBe('请选择设备序号');
  await tap('设备序号');
  expect(told()).toBe('暂无可用设备序号');
  // Removes the first screen; otherwise the second `open` would leave two screens with the same
  // labels in the document.
  cleanup();

  cloud.answers.panelIndexCheck = [4, 6];
  await open(PanelPreSetting, params);
  cloud.answers.panelCreatDevice = '该设备序号已被占用';
  await tap('完成');
  // What both attempts have in common. `circuit` is 2 until 弱电面板 is tapped, and the later
  // expectation overrides it with 1.
  const panel = { ...kind, deviceName: '四键', roomId: '', circuit: 2, serialNumber: 'S' };
  expect(lastCommand()).toEqual({ ...panel, deviceIndex: 4 });
  expect(navigation.closeWith).not.toHaveBeenCalled();
  cloud.answers.panelCreatDevice = undefined;
  // Answers the number picker once with 6, in place of the preselected 4, the first of [4, 6].
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values: [6] } as never);
  await tap('设备序号');
  await tap('弱电面板');
  await tap('完成');
  expect(lastCommand()).toEqual({ ...panel, deviceIndex: 6, circuit: 1 });
  expect([told(), navigation.closeWith.mock.calls]).toEqual(['创建成功', [['PanelTypeList']]]);
});
