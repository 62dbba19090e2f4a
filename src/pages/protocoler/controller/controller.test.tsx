/*
 * Runs the controller pages against a mocked cloud, from the tap to the request and the message
 * shown. A test puts its replies into `cloud.answers`, opens a page, acts on it and checks what
 * was sent or is on the screen. Replies are swapped between steps to play refusals and later
 * answers, so each must be set before the action that asks for it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../../components/testScreen';
import { eventBus } from '../../../utils/eventBus';
import { CustomPicker } from '../../../utils/overlays';
import ProtocolControlCreat from './ProtocolControlCreat';
import ProtocolControlList from './ProtocolControlList';
import ProtocolControlSetting from './ProtocolControlSetting';
import RIStudySetting from './RIStudySetting';

// Vitest lifts this above the imports, so the pages load with the mocked module.
vi.mock('../../../network/callCloud');
beforeEach(playCloud);

/**
 * Has no `parity`, so a test can show that a field that was never set is not sent.
 */
const on = { buttonId: 71, btn: 1, hard: 1, baud: 9600, stop: 1, cmdType: 0, cmd: 'ON' };
/**
 * Has no `cmd`, so its sheet starts with an empty command.
 */
const film = { buttonId: 80, btn: 11, name: '电影', isConfig: 1, hard: 0 };
const serialKeys = { style: 4, typeId: 3, baudDate: [9600], buttonList: [on], customButtonList: [film] };

/** The field of the top sheet; one that was closed is still there for a moment. */
const command = () => screen.getAllByPlaceholderText<HTMLInputElement>('测试码').at(-1)!;
const type = (field: HTMLElement, value: string) =>
  act(async () => fireEvent.change(field, { target: { value } }));
/**
 * Opens the serial editor unless another screen is given. The controller is 5 and its gateway 2,
 * which tells the two ids apart in requests.
 */
const openEditor = (brand?: string, Screen = ProtocolControlSetting) =>
  open(Screen, { deviceId: 5, gatewayId: 2, title: '', brand });

test('a test sends the command as it was edited, without fields that were never set', async () => {
  cloud.answers.initStyleInstructionProtocol = serialKeys;
  cloud.msg = '设备返回：OK';
  await openEditor();
  await press('ON');
  await tap('测试发送');
  const { buttonId, btn, ...line } = on;
  // `gatewayId` is 5 and not 2, because the key sheet puts the controller's own id there.
  expect(lastCommand()).toEqual({ test: 0, gatewayId: 5, typeId: 3, buttonId, btn, ...line });
  expect(told()).toBe('设备返回：OK');

  // Both ways send text, so the command is kept. The step to 16进制 after it crosses over and
  // empties the field.
  await tap('字符串+回车');
  expect(command().value).toBe('ON');
  await tap('16进制');
  expect(command().value).toBe('');
  await type(command(), 'a5 0g-1发');
  expect(command().value).toBe('A5 01');
  // Somebody corrects the middle of the command, so the cursor must stay there.
  for (const [value, selectionEnd, shown, cursor] of [
    ['A5b 01', 3, 'A5B 01', 3],
    ['A5Bg 01', 4, 'A5B 01', 3],
  ] as const) {
    // In the second round the cursor stands behind the g, at 4. Dropping the g pulls it back to 3.
    await act(async () => fireEvent.change(command(), { target: { value, selectionEnd } }));
    expect([command().value, command().selectionStart]).toEqual([shown, cursor]);
  }
  // Leaving hexadecimal empties the command again, so the test that follows is refused for lack of
  // data.
  await tap('字符串');
  await tap('测试发送');
  expect(told()).toBe('请输入发送数据');
});

test('a key shows its new name and command once the cloud has accepted them', async () => {
  cloud.answers.initStyleInstructionProtocol = serialKeys;
  // The save is refused at first, so the sheet must stay open and the key must keep its old name.
  cloud.answers.saveInstructionProtocolButton = '网关已离线';
  await openEditor();
  await tap('电影');
  await type(screen.getByPlaceholderText('修改名称'), '');
  await tap('保存');
  expect(told()).toBe('按钮名不能为空');
  await type(screen.getByPlaceholderText('修改名称'), '影院');
  await type(command(), 'FILM');
  await tap('保存');
  // The whole record is sent back with the edits laid over it, not just the changed fields.
  expect(lastCommand()).toEqual({ ...film, name: '影院', cmd: 'FILM', deviceId: 5, style: 4 });
  await tap('返回');
  screen.getByText('电影');

  await tap('电影');
  expect(command().value).toBe('');
  // The reply holds the new name but no `cmd`; the typed command is merged in from the edits.
  cloud.answers.saveInstructionProtocolButton = { button: { ...film, name: '影院' } };
  await type(command(), 'FILM');
  await tap('保存');
  expect(told()).toBe('保存成功');
  screen.getByText('影院');
});

test('a style is only adopted if the app can draw it', async () => {
  cloud.answers.initStyleInstructionProtocol = serialKeys;
  await openEditor();
  // Style 4 is the one in use, so this tap sends nothing and the first load remains the only
  // request.
  await tap('样式4');
  expect(cloud.sent).toHaveLength(1);
  // Style 1 is asked for but 5 comes back, which cannot be drawn. The old keys must stay on the
  // screen.
  cloud.answers.initStyleInstructionProtocol = { style: 5 };
  await tap('样式1');
  expect(lastCommand()).toEqual({ deviceId: 5, style: 1 });
  expect(told()).toBe('样式加载出错。');
  screen.getByText('电影');
});

