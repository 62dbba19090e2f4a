/*
 * Checks how a new device gets its room, and how a room is added. The cloud's answers are set in
 * `cloud.answers` before the step that loads them, and requests are read back from `cloud.sent`.
 * Navigation is mocked, so a screen stays mounted after it has pushed or closed, and a test can
 * tap on or call the callback it handed over.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud } from '../../components/testScreen';
import WiFiAddRoom from './WiFiAddRoom';
import WiFiSettingRoom from './WiFiSettingRoom';

vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
const navigation = vi.hoisted(() => ({ pop: vi.fn(), push: vi.fn(), closeWith: vi.fn() }));
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const tap = (words: string) => act(async () => screen.getByText(words).click());
const deviceData = { deviceId: 9 };

test('a room stays chosen while another floor shows, and is saved once', async () => {
  cloud.answers.roomList = [
    { floor: 1, floorText: '1F', listRoom: [{ id: 4, name: '客厅' }] },
    { floor: 2, floorText: '2F' },
  ];
  const text = await open(WiFiSettingRoom, { deviceData });
  await tap('客厅');
  await tap('2F');
  expect(text()).toContain('暂无房屋，去添加');
  await tap('下一步');
  await tap('下一步');
  // The first request, which loads the rooms, is cut off. Two taps on the button leave one save,
  // with the room of floor 1 although floor 2 is showing.
  expect(cloud.sent.slice(1)).toEqual([{ key: 'saveDevice', body: { id: 9, roomId: 4 } }]);
  expect(navigation.push.mock.calls[1]).toEqual(['WiFiSettingName', { deviceData }]);
  // The steps behind this screen wait for a device that is already online.
  await act(async () => screen.getByLabelText('返回').click());
  expect(navigation.closeWith).toHaveBeenCalledWith('WiFiGuide');
});

test('a new room is shown and chosen, also in an area without a number', async () => {
  const floors = [{ floor: '1', floorText: '1F', listRoom: [{ id: 4, name: '客厅' }] }];
  cloud.answers.roomList = floors;
  await open(WiFiSettingRoom, { deviceData });
  await act(async () => screen.getByLabelText('添加房间').click());
  const [, { floorText, callBack }] = navigation.push.mock.lastCall!;
  expect(floorText).toBe('1F');
  // The new list must be in place before the callback, which makes the screen load the rooms
  // again.
  cloud.answers.roomList = [...floors, { floorText: '花园', listRoom: [{ id: '5', name: '茶室' }] }];
  // The area has no number and is found by its text. The id 5 must match the '5' of the list,
  // though the types differ.
  await act(async () => callBack(5, undefined, '花园'));
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('茶室');
  // A room that the cloud made without returning it.
  cloud.answers.roomList = [...floors, { floorText: '露台' }];
  await act(async () => callBack());
  expect(screen.getByText('露台')).toBeTruthy();
});

test('the area below the ground is not shown, but sent, and can be typed', async () => {
  await open(WiFiAddRoom, { floorText: '-1楼' });
  const area = screen.getByLabelText<HTMLInputElement>('区域名称');
  fireEvent.change(screen.getByLabelText('房间名称'), { target: { value: '酒窖' } });
  expect(area.value).toBe('');
  await tap('保存');
  fireEvent.change(area, { target: { value: '-2' } });
  expect(area.value).toBe('-2');
  await tap('保存');
  // While the field is untouched, the floor that was passed in goes out as it came, '-1楼'. After
  // typing, the field's own text '-2' does.
  expect(cloud.sent.map(({ body }) => body)).toEqual([
    { name: '酒窖', floor: '-1楼' },
    { name: '酒窖', floor: '-2' },
  ]);
});
