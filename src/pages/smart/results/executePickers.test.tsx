/*
 * Runs the four pickers of actions against a played cloud and checks what they send, what reaches
 * `callBack` and how many screens close. Answers are set by request name in `cloud.answers`, and a
 * bare text such as '忙' plays a failed request. `CustomPicker.open` is replaced where wheels would
 * appear, so a test decides the choice itself.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../../components/testScreen';
import { callCloud } from '../../../network/callCloud';
import { CustomPicker } from '../../../utils/overlays';
import ExecuteDevice from './ExecuteDevice';
import ExecuteScene from './ExecuteScene';
import ExecuteSelectDevice from './ExecuteSelectDevice';
import ExecuteSmart from './ExecuteSmart';

const pop = vi.fn();
const push = vi.fn();
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // `isOpen` has to answer true, because `useResultChoice` drops the choice when its screen is no
  // longer open.
  useNavigation: () => ({ pop, push, isOpen: () => true }),
}));
vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(() => {
  // `pop` and `push` are shared by the tests here, so their calls are cleared first. Otherwise the
  // checks for exactly one call would count those of an earlier test.
  vi.clearAllMocks();
  playCloud();
});

/**
 * Ids count down, unlike positions: for two texts the first gets 2 and the second 1. A picker that
 * mixed up id and index would therefore hand back the wrong words.
 */
const options = (...texts: string[]) => texts.map((text, index) => ({ id: texts.length - index, text }));
const place = { floor: 1, floorText: '1F', roomName: '客厅' };
const smart = { intelligentId: 5, intelligentName: '回家', conditionIcon: 'sun', nightConditionIcon: 'moon' };
const scene = {
  sceneId: 7,
  sceneName: '观影',
  dayIconOn: 'sun',
  nightIconOn: 'moon',
  iconOff: 'off',
  ...place,
};
/**
 * Matches the wheel values [1, 1]: the delay with id 1 is '延迟5秒', and the result with id 1 is
 * '停用'.
 */
const choice = { delay: 1, conditionValue: '延迟5秒', conditionTitle: '停用' };

const tap = (words: string) => act(async () => screen.getByText(words).click());

test.each([
  {
    Screen: ExecuteSmart,
    type: 2,
    name: '回家',
    action: { executeIntelligentId: 5, icon: 'sun' },
  },
  { Screen: ExecuteScene, type: 3, name: '观影', action: { sceneId: 7, icon: 'off', ...place } },
])('the choices for $name open once they have loaded, and make an action', async (each) => {
  const { Screen, type, name, action } = each;
  Object.assign(cloud.answers, {
    smartExecuteList: [smart],
    executeTypeV2: { sceneOutList: [scene], totalPageNum: 1 },
    getDelayDictionary: '忙',
  });
  const callBack = vi.fn();
  await open(Screen, { type, intelligentId: 0, callBack });
  // The choices failed to load with the screen, so the tap loads them again.
  let arrive = () => {};
  // Set after the screen has opened, so that the request made on opening doesn't use it up. The
  // promise stays pending until `arrive` is called, which lets the test look at the moment between
  // the tap and the answer.
  vi.mocked(callCloud).mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        const result = { delayList: options('立即', '延迟5秒'), resultList: options('启用', '停用') };
        arrive = () => resolve({ ok: true, result } as never);
      }),
  );
  const wheels = vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [1, 1] } as never);
  await tap(name);
  expect(wheels).not.toHaveBeenCalled();
  await act(async () => arrive());
  expect(callBack).toHaveBeenCalledExactlyOnceWith({
    executeType: type,
    name,
    dayIcon: 'sun',
    nightIcon: 'moon',
    executeJson: '1',
    ...choice,
    ...action,
  });
  expect(pop).toHaveBeenCalledExactlyOnceWith(2);
});