test('the style cannot be changed before it is known, and a later answer leaves out only keys that are gone', async () => {
  cloud.answers.initStyleInstructionProtocol = '网关离线';
  await openEditor();
  cloud.answers.initStyleInstructionProtocol = serialKeys;
  await tap('样式2');
  // The first load failed, so the tap on a style only loads again: the second request names no
  // style either.
  expect(cloud.sent.map(({ body }) => body)).toEqual([{ deviceId: 5 }, { deviceId: 5 }]);

  // This answer has no lists at all, so the keys it leaves out must vanish after the reload.
  cloud.answers.initStyleInstructionProtocol = { style: 4 };
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(screen.queryByText('电影')).toBeNull();
  cloud.answers.initStyleInstructionProtocol = { style: 3, buttonList: [{ ...on, baud: undefined }] };
  await tap('样式3');
  await press('ON');
  // Answers the wheel at once without a choice, so that just its columns need checking.
  const wheel = vi.spyOn(CustomPicker, 'open').mockResolvedValue(undefined);
  await tap('波特率');
  // The last two answers held no `baudDate`, yet the rate from the earlier one is still offered.
  expect(wheel.mock.lastCall![0].columns).toEqual([[{ text: '9600', value: 9600 }]]);
});

test('a controller without a keypad of its own has the keys that people add', async () => {
  cloud.answers.initStyleCommonProtocol = {
    style: 3,
    customButtonList: [{ buttonId: 8, btn: 1, name: '低风' }],
  };
  cloud.answers.addCommonProtocolButton = { button: { buttonId: 9, btn: 2, name: '高风', isConfig: 1 } };
  await openEditor('OTHER', RIStudySetting);
  // The answer says style 3, but a controller of this brand must not offer styles to pick from.
  expect(screen.queryByText('样式3')).toBeNull();
  await press('添加按钮');
  // A key is added under style 0, not under the 3 that was loaded.
  expect(lastCommand()).toEqual({ deviceId: 5, gatewayId: 2, style: 0 });
  screen.getByText('高风');

  // Finds the key 低风, since the added one came with `isConfig` 1.
  await tap('未配置');
  await tap('开始绑定');
  expect(lastCommand()).toEqual({ deviceId: 5, buttonId: 8 });
  screen.getByText('低风');

  await press('删除按钮');
  await tap('低风');
  expect(lastCommand()).toEqual({ deviceId: 5, buttonId: 8 });
  expect(screen.queryByText('低风')).toBeNull();
});

test('a key that learns while a later answer leaves it out can learn again', async () => {
  cloud.answers.initStyleCommonProtocol = { style: 1, buttonList: [{ buttonId: 8, btn: 1 }] };
  let answer = () => {};
  // Keeps the binding pending until `answer` is called, so that a reload can slip in between.
  cloud.answers.bindCommonProtocolButton = new Promise<void>((resolve) => (answer = resolve));
  await openEditor('', RIStudySetting);
  await press('ON');
  await tap('开始绑定');
  cloud.answers.initStyleCommonProtocol = { style: 1 };
  await act(async () => eventBus.emit('PushMissedNotification'));
  // The binding succeeds only now, after the reload has dropped the key's record.
  await act(async () => answer());
  await press('ON');
  await tap('开始绑定');
  expect(lastCommand()).toEqual({ deviceId: 5, buttonId: 8 });
});

test('saving a controller keeps a type that is no longer listed, and does not set what was never set', async () => {
  // The rate 4800 is not among the offered ones and must still be shown and saved.
  const line = { address: 2, hard: 0, baud: 4800, stop: 1, cmdType: 0, cmd: 'A' };
  cloud.answers.instructionProtocolType = {
    typeList: [{ typeId: 1, typeName: '投影仪' }],
    baudDate: [9600],
    // The ids in `deviceInfo` must not replace those of the controller.
    deviceInfo: JSON.stringify({
      ...line,
      instructionProtocolTypeId: 7,
      parity: null,
      deviceId: 99,
      gatewayId: 98,
    }),
  };
  const params = { gatewayId: 2, deviceId: 5, attributeType: 'instruction-protocol-gateway' };
  const text = await open(ProtocolControlCreat, params);
  // No name stands between the two labels, because type 7 is not in the list.
  expect(text()).toContain('设备种类设备地址2');
  expect(text()).toContain('波特率4800校验位停止位1');
  await tap('保存');
  // A `parity` of null would fail here, since `toEqual` overlooks undefined but not null.
  expect(lastCommand()).toEqual({ deviceId: 5, gatewayId: 2, typeId: 7, ...line });
});

test('a controller whose settings did not come cannot be saved', async () => {
  // The request succeeds but holds no `deviceInfo`, which must count as a failure for an existing
  // controller.
  cloud.answers.instructionProtocolType = { typeList: [{ typeId: 1, typeName: '投影仪' }] };
  await open(ProtocolControlCreat, {
    gatewayId: 2,
    deviceId: 5,
    attributeType: 'instruction-protocol-gateway',
  });
  screen.getByText('网络错误,刷新重试');
  expect(screen.queryByText('保存')).toBeNull();
});

// Each row holds the number of controllers and how many add buttons are expected; four is the
// limit, so the button is gone then.
test.each([
  [3, 1],
  [4, 0],
])('a gateway with %i controllers', async (count, buttons) => {
  cloud.answers.setmanageSecond = Array.from({ length: count }, (_, id) => ({
    deviceId: id,
    name: `投影${id}`,
  }));
  await open(ProtocolControlList, { getwayData: { id: 2, name: '网关' } });
  screen.getByText('投影2');
  expect(screen.queryAllByText('添加设备')).toHaveLength(buttons);
});
