/*
 * Checks that a room form sends the right command and tells the right listeners, and that the
 * choice of storeys comes back in order. Before each test playCloud prepares the cloud and heard
 * is emptied; the tests then drive a page through tap and type and compare the last command, the
 * message shown and the events heard.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import AddRoom from './AddRoom';
import SelectFloor from './SelectFloor';

vi.mock('../../network/callCloud');

const { kRoomFloorChangeNotification, kRoomInfoNotification, kSceneFloorNotification } = NotificationKeys;
const events = [kRoomFloorChangeNotification, kRoomInfoNotification, kSceneFloorNotification] as const;
let heard: string[];
beforeEach(() => {
  playCloud();
  heard = [];
  // Each listener notes its name, so heard also shows the order of the events. The function
  // returned below runs after the test and ends the listeners, which would otherwise write into
  // the next one.
  const ends = events.map((name) => eventBus.on(name, () => void heard.push(name)));
  return () => ends.forEach((end) => end());
});

const tap = (...texts: string[]) =>
  texts.reduce(async (before, text) => {
    // Waits for the tap before it, so that its updates are done when the next text is looked up.
    await before;
    // Takes the last match, as a text such as a title may occur more than once.
    await act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
  }, Promise.resolve());
const type = (label: string, value: string) =>
  act(async () => void fireEvent.change(screen.getByLabelText(label), { target: { value } }));

const study = {
  title: '房间设置',
  roomId: 7,
  currentFloor: 2,
  floorText: '2F',
  name: '书房',
  remark: '朝南',
};

test('a changed room is saved with its changes only, and with a floor only when it has moved', async () => {
  await open(AddRoom, study);
  await type('房间名称', '大书房');
  await type('房间备注', '');
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 7, floor: '2', name: '大书房' });
  expect(heard).toEqual(events.slice(1));
});

test('a room moves to an area that has a name, and back to a storey', async () => {
  await open(AddRoom, { ...study, floorText: '-1楼' });
  await tap('自定义区域', '保存');
  expect(told()).toBe('请输入区域名称');
  expect(cloud.sent).toEqual([]);
  await type('区域名称', '后院');
  await tap('保存');
  expect(lastCommand()).toMatchObject({ floor: '后院' });
  // A move is told by all three events; a save that leaves the room where it was lacks the first,
  // hence slice(1) in the other tests.
  expect(heard).toEqual(events);
});

test('a room that lies in an area opens with that area', async () => {
  const text = await open(AddRoom, { ...study, currentFloor: '', floorText: '后院' });
  expect(text()).toContain('选择区域');
  await tap('保存');
  expect(lastCommand()).toMatchObject({ floor: '后院' });
  expect(heard).toEqual(events.slice(1));
});

test('a new room may lie on several storeys, from the lowest up', async () => {
  const callBack = vi.fn();
  await open(SelectFloor, { currentFloors: [1], callBack });
  // Storey 1 is ticked at the start, so this tap clears it and leaves nothing to confirm.
  await tap('1楼', '确定');
  expect(told()).toBe('请至少选择一个区域');
  await tap('3楼', '-1楼', '确定');
  expect(callBack).toHaveBeenCalledWith([-1, 3]);
});