test('devices of several floors are added in the order of ticking, and stay ticked when that fails', async () => {
  const device = (deviceId: number, deviceName: string) => ({
    deviceId,
    deviceName,
    attributeTypeName: 'switch',
    dayIcon: 'sun',
    nightIcon: 'moon',
    ...place,
  });
  const show = (...devices: object[]) =>
    (cloud.answers.executeTypeV2 = { deviceOutList: devices, totalPageNum: 1 });
  cloud.answers.floorAndRoomList = [{ floor: -1, floorText: 'B1' }];
  show(device(1, '灯'), device(2, '窗帘'), device(3, '电视'));
  const callBack = vi.fn();
  const start = { roomId: 4, roomName: '客厅', floor: 1, floorText: '1F' };
  const text = await open(ExecuteSelectDevice, { type: 4, floorType: 9, ...start, callBack });
  // Equality here ignores undefined fields, so the body may hold others without a value. The room
  // is expected under both spellings, `roomid` and `roomId`.
  expect(cloud.sent.map(({ body }) => body)).toContainEqual({ type: 4, roomid: 4, roomId: 4, floor: 1 });
  await tap('保存');
  expect(told()).toBe('请选择您要添加的设备');
  // The second tap on '灯' unticks it, which leaves 3 and 2 in that order.
  for (const name of ['电视', '灯', '窗帘', '灯']) await tap(name);

  // This id is a string while the others are numbers, and it must come through the selection
  // unchanged.
  show(device('9' as never, '泳池'));
  await press('1F');
  await tap('B1');
  // After the change of floor the room given at the start must no longer be sent, or the list
  // would stay limited to it.
  expect(lastCommand()).toEqual({ type: 4, floor: -1 });
  await tap('泳池');
  // Two devices from 1F and one from B1, although the list now shows only the last.
  expect(text()).toContain('已选3个设备');

  // The failed save must leave the ticks alone: the next one sends all three devices without
  // another tap on the list.
  cloud.answers.executeSelectDevices = '忙';
  await tap('保存');
  expect(callBack).not.toHaveBeenCalled();
  // One record for three devices, so the check on `callBack` tells the cloud's answer from the
  // selection.
  const executes = [{ executeType: 4, deviceId: 3 }];
  cloud.answers.executeSelectDevices = executes;
  await tap('保存');
  const [first, ...others] = (lastCommand() as { deviceDetails: { deviceId: unknown }[] }).deviceDetails;
  expect(first).toEqual({
    deviceId: 3,
    name: '电视',
    attrubuteName: 'switch',
    executeType: 4,
    dayIcon: 'sun',
    nightIcon: 'moon',
    ...place,
  });
  expect(others.map(({ deviceId }) => deviceId)).toEqual([2, '9']);
  expect(callBack).toHaveBeenCalledExactlyOnceWith(executes);
  expect(pop).toHaveBeenCalledExactlyOnceWith(2);
});

test('a device is picked by its room together with what it does; for several attributes another screen asks', async () => {
  // It has no `executeKey`, and the action below is expected to file it under `status`.
  const attribute = { text: '开关', value: options('关闭', '打开') };
  const delayList = options('立即', '延迟5秒');
  Object.assign(cloud.answers, {
    executeTypeV2: { deviceOutList: [{ deviceId: 3, deviceName: '灯', deviceIcon: 'lamp', ...place }] },
    getDelayDictionary: { delayList },
    getExecuteByDeviceId: [attribute],
  });
  // Delay 1 is '延迟5秒' and option 2 is '关闭'. `executeJson` puts the option first, hence "2,1".
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [1, 2] } as never);
  const callBack = vi.fn();
  await open(ExecuteDevice, { type: 4, floorType: 9, intelligentId: 5, callBack });
  await tap('灯');
  expect(callBack).toHaveBeenCalledExactlyOnceWith({
    executeType: 4,
    deviceId: 3,
    name: '灯',
    icon: 'lamp',
    ...place,
    executeJson: '{"status":"2,1"}',
    conditionValue: '延迟5秒',
    conditionTitle: '关闭',
    conditionUnit: '',
  });
  expect(pop).toHaveBeenCalledExactlyOnceWith(2);

  // With a second attribute the tap leads to `push`. The new screen gets the attributes and delays
  // already loaded, and the same `callBack` to answer to.
  const list = [attribute, { ...attribute, executeKey: 'light' }];
  cloud.answers.getExecuteByDeviceId = list;
  await tap('灯');
  const asked = { title: '灯', deviceId: 3, list, timeList: delayList, callBack, ...place };
  expect(push).toHaveBeenCalledExactlyOnceWith('ExecuteDeviceList', asked);
});
