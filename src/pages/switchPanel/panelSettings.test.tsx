/*
 * Tests the screens that configure a panel: its keys, relays, address, standby time, kinds of
 * light and colours. Navigation and the cloud are mocked, while dialogs and wheels are spied on so
 * that a test can answer them. Most tests let the cloud refuse first and accept afterwards, to
 * show that a refused change neither closes the screen nor passes as saved. Since `pop` is a mock,
 * a screen stays mounted after leaving, and its calls add up within one test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { Alert, CustomPicker } from '../../utils/overlays';
import LedButtonSetting from './LedButtonSetting';
import PanelAddress from './PanelAddress';
import PanelConfig from './PanelConfig';
import PanelRGBSetting from './PanelRGBSetting';
import SwitchPanelButtonConfig from './SwitchPanelButtonConfig';

const navigation = { push: vi.fn(), pop: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

const ask = vi.spyOn(Alert, 'open');
/**
 * A spy keeps the real behaviour, so a test has to queue an answer before it taps something that
 * opens a wheel.
 */
const wheel = vi.spyOn(CustomPicker, 'open');
const callBack = vi.fn();
// clearAllMocks empties the recorded calls but keeps implementations, so the counts in each test
// start at zero.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

/**
 * Takes the last match unless told otherwise, because the same label appears once per key: place 0
 * is the first key, and the default is the last.
 */
const tap = (words: string, place = -1) =>
  act(async () => void fireEvent.click(screen.getAllByText(words).at(place)!));
/** Chooses `value` on the wheel that the next tap opens. */
const turnTo = (value: unknown) => wheel.mockResolvedValueOnce({ values: [value] } as never);
/**
 * The texts in the first column of the wheel opened last.
 */
const offered = () => {
  const [entries] = wheel.mock.lastCall![0].columns as { text: string }[][];
  return entries.map((entry) => entry.text);
};
/**
 * The bodies of the requests with this name, in the order they were sent.
 */
const sentTo = (key: string) => cloud.sent.filter((each) => each.key === key).map(({ body }) => body);
const deviceData = { deviceId: 3 };

test('a relay belongs to one key until that gives it up, and all keys are saved together', async () => {
  // Key 7 holds relay 3, and the '0' of key 8 stands for no relay.
  cloud.answers.panelDetail = {
    pattern: 1,
    circuit: 2,
    buttons: [
      { buttonId: 7, name: '甲', pressType: '0', subRelayAddress: '3' },
      { buttonId: 8, name: '乙', subRelayAddress: '0' },
    ],
  };
  await open(SwitchPanelButtonConfig, { deviceData, callBack });
  turnTo('');
  await tap('继电器地址', 0);
  // Relay 3 is missing although the key that opened the wheel holds it: a relay in use is not
  // offered until it is given up.
  expect(offered()).toEqual(['空', '1', '2', '4']);
  turnTo('3');
  await tap('继电器地址');
  // The first key has just been set to none, so relay 3 is free and the second key can take it.
  expect(offered()).toEqual(['空', '1', '2', '3', '4']);

  await tap('闪烁');
  // Key 7 had press type '0', so this tap removes its only one and leaves an empty text. The next
  // two taps add types to key 8, which had none, and they are sent in the order tapped: '2,1'.
  await tap('长按', 0);
  await tap('双击');
  await tap('单击');
  cloud.answers.panelBtnsSet = '网关忙';
  await tap('保存');
  // A refused save must leave the screen open with the choices intact, so that the second tap
  // sends them again.
  expect(navigation.pop).not.toHaveBeenCalled();
  cloud.answers.panelBtnsSet = undefined;
  await tap('保存');
  const buttons = [
    { buttonId: 7, pressType: '', subRelayAddress: null },
    { buttonId: 8, pressType: '2,1', subRelayAddress: '3' },
  ];
  // Both keys go in one request. Names are left out, and a key without a relay sends null.
  expect(lastCommand()).toEqual({ deviceId: 3, pattern: 0, buttons });
  expect([told(), callBack.mock.calls.length, navigation.pop.mock.calls.length]).toEqual(['保存成功', 1, 1]);
});

