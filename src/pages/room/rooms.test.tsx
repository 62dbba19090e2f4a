/*
 * Checks the room list, the room page, the summary of a room and the choice of devices against a
 * mocked cloud. Each test starts as member type 1 with one floor and two rooms, and may replace
 * entries of cloud.answers before it opens a page or asks again. What was sent is read back
 * through asked and lastCommand, while push and eventBus play the news that comes from devices.
 * The store is shared by the tests, which is why the member type is set anew each time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, push, tap, told } from '../../components/testScreen';
import { DraggableControl } from '../../components/voice/voiceButton';
import { callCloud } from '../../network/callCloud';
import type { RoomDetailRecord } from '../../contract/house/room';
import { store, userInfoUpdated } from '../../store';
import { eventBus } from '../../utils/eventBus';
import Room from './Room';
import RoomDetail from './RoomDetail';
import RoomSelectDevice from './RoomSelectDevice';
import { RoomSummary } from './RoomSummary';

vi.mock('../../network/callCloud');

/**
 * Gives the bodies of the requests with this name, in the order they were sent. The bodies are
 * copied, and requests with other names drop out.
 */
const asked = (name: string) => cloud.sent.flatMap(({ key, body }) => (key === name ? [{ ...body }] : []));
/**
 * Changes the member type in the store while a page may be open, so act lets the page render again
 * before the test goes on.
 */
const be = (memberType: 1 | 2) => act(() => void store.dispatch(userInfoUpdated({ memberType })));

beforeEach(() => {
  playCloud();
  be(1);
  Object.assign(cloud.answers, {
    roomFloor: [{ floor: '1', floorText: '1F' }],
    roomlistDetails: {
      list: ['客厅', '餐厅'].map((name, index) => ({ id: index + 1, name, floor: '1', floorText: '1F' })),
      totalPageNum: 3,
    },
  });
});

/** The text of the card that is marked by a colored border. */
const marked = () => document.querySelector('[style*="color: rgb(37, 202, 210)"]')?.textContent;

test('sorting shows all rooms at once, stays on its floor and marks what was moved last', async () => {
  const cover = vi.fn();
  // Puts a mock in place of the voice button's handle, so that the test can see when the page
  // hides and shows the button.
  DraggableControl.drag = { setShown: cover, setText: vi.fn() };
  const text = await open(Room, {});
  await press('房间排序');
  expect(cover, 'no voice button over the arrows').toHaveBeenLastCalledWith(false);
  await act(async () => screen.getByRole('tab', { name: '1F' }).click());
  expect(told()).toBe('您目前正在排序，暂无法切换楼层。');
  await press('下移客厅');
  expect(marked()).toContain('客厅');
  // The first room has id 1, as the ids are made from index + 1, and one step down is sent as type
  // 3.
  expect(asked('roomSort')).toEqual([{ floor: 0, type: 3, roomId: 1 }]);
  // One request comes from opening the page and two are in sorting order. toEqual passes over keys
  // that are undefined, so {} stands for a request without a set field.
  expect(asked('roomlistDetails')).toEqual([{}, ...Array(2).fill({ isOrderByFloor: 1, page: 1 })]);

  await tap('完成');
  expect(cover).toHaveBeenLastCalledWith(true);
  expect(marked()).toBeUndefined();
  expect(text()).toContain('没有更多了');
});

test('somebody who becomes an ordinary member while sorting leaves that mode', async () => {
  const text = await open(Room, {});
  await press('房间排序');
  be(2);
  expect(text()).not.toContain('完成');
  // The same tap is refused with a message during sorting; that it now selects the tab proves that
  // the mode has ended.
  await act(async () => screen.getByRole('tab', { name: '1F' }).click());
  expect(screen.getByRole('tab', { name: '1F' }).getAttribute('aria-selected')).toBe('true');
});

test('news of devices that come shortly after each other load the rooms once, without a spinner', async () => {
  const text = await open(Room, {});
  vi.useFakeTimers();
  cloud.answers.roomlistDetails = { list: [{ id: 1, name: '客厅', runDeviceCount: '3', deviceCount: 12 }] };
  // Nine messages arrive without any time passing between them, since the timers are fake by now.
  for (let status = 0; status < 9; status++) push(5, { status });
  await act(async () => void (await vi.advanceTimersByTimeAsync(3000)));
  vi.useRealTimers();
  // One request is from opening the page, the other answers all nine messages.
  expect(asked('roomlistDetails')).toHaveLength(2);
  // The third argument of callCloud holds its options; quiet is what sets this load apart from one
  // that a person asked for.
  expect(vi.mocked(callCloud).mock.lastCall?.[2]).toMatchObject({ quiet: true });
  expect(text()).toContain('开启设备:3/12');
});

