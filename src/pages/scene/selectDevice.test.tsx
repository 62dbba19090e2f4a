/*
 * Tests the page on which devices are picked for a scene. Ticks are kept apart from the list on
 * show, so changing the floor or the room must not lose them. With a `sceneId` the choice is sent
 * to the cloud; with `rmdSceneCallBack` it is handed to the screen before.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import SelectDevice from './SelectDevice';

const pop = vi.fn();
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop }),
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

/**
 * Ids are built from floor and position: the devices of floor 1 are 10 and 11, those of floor 2
 * are 20 and 21.
 */
const floor = (number: number, ...names: string[]) => ({
  floor: number,
  floorText: `${number}F`,
  devices: names.map((deviceName, index) => ({
    deviceId: number * 10 + index,
    deviceName,
    type: '1',
    value: '0',
  })),
  room: [{ roomId: number, roomName: `${number}楼书房` }],
});
const tap = (words: string) => act(async () => screen.getByText(words).click());

test('devices stay ticked while the list shows other floors, and are sent in the order of ticking', async () => {
  const [first, second] = [floor(1, '灯', '窗帘'), floor(2, '空调', '电视')];
  Object.assign(cloud.answers, { floorAndRoomList: [first, second], sceneSelectDeviceList: [first, second] });
  const text = await open(SelectDevice, { sceneId: 7 });
  await tap('保存');
  expect(text()).toContain('请选择您要添加的设备');
  // '电视' is 21 and '灯' is 10. Ticking them against the order of the list shows which order is
  // sent.
  await tap('电视');
  await tap('灯');

  cloud.answers.sceneSelectDeviceList = [second];
  await press('全部楼层');
  // '2F' is also a heading in the list, so the last match is taken, the one in the menu.
  await act(async () => screen.getAllByText('2F').at(-1)!.click());
  expect(lastCommand()).toEqual({ floor: 2 });
  expect(text()).not.toContain('窗帘');
  // '电视' is already ticked, so only '空调' is added: two devices become three, although '灯' is not
  // on show.
  await press('全选2F');
  expect(text()).toContain('已选3个设备');

  await press('全部房间');
  await tap('2楼书房');
  expect(lastCommand()).toEqual({ floor: 2, roomid: 2 });
  await tap('保存');
  expect(lastCommand()).toEqual({ deviceIds: '21,10,20', sceneId: 7 });
  expect(pop).toHaveBeenCalledOnce();

  // With the whole floor ticked, the same button clears it. 20 and 21 go, and 10 remains.
  await press('全选2F');
  expect(text()).toContain('已选1个设备');
});

test('a floor keeps its one heading when one of its devices has changed', async () => {
  const answer = floor(1, '灯', '窗帘', '空调');
  cloud.answers.sceneSelectDeviceList = [answer];
  await open(SelectDevice, { sceneId: 7 });
  // Only the middle device changes, which must not split the floor into several groups.
  const devices = answer.devices.map((device, index) => (index === 1 ? { ...device, value: '1' } : device));
  cloud.answers.sceneSelectDeviceList = [{ ...answer, devices }];
  await act(async () => eventBus.emit(NotificationKeys.kPushMissedNotification));
  expect(screen.getByRole('switch', { name: '窗帘' }).getAttribute('aria-checked')).toBe('true');
  // `getByLabelText` throws on no match and on several, so this line alone proves that there is
  // one heading.
  screen.getByLabelText('全选1F');
});

test('a device is switched in its row, and the screen before gets the ids of the chosen devices', async () => {
  cloud.answers.sceneSelectDeviceList = [floor(1, '灯')];
  const rmdSceneCallBack = vi.fn();
  await open(SelectDevice, { rmdSceneCallBack });
  const lamp = screen.getByRole('switch', { name: '灯' });
  await act(async () => lamp.click());
  expect(lastCommand()).toEqual({ id: 10, status: 1 });
  expect(lamp.getAttribute('aria-checked')).toBe('true');
  // A text as the answer plays a refusal, and the switch has to stay on.
  cloud.answers.deviceUpdate = '设备忙';
  await act(async () => lamp.click());
  expect(lamp.getAttribute('aria-checked')).toBe('true');

  await tap('灯');
  const asked = cloud.sent.length;
  await tap('保存');
  expect(rmdSceneCallBack).toHaveBeenCalledWith([10]);
  // The number of requests is unchanged: without a scene there is nothing to save in the cloud.
  expect(cloud.sent).toHaveLength(asked);
});