test('a low-voltage panel has no relays to set', async () => {
  const buttons = [{ buttonId: 7, name: '甲', subRelayAddress: '3' }];
  // The circuit is text here and a number in the test before, so both forms must be understood.
  cloud.answers.panelDetail = { pattern: 1, circuit: '1', buttons };
  const text = await open(SwitchPanelButtonConfig, { deviceData });
  expect(text()).not.toContain('继电器地址');
  await tap('保存');
  // The relay is hidden but must still be sent back unchanged, or saving would lose it.
  expect(lastCommand()).toMatchObject({ buttons: [{ subRelayAddress: '3' }] });
});

// The third column is the route that the key settings lead to; undefined means that the entry is
// not shown.
test.each([
  ['temp', true, undefined],
  ['switch', true, 'SwitchPanelButtonConfig'],
  ['led', false, 'LedButtonSettingType'],
])('a %s panel has the settings of its kind', async (kind, hasLights, keys) => {
  cloud.answers.panelConfigDetail = {};
  const panelData = { subAttributeTypeName: `${kind}_control_panel` };
  await open(PanelConfig, { deviceData, panelData, callBack });
  expect(screen.queryAllByText('指示灯配置')).toHaveLength(hasLights ? 1 : 0);
  expect(screen.queryAllByText('按键配置')).toHaveLength(keys ? 1 : 0);
  if (!keys) return;
  await tap('按键配置');
  expect(navigation.push).toHaveBeenCalledWith(keys, expect.objectContaining({ deviceData }));
});

test('a panel whose settings did not come still leads to its keys and lights, and shows none as set', async () => {
  cloud.answers.panelConfigDetail = '网关忙';
  const panelData = { subAttributeTypeName: 'switch_control_panel' };
  const text = await open(PanelConfig, { deviceData, panelData, callBack });
  // With no answer there is a dash for the address and no sensing switch at all, instead of one
  // that wrongly looks switched off.
  expect([text(), screen.queryByRole('switch')]).toEqual([expect.stringContaining('地址位-'), null]);
  await tap('按键配置');
  await tap('指示灯配置');
  expect(navigation.push.mock.calls.map(([route]) => route as string)).toEqual([
    'SwitchPanelButtonConfig',
    'PanelRGBSetting',
  ]);
  cloud.answers.panelConfigDetail = { panelAddress: 12 };
  // Tapping the failure message loads the settings again.
  await tap('网关忙');
  expect(text()).toContain('地址位12');
});

test('only a standby time that panels know is sent, and sensing is what the panel agreed to', async () => {
  cloud.answers.panelConfigDetail = { panelStandby: 0, panelIoSend: '1', panelAddress: 12, version: '1.2' };
  const text = await open(PanelConfig, { deviceData, panelData: {}, callBack });
  const field = screen.getByLabelText('待机时间');
  // A stored standby time of 0 leaves the field empty.
  expect(field).toHaveProperty('value', '');
  // Both ends of the range and the values just outside it: 0 and 200 are sent, while -1, 201 and
  // an empty field are not. Enter is what submits the field.
  for (const seconds of ['', '201', '-1', '0', '200']) {
    fireEvent.change(field, { target: { value: seconds } });
    await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
  }
  expect(sentTo('panelConfigSet')).toEqual([
    { deviceId: 3, businessType: 2, value: '0' },
    { deviceId: 3, businessType: 2, value: '200' },
  ]);

  const sensing = screen.getByRole('switch', { name: '红外人体感应' });
  const press = () => act(async () => void fireEvent.click(sensing));
  cloud.answers.panelConfigSet = '网关忙';
  await press();
  // The switch moves after the panel has agreed, so a refusal leaves it on.
  expect(sensing.ariaChecked).toBe('true');
  cloud.answers.panelConfigSet = undefined;
  await press();
  expect(lastCommand()).toEqual({ deviceId: 3, businessType: 4, value: 0 });
  expect(sensing.ariaChecked).toBe('false');
  // This turns sensing back on, so that the reload below has something to reset.
  await press();
  // The new answer has no sensing, address or version. The first two must be cleared by it, while
  // the version shown before is expected to remain.
  cloud.answers.panelConfigDetail = { deviceIndex: 4 };
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect([sensing.ariaChecked, text()], 'reset by somebody else').toEqual([
    'false',
    expect.stringMatching(/地址位待机.*序号4版本号1\.2/),
  ]);
});

