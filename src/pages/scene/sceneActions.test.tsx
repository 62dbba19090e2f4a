/*
 * Tests how the action of a device is chosen and saved: in an existing scene, in a recommended one
 * and in one made from a room. Actions are saved as JSON whose values read 'value,delay', both as
 * ids of options, whereas the wheels show the delay first and the value second. A device with one
 * attribute is set on wheels, one with several on the page `SenceDeviceList`. The picker, the
 * cloud and navigation are played, so the tests compare what was asked, sent and shown.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { store } from '../../store';
import { updateUserInfo } from '../../store/updateUserInfo';
import { eventBus } from '../../utils/eventBus';
import { CustomPicker, type PickerOptions } from '../../utils/overlays';
import AutoGenerateScene from './AutoGenerateScene';
import DeviceCombination from './DeviceCombination';
import SceneRecommendDetail from './SceneRecommendDetail';
import SenceDeviceList from './SenceDeviceList';

const navigation = { push: vi.fn(), pop: vi.fn() };
// The factory runs before `navigation` exists, so the constant is read inside the hook and not in
// the factory itself.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));

/**
 * The position becomes the id: '立即' gets 0 and '延迟5秒' gets 1. The numbers in the saved actions
 * below are these ids.
 */
const options = (...texts: string[]) => texts.map((text, id) => ({ id, text }));
const delayList = options('立即', '延迟5秒');
/**
 * It has no `executeKey`, so its action is saved under 'status'; `light` below is saved under its
 * own key.
 */
const power = { text: '开关', value: options('关闭', '打开') };
const light = { text: '亮度', executeKey: 'light', value: options('10%', '60%') };

beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  cloud.answers.getDelayDictionary = { delayList };
  cloud.answers.getExecuteByDeviceId = [power];
});

const tap = (words: string | RegExp) => act(async () => void fireEvent.click(screen.getByText(words)));
const keys = () => cloud.sent.map(({ key }) => key);
const opened = () => navigation.push.mock.lastCall!;
/**
 * The context menu event opens the actions of a row without a drag. `findByText` then waits until
 * the action is there.
 */
async function swipe(row: string, action: string) {
  fireEvent.contextMenu(screen.getByText(row));
  await act(async () => void fireEvent.click(await screen.findByText(action)));
}
/**
 * Answers every opening of the picker with the same values, delay first, and returns the list of
 * questions, which fills as the picker is opened. The replacement stays in force until the next
 * call of this function, as `clearAllMocks` does not restore the real picker.
 */
function turnWheels(...values: unknown[]) {
  const asked: PickerOptions[] = [];
  vi.spyOn(CustomPicker, 'open').mockImplementation(async (question) => {
    asked.push(question as PickerOptions);
    return { values } as never;
  });
  return asked;
}

/**
 * Numbers come as text in places, such as `attributeCount`. The title '关' and the unit '闭' are
 * shown joined as '关闭'.
 */
const lamp = {
  id: 1,
  deviceId: 12,
  deviceName: '主灯',
  floorText: '1F',
  roomName: '客厅',
  attributeCount: '1',
  conditionValue: '延迟5秒',
  conditionTitle: '关',
  conditionUnit: '闭',
};

test('the one attribute of a device is changed on wheels that start at its action', async () => {
  cloud.answers.getSceneDetail = [lamp];
  const changed = vi.fn();
  const off = eventBus.on(NotificationKeys.kSceneInfoNotification, changed);
  const text = await open(DeviceCombination, { sceneId: 7 });
  expect(text()).toContain('主灯1F客厅延迟5秒关闭');
  const asked = turnWheels(0, 1);
  await tap('主灯');
  // The wheels start at the present action: '延迟5秒' is delay 1 and '关闭' is value 0.
  expect(asked[0]).toMatchObject({ title: '主灯', selected: [1, 0] });
  // The wheels return delay 0 and value 1, which are saved in reverse order as '1,0'. The request
  // is searched for among all of them because the list is read again after it.
  expect(cloud.sent).toContainEqual({
    key: 'addSceneDetail',
    body: { id: 1, sceneId: 7, deviceId: 12, status: '{"status":"1,0"}' },
  });
  expect(keys().at(-1)).toBe('getSceneDetail');
  expect([told(), changed.mock.calls.length]).toEqual(['设置成功', 1]);

  await tap('主灯');
  // The delays are read once and kept, although the device was tapped twice.
  expect(keys().filter((key) => key === 'getDelayDictionary')).toHaveLength(1);
  cloud.answers.getExecuteByDeviceId = [];
  await tap('主灯');
  // The attributes are asked for again at each tap. When there are none, the tap ends there and
  // saves nothing.
  expect(keys().at(-1)).toBe('getExecuteByDeviceId');
  off();
});