test('an empty house offers a first room to whoever may make one', async () => {
  Object.assign(cloud.answers, { roomFloor: [], roomlistDetails: {} });
  const text = await open(Room, {});
  expect(text()).toMatch(/^房间添加房间/);
  // The page stays open, so the offer has to give way to the plain text as soon as the member type
  // changes.
  be(2);
  expect(text()).toMatch(/^房间暂无房间/);
  await press('房间排序');
  expect(document.body.textContent).toContain('您当前身份为普通成员，无法排序房间。');
});

/**
 * The temperature 24.56 is expected as 24.6, and the CO2 value is given although the summary is
 * expected to leave it out.
 */
const air = { temperature: 24.56, humidity: '48', PM2_5_text: '38', CO2_text: '620' };
/**
 * Each case has a name, the fields of the room and the whole text expected. Type '1' asks for the
 * week, so a total for the day alone gives a dash; the broken status '{' must not keep the energy
 * of the year from showing.
 */
const summaries: [string, Partial<RoomDetailRecord>, string][] = [
  ['nothing measured', { status: '{"temperature":0}', daytotalEnergy: 0 }, ''],
  ['air alone', { status: JSON.stringify(air) }, '24.6℃48%38'],
  ['a period without a total', { energyType: '1', daytotalEnergy: '6.8' }, '-kWh(本周)'],
  ['a status that cannot be read', { status: '{', yeartotalEnergy: 9, energyType: 3 }, '9kWh(本年)'],
];
test.each(summaries)('a room with %s', (_, room, words) => {
  const { container } = render(
    <Provider store={store}>
      <RoomSummary room={room} isLoading={false} />
    </Provider>,
  );
  expect(container.textContent).toBe(words);
});

test('a tap switches the period of the energy, and a room that cannot be shared says so', async () => {
  cloud.answers.roomDetail = { name: '客厅', energyType: 3, yeartotalEnergy: 900, daytotalEnergy: 6.8 };
  const text = await open(RoomDetail, { title: '客厅', roomId: 4, name: '客厅' });
  await press('本年，切换时段');
  // The year is type 3 and the last period, so the switch wraps round to 0, the day.
  expect(lastCommand()).toEqual({ type: 0 });
  expect(text()).toContain('6.8kWh(本日');
  await press('分享房间');
  expect(told()).toBe('您无权限分享此房间。');
  await press('添加');
  expect(document.body.textContent).not.toContain('当前状态生成场景');
  await tap('取消');
});

test('devices are put into a room in the order of choosing, over several searches', async () => {
  const device = (deviceId: number, deviceName: string, more?: object) => ({ deviceId, deviceName, ...more });
  const lamp = device(3, '灯');
  // The television carries the room id as the text '4' while the page gets the number 4; it must
  // still count as being in the room and stay out of the list.
  cloud.answers.listSecond = [
    device(7, '窗帘'),
    lamp,
    device(1, '电视', { roomId: '4' }),
    device(2, '锁', { islock: true }),
  ];
  const callBack = vi.fn();
  const text = await open(RoomSelectDevice, { roomId: 4, callBack });
  expect(text()).not.toContain('电视');
  await tap('确定');
  expect(told()).toBe('请选择您要添加的设备');
  await tap('锁');
  expect(told()).toBe('锁定设备无法添加，请先解锁。');
  await tap('窗帘');

  // The second search finds the lamp alone. The curtain, chosen before, is no longer listed but
  // must stay chosen.
  cloud.answers.listSecond = [lamp];
  const field = screen.getByPlaceholderText('请输入关键字');
  await act(async () => void fireEvent.change(field, { target: { value: '灯' } }));
  await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
  expect(lastCommand()).toEqual({ deviceName: '灯', deviceId: 0, roomid: -1 });
  await tap('灯');
  await tap('确定');
  // The ids stand in the order of choosing, 7 before 3, and not in ascending order.
  expect(lastCommand()).toEqual({ roomId: 4, deviceId: '7,3' });
  expect(callBack).toHaveBeenCalledOnce();
});

test('the rooms keep following the news of devices, also those that come while the rooms load', async () => {
  await open(Room, {});
  vi.useFakeTimers();
  const before = asked('roomlistDetails').length;
  // Holds for one call: it sends news while that request is under way and then passes the question
  // on. The inner call meets the usual mock again, so this does not repeat itself.
  vi.mocked(callCloud).mockImplementationOnce((...question) => {
    eventBus.emit('WebsocketDeviceNotification', { type: 'device_data', deviceId: 5 });
    return callCloud(...question);
  });
  push(5, { status: 1 });
  await act(() => vi.advanceTimersByTimeAsync(2000));
  // A second stretch of time is needed for the news that came during the first load.
  await act(() => vi.advanceTimersByTimeAsync(2000));
  // One load follows the push and one the news sent during that load; if the latter were lost,
  // there would be just one more.
  expect(asked('roomlistDetails')).toHaveLength(before + 2);
  vi.useRealTimers();
});