test('an address can be typed once the panel waits for it, and stays there until it is taken', async () => {
  const text = await open(PanelAddress, { title: '', deviceData, callBack });
  // The confirmation has to be tapped before the second step forward leads to the address field.
  await tap('下一步');
  expect(text()).toContain('已完成上述操作');
  await tap('已完成上述操作');
  await tap('下一步');
  await tap('完成');
  // An empty address is stopped with a message, and no request goes out.
  expect([told(), cloud.sent]).toEqual(['请输入地址位', []]);

  const field = screen.getByPlaceholderText('请输入地址位');
  fireEvent.change(field, { target: { value: '12' } });
  cloud.answers.panelConfigSet = '该地址位已被占用';
  await tap('完成');
  // After a refusal the typed address is still in the field and the screen has not closed.
  expect([field, navigation.pop.mock.calls]).toEqual([expect.objectContaining({ value: '12' }), []]);
  cloud.answers.panelConfigSet = undefined;
  await tap('完成');
  expect(lastCommand()).toEqual({ deviceId: 3, businessType: 1, value: '12' });
  expect([callBack.mock.calls.length, navigation.pop.mock.calls.length]).toEqual([1, 1]);
});

test('a key of an LED panel is for another kind of light once the panel agreed', async () => {
  // Just this group is expected on the screen. Its groupType is text while that of the other is a
  // number, so the comparison must accept both.
  const buttons = [{ buttonId: 7, name: '甲', type: 1 }];
  cloud.answers.panelDetail = {
    buttonsGroup: [
      { groupType: 2, buttons: [{ buttonId: 8, name: '场景' }] },
      { groupType: '1', buttons },
    ],
  };
  const text = await open(LedButtonSetting, { title: '', deviceData, callBack });
  expect(text()).toBe('甲直开灯');
  cloud.answers.setLightType = '网关忙';
  turnTo(4);
  await tap('甲');
  // The refused choice is not shown. The wheel had opened at position 0, the place of the current
  // type 1.
  expect([text(), wheel.mock.lastCall![0].selected]).toEqual(['甲直开灯', [0]]);
  cloud.answers.setLightType = undefined;
  turnTo(4);
  await tap('甲');
  // Sends the changed key alone, not the whole group.
  expect(lastCommand()).toEqual({ deviceId: 3, lights: [{ buttonId: 7, type: 4 }] });
  expect([text(), callBack.mock.calls.length]).toEqual([expect.stringContaining('甲RGB灯'), 1]);
});

/** Moves a slider to its end, and waits until that is sent. */
async function slideToEnd(channel: string, key: string) {
  // Waits for one request more than before, since sending may lag behind the key press. The empty
  // act at the end lets the answer reach the screen.
  const before = sentTo(key).length;
  fireEvent.keyDown(screen.getByLabelText(channel), { key: 'End' });
  await vi.waitFor(() => expect(sentTo(key)).toHaveLength(before + 1));
  await act(async () => {});
}

test('a wired panel saves each color at once, but none that is unknown', async () => {
  const wired = { title: '', deviceId: 3, attributeType: 'led_control_panel' };
  // The answer has keys but no colours, so both lights are unknown at first.
  cloud.answers.panelLight = { panelButtonList: [{ id: 9, name: '台灯', value: 1 }] };
  await open(PanelRGBSetting, wired);
  screen.getByText('台灯');
  await tap('完成设置');
  // Nothing is known yet, so finishing must not send made-up colours.
  expect(sentTo('panelConfigSet')).toEqual([]);
  await slideToEnd('B', 'panelConfigSet');
  // Moving one slider makes that light known, with the other two channels at 0. The light for the
  // off state is still unknown and must be missing from the list.
  const blue = { mode: 'OnVal', r: 0, g: 0, b: 255, isSave: true };
  expect(lastCommand()).toMatchObject({ panelLightList: [blue] });

  // The red value is text and has to be sent as a number; the entry with an unfamiliar mode must
  // not be sent back.
  const on = { mode: 'OnVal', r: '1', g: 2, b: 3 };
  const lights = { panelLightList: [on, { mode: 'OffVal', r: 4, g: 5, b: 6 }, { mode: 'Other' }] };
  cloud.answers.panelLight = lights;
  await act(async () => eventBus.emit('PushMissedNotification'));
  await tap('灯关');
  // Holds the next answer back, so that a reload is still under way while the slider moves.
  let answerLate: (found: typeof lights) => void = () => {};
  cloud.answers.panelLight = new Promise((resolve) => (answerLate = resolve));
  await act(async () => eventBus.emit('PushMissedNotification'));
  await slideToEnd('G', 'panelConfigSet');
  // A save carries both known lights, not just the one that changed: green went from 5 to 255, and
  // the rest is as loaded.
  expect(lastCommand()).toEqual({
    deviceId: 3,
    businessType: 6,
    panelLightList: [
      { mode: 'OnVal', r: 1, g: 2, b: 3, isSave: true },
      { mode: 'OffVal', r: 4, g: 255, b: 6, isSave: true },
    ],
  });
  await act(async () => answerLate(lights));
  // The late answer still says 5 for green. It was asked for before the slider moved, so it must
  // not undo the newer choice.
  expect(screen.getByLabelText('G').getAttribute('aria-valuenow'), 'newer than that answer').toBe('255');
  await act(async () => eventBus.emit('RefusedNotification'));
  expect(screen.getByLabelText('G').getAttribute('aria-valuenow'), 'chosen here').toBe('255');
  await act(async () => void fireEvent.click(screen.getByLabelText('返回')));
  // Every colour was saved as it was set, so leaving asks nothing. The single pop also shows that
  // the earlier tap on finish did not close the screen.
  expect([ask.mock.calls, navigation.pop.mock.calls.length]).toEqual([[], 1]);
});