test('several attributes are set on a page, and those that were not changed are saved as they were', async () => {
  // Neither 85 nor 9 is the id of an option above, so this action survives only if it is passed on
  // unread.
  cloud.answers.getSceneDetail = [{ ...lamp, executeJson: '{"light":"85,9"}' }];
  cloud.answers.getExecuteByDeviceId = [power, light];
  await open(DeviceCombination, { sceneId: 7 });
  await tap('主灯');
  const [route, params] = opened();
  expect(route).toBe('SenceDeviceList');

  cleanup();
  // A text as the answer plays a refusal, after which the page must stay open with the choices.
  cloud.answers.addSceneDetail = '设备已离线';
  await open(SenceDeviceList, params);
  turnWheels(0, 1);
  await tap('开关');
  await tap('确定');
  // The untouched 'light' keeps its text, and the new choice is added beside it under 'status'.
  expect(lastCommand()).toMatchObject({ id: 1, sceneId: 7, status: '{"light":"85,9","status":"1,0"}' });
  expect(navigation.pop).not.toHaveBeenCalled();
  cloud.answers.addSceneDetail = undefined;
  await tap('确定');
  expect(navigation.pop).toHaveBeenCalledOnce();
  // With both attributes cleared there is nothing to save, and the page asks for at least one.
  for (const line of ['开关', '亮度']) await swipe(line, '清空');
  await tap('确定');
  expect(told()).toBe('请选择至少一条执行条件');
});

test('ordinary members look at several attributes, and change nothing', async () => {
  updateUserInfo({ memberType: 2 });
  // The first lamp has one attribute and the second has two, which decides what a tap does for an
  // ordinary member.
  cloud.answers.getSceneDetail = [lamp, { ...lamp, id: 2, deviceName: '灯带', attributeCount: 2 }];
  cloud.answers.getExecuteByDeviceId = [power, light];
  const text = await open(DeviceCombination, { sceneId: 7 });
  expect(text()).not.toContain('添加设备');
  await tap('主灯');
  // The tap on the lamp with one attribute sends no request, as there is no page on which to look
  // at it.
  expect(keys()).toEqual(['getSceneDetail']);
  await tap('灯带');
  cleanup();
  const page = await open(SenceDeviceList, {
    ...opened()[1],
    selectItem: { executeJson: '{"light":"1,0"}' },
  });
  expect(page()).toContain('亮度立即60%');
  expect(page()).not.toContain('确定');
  updateUserInfo({ memberType: 1 });
  expect(store.getState().userInfo.memberType).toBe(1);
});

/**
 * The name doubles as the id, which makes the devices easy to recognise in the request. `place`
 * adds a floor and a room where a test needs them.
 */
const slot = (name: string, place = {}) => ({
  attributeTypeText: '灯',
  devices: {
    deviceId: name,
    name,
    executeKey: 'on',
    optionValue: 0,
    optionText: '关闭',
    delay: 0,
    delayString: '立即',
    ...place,
  },
});

