/*
 * Opens the remote screens against a mocked cloud and checks which commands they send, what
 * message they show and how often the phone vibrates. A test places an answer in `cloud.answers`
 * under the name of the request, opens a screen, presses keys by their label and reads
 * `cloud.sent`. The answer has to be there before the screen opens, because the controllers with a
 * key list ask for it at once and that request becomes the first entry of `cloud.sent`.
 */
import { act, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { vibrateButton } from '../../native/touch/vibrateButton';
import ProtocolController from './ProtocolController';
import ProtocolerController from './ProtocolerController';
import RFController from './RFController';
import RIController from './RIController';
import RIStudyController from './RIStudyController';

// Vitest hoists these mocks above the imports, so the screens already get the mocked modules when
// they load.
vi.mock('../../network/callCloud');
vi.mock('../../native/touch/vibrateButton');
beforeEach(() => {
  playCloud();
  vi.mocked(vibrateButton).mockClear();
  cloud.msg = '指令已发送';
});

/**
 * Makes records that hold nothing but a code, so only their place in the list ties them to a
 * button: `keys(71, 72)` gives `[{ btn: 71 }, { btn: 72 }]`.
 */
const keys = (...codes: number[]): KeyRecord[] => codes.map((btn) => ({ btn }));
/**
 * `record` adds to the device data, while `params` is spread last and can replace a navigation
 * parameter.
 */
const openRemote = (Screen: ComponentType, record: object = {}, params: object = {}) =>
  open(Screen, { title: '', deviceData: { deviceId: 12, deviceName: '遥控', ...record }, ...params });
const vibrations = () => vi.mocked(vibrateButton).mock.calls.length;

test.each([
  ['a serial line', ProtocolController, 'instructionProtocolButton', 2],
  ['learned codes', RIStudyController, 'commonProtocolButton', 0],
] as const)('a controller with %s', async (_, Screen, request, shakes) => {
  // OFF takes the second record, hence code 72. 向上 finds no record, so it ends in a message and
  // sends nothing, yet the serial line screen vibrates for both presses.
  cloud.answers[request] = { style: '3', buttonList: keys(71, 72) };
  await openRemote(Screen, { isVibration: true });
  expect(cloud.sent).toEqual([{ key: request, body: { deviceId: 12 } }]);
  await press('OFF');
  expect(cloud.sent[1]).toEqual({ key: 'controlCommon', body: { deviceId: 12, btn: 72 } });
  expect(told()).toBe('指令已发送');
  await press('向上');
  expect(told()).toBe('数据配置出错，请稍后再试.');
  expect(cloud.sent).toHaveLength(2);
  expect(vibrations()).toBe(shakes);
});

test('no press waits for the answer to another', async () => {
  cloud.answers.instructionProtocolButton = { style: 2, buttonList: keys(1, 2, 3, 4) };
  await openRemote(ProtocolController);
  // This promise never settles, so a screen that blocked keys during a command would send one
  // command instead of five.
  cloud.answers.controlCommon = new Promise(() => {});
  for (let count = 0; count < 5; count++) await press('音量加');
  expect(cloud.sent.slice(1).map(({ body }) => body)).toEqual(Array(5).fill({ deviceId: 12, btn: 3 }));
});

test.each([5, ''])('a controller with the unknown style "%s" can be asked again', async (style) => {
  cloud.answers.instructionProtocolButton = { style, buttonList: keys(1) };
  await openRemote(ProtocolController);
  expect(told()).toBe('样式加载出错。');
  // The new answer must be in place before the retry is pressed. The first key shows 未配置 instead
  // of its name because it lacks `isConfig`; the codes 9 and '10' are sent with their types
  // unchanged.
  cloud.answers.instructionProtocolButton = {
    style: 0,
    customButtonList: [
      { btn: 9, name: '幕布' },
      { btn: '10', name: 3, isConfig: '1' },
    ],
  };
  await act(async () => screen.getByText('网络错误,刷新重试').click());
  await press('未配置');
  expect(lastCommand()).toEqual({ deviceId: 12, btn: 9 });
  await press('3');
  expect(lastCommand()).toEqual({ deviceId: 12, btn: '10' });
});

test('a remote has the template that it is opened with', async () => {
  cloud.answers.remoteButtonList = { buttonList: keys(5, 6), isVibration: true };
  await openRemote(ProtocolerController, { templateId: 25 }, { templateId: '23' });
  await press('OFF');
  expect(cloud.sent[1]).toEqual({ key: 'remoteControl', body: { deviceId: 12, index: 6 } });
  expect(told()).toBe('指令已发送');
  expect(vibrations()).toBe(1);
  expect(screen.queryByLabelText('编辑')).toBeNull();
});

test('a key without a record does not shift the others', async () => {
  // The empty record keeps its place: 暂停 is second and sends 8. If empty records were dropped, it
  // would send 9.
  cloud.answers.remoteButtonList = { buttonList: [null, ...keys(8, 9)] };
  await openRemote(ProtocolerController, { templateId: 21 });
  await press('暂停');
  expect(lastCommand()).toEqual({ deviceId: 12, index: 8 });
});

test('an answer without the list of keys has failed', async () => {
  cloud.answers.remoteButtonList = { isVibration: true };
  await openRemote(ProtocolerController, { templateId: 20 });
  screen.getByText('网络错误,刷新重试');
});

test('a remote from the code library is drawn before its keys have loaded, and can be edited', async () => {
  cloud.answers.remoteButtonList = '网关离线';
  await openRemote(ProtocolerController, {
    templateId: 25,
    subAttributeTypeName: 'ir-control-air',
    isVibration: true,
  });
  // The key reacts to the touch, but without a loaded record no command follows, so the list
  // request stays the only one.
  await press('电源');
  expect(vibrations()).toBe(1);
  expect(cloud.sent).toHaveLength(1);
  // An answer without `isVibration` turns vibration off.
  cloud.answers.remoteButtonList = { buttonList: keys(5) };
  await act(async () => screen.getByText('状态获取失败，点击重试').click());
  await press('电源');
  expect(lastCommand()).toEqual({ deviceId: 12, index: 5 });
  expect(vibrations()).toBe(1);
  screen.getByLabelText('编辑');
});

// These two screens load no list: the number comes with the key, the device goes out as `id`, and
// success shows no message.
test.each([
  ['radio', RFController, '暂停', 12],
  ['infrared light', RIController, '向右', 21],
])('a remote with %s', async (_, Screen, key, number) => {
  await openRemote(Screen);
  await press(key);
  expect(cloud.sent).toEqual([{ key: 'controlCommon', body: { id: 12, number } }]);
  expect(told()).toBeUndefined();
});