test('a Wi-Fi panel only previews a color until all are saved, and leaving before that asks first', async () => {
  const colours = { rgbw_0: '1,2,3,9', rgbw_1: '4,5,6,0', rgbw_2: '7,8,9,0', rgbw_3: '0,0,0,0' };
  // The first request is answered here directly, with the colours as JSON text. Later requests get
  // their answers from cloud.answers.
  vi.mocked(callCloud).mockResolvedValueOnce({ ok: true, result: JSON.stringify(colours) } as never);
  await open(PanelRGBSetting, { title: '', deviceId: 3 });
  const leave = () => act(async () => void fireEvent.click(screen.getByLabelText('返回')));
  cloud.answers.setWifiPanelRGBW = '设备已离线';
  await slideToEnd('R', 'setWifiPanelRGBW');
  await leave();
  // The only preview was refused, so there is nothing unsaved and leaving needs no question.
  expect([ask.mock.calls, navigation.pop.mock.calls.length]).toEqual([[], 1]);

  cloud.answers.setWifiPanelRGBW = undefined;
  await slideToEnd('B', 'setWifiPanelRGBW');
  // The preview sends one colour as "r,g,b,w". Red is 255 from the refused slide, which the screen
  // kept, and the fourth value 9 is carried along untouched.
  expect(lastCommand()).toEqual({ deviceId: 3, isSave: false, rgbw_debug: '255,2,255,9' });
  // Answer 1 means staying, so the number of pops remains 1.
  ask.mockResolvedValueOnce(1);
  await leave();
  expect([ask.mock.lastCall![0].message, navigation.pop.mock.calls.length]).toEqual([
    '您有灯光设置未保存，确定要直接退出？',
    1,
  ]);
  // Starts as an empty function so that it can be called by type; the promise below replaces it
  // with its resolver and keeps the save pending.
  let keep = (_: string | undefined) => {};
  cloud.answers.setWifiPanelRGBW = new Promise((resolve) => (keep = resolve));
  await tap('完成设置');
  // The final save sends the four colours together, with the changed one in place of the loaded
  // one.
  expect(lastCommand()).toEqual({ deviceId: 3, isSave: true, ...colours, rgbw_0: '255,2,255,9' });
  await leave();
  expect([ask.mock.calls.length, navigation.pop.mock.calls.length], 'no question while saving').toEqual([
    1, 2,
  ]);
  // Ends the pending save with a failure, so the colours count as unsaved again and leaving must
  // ask.
  await act(async () => keep('设备已离线'));
  ask.mockResolvedValueOnce(1);
  await leave();
  expect([ask.mock.calls.length, navigation.pop.mock.calls.length], 'a question after a failure').toEqual([
    2, 2,
  ]);
  cloud.answers.setWifiPanelRGBW = undefined;
  await tap('完成设置');
  // The accepted save shows its message and closes the screen by itself, which is the third pop.
  expect([told(), navigation.pop.mock.calls.length]).toEqual(['完成设置', 3]);
});