test('a recommended scene is made of the slots that have a device, as they were changed', async () => {
  const cellar = slot('主灯', { floor: -1, roomName: '影音室' });
  cloud.answers.rmdSceneDetail = { name: '观影', attributes: [{ attributeTypeText: '音箱' }, cellar] };
  const text = await open(SceneRecommendDetail, { id: 3, title: '观影' });
  expect(text()).toContain('音箱主灯B1影音室立即关闭');
  await swipe('主灯', '删除');
  // The swiped row and the question after it both show this word; the last one found is the button
  // of the question.
  await act(async () => screen.getAllByText('删除').at(-1)!.click());
  await tap('创建场景');
  // The slot for '音箱' is still there, but an empty slot does not count as a device.
  expect(told()).toBe('至少选择一个设备');

  cloud.answers.rmdSceneAddDevice = [slot('灯带'), slot('壁灯')];
  await tap('+添加设备');
  await act(async () => opened()[1].rmdSceneCallBack([5, 6]));
  expect(lastCommand()).toEqual({ deviceIds: '5,6' });
  turnWheels(1, 1);
  await tap('灯带');
  cloud.answers.getExecuteByDeviceId = [power, light];
  await tap('壁灯');
  const [, params] = opened();
  // There is no saved scene yet, so the action has no `id` and travels as JSON only.
  expect(params.selectItem).toEqual({ executeJson: '{"on":"0,0"}' });
  // No choice has index 0, so the words in the row come from this one.
  const choice = { index: 1, parttern: 'light', position: [1, 1], data: ['延迟5秒', '60%'] };
  await act(async () => params.rmdSceneCallBack([choice], '{"light":"1,1"}'));
  expect(text()).toContain('音箱灯带延迟5秒打开壁灯延迟5秒60%');
  await tap('创建场景');
  // The wheels wrote the first action under 'status' in place of 'on', because `power` has no key
  // of its own. The empty slot is left out.
  expect(lastCommand()).toEqual({
    name: '观影',
    devices: [
      { deviceId: '灯带', deviceStatus: '{"status":"1,1"}' },
      { deviceId: '壁灯', deviceStatus: '{"light":"1,1"}' },
    ],
  });
  expect(navigation.pop).toHaveBeenCalledWith(2);
});

test('a room as it is becomes a scene, once it has a name and a picture', async () => {
  updateUserInfo({ houseId: 4 });
  const room = (name: string) => ({
    deviceId: name,
    name,
    attrubuteName: 'light',
    executeJson: '{"status":"1,0"}',
  });
  cloud.answers.roomExeDeviceList = [room('主灯'), room('射灯'), room('壁灯')];
  const text = await open(AutoGenerateScene, { roomId: 9 });
  await tap('保存');
  expect(told()).toBe('场景名不能为空');
  const field = screen.getByLabelText('场景名称');
  await act(async () => void fireEvent.change(field, { target: { value: '晚饭' } }));
  await tap('保存');
  expect(told()).toBe('请选择场景图标');
  await press('选择图标');
  await act(async () => opened()[1].callBack({ idIconOn: 5, groupName: '用餐' }));

  await swipe('射灯', '删除');
  // The new answer lacks '主灯' but still holds '射灯', which was deleted on the page. Reading the
  // room again must drop the first and must not bring back the second.
  cloud.answers.roomExeDeviceList = [room('射灯'), room('壁灯')];
  await act(async () => eventBus.emit('RefusedNotification'));
  expect(text(), 'somebody has taken it out of service').not.toContain('主灯');
  expect(text(), 'it was taken out here').not.toContain('射灯');
  await swipe('壁灯', '删除');
  // '壁灯' is the only device left, so it cannot be deleted.
  expect(told()).toBe('至少保留一个设备');
  turnWheels(1, 0);
  await tap('壁灯');
  expect(text()).toContain('延迟5秒关闭');
  await press('收藏');
  await tap('保存');
  // Delay 1 and value 0 from the wheels are saved as '0,1'. The picture is sent as `imgId` and
  // `groupName`.
  expect(lastCommand()).toEqual({
    name: '晚饭',
    houseId: 4,
    roomId: 9,
    groupName: '用餐',
    imgId: 5,
    isFavorite: 1,
    deviceModels: [{ attributeTypeName: 'light', deviceId: '壁灯', status: '{"status":"0,1"}' }],
  });
  expect(navigation.pop).toHaveBeenCalledOnce();
});
