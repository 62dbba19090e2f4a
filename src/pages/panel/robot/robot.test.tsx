/*
 * Tests the robot pages as a user sees them, against a played cloud. `cloud.answers` holds the
 * answer for each request, where a plain string stands for a failure, and `cloud.sent` records
 * what the pages asked. The tests change the answers between steps, and use fake timers where a
 * page waits or asks again by itself. Steps within a test build on each other, so their order
 * matters.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Image } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../../components/testScreen';
import { eventBus } from '../../../utils/eventBus';
import { CustomPicker, Toast } from '../../../utils/overlays';
import RobotCall from './RobotCall';
import RobotHome from './RobotHome';
import RobotLocation from './RobotLocation';
import RobotOrderDetail from './RobotOrderDetail';
import { dateText } from './RobotOrderList';
import { placeLine } from './TaskCard';

// Vitest moves this call above the imports, so the pages already load the mocked module.
vi.mock('../../../network/callCloud');
beforeEach(playCloud);
// Runs after a failed test too, so fake timers do not leak into the next one.
afterEach(() => void vi.useRealTimers());

/**
 * The bodies of all requests of one kind, in the order they were sent.
 */
const asked = (key: string) => cloud.sent.filter((each) => each.key === key).map(({ body }) => body);
/**
 * Moves the fake clock inside `act`, so React has rendered the outcome before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/**
 * Every station gets the same name, so only the id can tell them apart.
 */
const door = (stationId: number) => ({ stationName: '门口', stationId });
/**
 * B1 has no rooms and 库房 no stations, yet both count as positions: station 7 is at [1, 1, 0],
 * which is the second floor, its second room and the first station there.
 */
const floors = [
  { floor: 'B1' },
  { floor: '1F', roomList: [{ room: '库房' }, { room: '101', stationList: [door(7)] }] },
  { floor: '2F', roomList: [{ room: '201', stationList: [door(8)] }] },
];

test('a robot is called once the form is complete, and stations of the same name stay distinct', async () => {
  // The call is refused, so the form stays open and can be sent again further down.
  cloud.answers = { getRobotStation: floors, createRobotTask: '机器人忙' };
  await open(RobotCall, {});
  // Replaces the picker by one that answers at once, taps the field and returns the options the
  // picker was opened with.
  const choose = async (field: string, ...values: (number | string)[]) => {
    const picker = vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values } as never);
    await press(new RegExp(`^${field}：`));
    return picker.mock.lastCall![0];
  };
  // Presses the button of the form and returns the notice that follows.
  const call = async () => {
    await act(async () => screen.getByText('召唤').click());
    return told();
  };
  const type = (value: string) =>
    fireEvent.change(screen.getByLabelText('取件验证码'), { target: { value } });

  expect(await call()).toBe('请选择取物站点');
  const { columns } = await choose('取物站点', 1, 1, 0);
  // Rooms and floors without a station cannot be chosen.
  expect(columns).toMatchObject({ tree: [{ text: '1F', next: [{ text: '101' }] }, { text: '2F' }] });
  expect(await call()).toBe('请选择送物站点');
  expect((await choose('送物站点', 1, 1, 0)).selected).toBeUndefined();
  // Both ends are station 7 by now.
  expect(await call()).toBe('取物站点不能与送物站点相同');
  // The picker opens at the station chosen before, although the form was refused.
  expect((await choose('送物站点', 2, 0, 0)).selected).toEqual([1, 1, 0]);
  await choose('送物站点停留时间', 7);
  await press('无验证码取件');
  expect(await call()).toBe('请输入取件验证码');
  type('81');
  expect(await call()).toBe('请输入4位取件验证码');
  // None of the presses so far got past the checks of the form.
  expect(asked('createRobotTask')).toEqual([]);
  type('8157');

  // The untouched wait is still the number 5, while the picked one is the string 7.
  const stations = { fromStationId: 7, fromWaitTime: 5, toStationId: 8, toWaitTime: '7' };
  await call();
  expect(lastCommand()).toEqual({ ...stations, toNotVerify: false, toOpenCode: '8157' });
  // Turning the switch on again drops the code from the request, though it was typed before.
  await press('无验证码取件');
  await call();
  expect(lastCommand()).toEqual({ ...stations, toNotVerify: true, toOpenCode: '' });
});

test('the list that an order was opened from hears a moment later that the order was canceled', async () => {
  // The cloud may send 1 instead of true.
  cloud.answers.robotTaskDetail = { taskStatusDesc: '前往取物点', canCancel: 1 };
  const callBack = vi.fn();
  const text = await open(RobotOrderDetail, { orderId: 5, callBack });
  // Set only after the page is open, so that opening it does not wait on a stopped clock.
  vi.useFakeTimers();
  const cancel = () => act(async () => screen.getByText('取消召唤').click());
  // The first try is refused, which must leave the button usable.
  cloud.answers.robotTaskCancel = '机器人已取物';
  await cancel();
  cloud.answers = { robotTaskDetail: { taskStatusDesc: '已取消', canCancel: false } };
  await cancel();
  // This third tap comes before the page has reacted to the success and must not send another
  // request.
  await cancel();
  expect(asked('robotTaskCancel')).toEqual([{ id: 5 }, { id: 5 }]);
  // The page reacts with a delay: not yet after 900 ms, but by 1400 ms.
  await pass(900);
  expect(callBack).not.toHaveBeenCalled();
  await pass(500);
  expect(told()).toBe('取消成功');
  expect(callBack).toHaveBeenCalledOnce();
  expect(text()).toContain('已取消');
  expect(text()).not.toContain('取消召唤');
});

test('an order can be canceled as long as the cloud says so, and not where the cloud leaves `canCancel` out', async () => {
  cloud.answers.robotTaskDetail = { canCancel: true };
  const text = await open(RobotOrderDetail, { orderId: 5 });
  vi.useFakeTimers();
  // The reloaded details still allow canceling, so the button comes back and works a second time.
  for (const count of [1, 2]) {
    await act(async () => screen.getByText('取消召唤').click());
    await pass(1100);
    expect(asked('robotTaskCancel')).toHaveLength(count);
  }
  cloud.answers.robotTaskDetail = { taskStatusDesc: '配送中' };
  // The event makes the open page ask again, and the new answer no longer has the field.
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(text()).toContain('配送中');
  expect(text()).not.toContain('取消召唤');

  // `isFree` follows the same rule on the home page: left out means no.
  cloud.answers.robotPage = {};
  expect((await open(RobotHome, { title: '' }))()).toContain('当前没有空闲机器人');
});

// A copy without `canCancel`, or no copy at all, allows canceling; only a copy that says false
// forbids it.
test.each([
  ['from a list', { id: 5 }, true],
  ['that its list calls final', { id: 5, canCancel: false }, false],
  ['made just now', undefined, true],
])('whether an order %s can be canceled if its details do not come', async (_, orderDetail, can) => {
  cloud.answers.robotTaskDetail = '网络错误';
  const text = await open(RobotOrderDetail, { orderId: 5, orderDetail });
  expect(text().includes('取消召唤')).toBe(can);
  if (!can) return;
  vi.useFakeTimers();
  await act(async () => screen.getByText('取消召唤').click());
  await pass(1500);
  // There are still no details, so it is the page's own memory of the cancellation that hides the
  // button.
  expect(text()).not.toContain('取消召唤');
});

test('the map follows its robot from floor to floor, and asks again for what did not come', async () => {
  vi.useFakeTimers();
  // Keeps the callback for each image, so the test decides when the size of a map becomes known.
  const sizes: Record<string, (width: number, height: number) => void> = {};
  vi.spyOn(Image, 'getSize').mockImplementation(
    ((uri: string, show: () => void) => (sizes[uri] = show)) as never,
  );
  // Builds the answer about a robot's place and state; without `orders` it carries nothing.
  const at = (mapId: number, x?: number, y?: number, orders?: object[]) => ({
    robotCurrentArea: { data: { mapId, x, y } },
    robotCurrentInfo: { data: { robotStatus: 'Service', battery: -76, locationOrderInfoList: orders } },
  });
  const map = (imageUrl: string) => ({
    data: { imageUrl, stationInfoList: [{ stationName: imageUrl, x: 0, y: 0 }] },
  });
  // Both coordinates are negative and one is a string, while the map itself fails at first.
  cloud.answers = {
    getRobotList: { data: [{ robotId: 'A' }, { robotId: 'B' }] },
    getRobotCurrentArea: at(1, -300, '-120' as never, [{}]),
    getRobotMapByMapId: '忙',
  };
  const text = await open(RobotLocation, {});
  // The position of the marker on the map, or undefined if there is no marker.
  const robot = () => {
    const { left, top } = screen.queryByLabelText('机器人位置')?.style ?? {};
    return left && [left, top];
  };
  expect(asked('getRobotCurrentArea')).toEqual([{ robotId: 'A' }]);
  expect(text()).toContain('服务中76%-有');
  cloud.answers.getRobotMapByMapId = map('一楼');
  await pass(3000);
  expect(robot()).toBeUndefined();
  await pass(3000);
  // The size did not come after the first request, so the next round asks for it again.
  expect(Image.getSize).toHaveBeenCalledTimes(2);
  await act(async () => sizes['一楼'](1200, 800));
  // Signs are dropped and y counts from the bottom: 300 / 1200 is 25%, and 1 - 120 / 800 is 85%.
  expect(robot()).toEqual(['25%', '85%']);

  cloud.answers = { ...cloud.answers, getRobotCurrentArea: at(2, 600, 400), getRobotMapByMapId: map('二楼') };
  await pass(3000);
  // The state is already new, but the old map stays until the size of the next one is known. The
  // marker is gone meanwhile, as the robot is no longer on that floor.
  expect(text()).toMatch(/一楼.*76%-无/);
  expect(robot()).toBeUndefined();
  await act(async () => sizes['二楼'](1200, 800));
  expect(text()).not.toContain('一楼');
  expect(robot()).toEqual(['50%', '50%']);

  // The robot's place on this floor is not shown on the map of the next one.
  cloud.answers = { ...cloud.answers, getRobotCurrentArea: at(3), getRobotMapByMapId: map('三楼') };
  await pass(3000);
  await act(async () => sizes['三楼'](1200, 800));
  expect(text()).toContain('三楼');
  expect(robot()).toBeUndefined();

  // A late answer about the robot shown before is ignored.
  let answer: (result: object) => void;
  // Leaves the request about robot A open until the test answers it.
  cloud.answers.getRobotCurrentArea = new Promise((resolve) => (answer = resolve));
  await pass(3000);
  cloud.answers.getRobotCurrentArea = at(3, 900, 400);
  await act(async () => screen.getByText('A').click());
  // Gives the sheet time to open before a robot is tapped in it.
  await pass(300);
  await act(async () => screen.getByText('B').click());
  await act(async () => answer(at(3, 0, 0)));
  expect(lastCommand()).toEqual({ robotId: 'B' });
  // 900 / 1200 is 75%, from the answer for B; the late one for A would have put the marker at the
  // left edge.
  expect(robot()).toEqual(['75%', '50%']);

  // A robot that cannot be reached shows nothing of the robot before.
  cloud.answers.getRobotCurrentArea = '机器人无响应';
  await pass(1000);
  await act(async () => screen.getByText('B').click());
  await pass(300);
  await act(async () => screen.getByText('A').click());
  // Counted before the wait, to show that the repeated failures in the background raise no
  // notices.
  const notices = vi.mocked(Toast.show).mock.calls.length;
  await pass(9000);
  // All four items fall back to a dash.
  expect(text()).toMatch(/状态获取失败，点击重试.*A----$/);
  expect(robot()).toBeUndefined();
  expect(vi.mocked(Toast.show).mock.calls).toHaveLength(notices);
  cloud.answers.getRobotCurrentArea = at(3, 0, 0);
  await act(async () => screen.getByText('状态获取失败，点击重试').click());
  expect(text()).not.toContain('状态获取失败');
  expect(text()).toMatch(/A服务中76%-无$/);
});

test('orders say where and when', () => {
  const now = new Date(2027, 0, 2, 9, 5).getTime();
  // Offsets in hours, passed as strings: later today, the evening before, and the same time
  // tomorrow, which stays empty.
  const dates = [2, -10, 24].map((hours) => dateText(String(now + hours * 3_600_000), now));
  expect(dates).toEqual(['今日  11:05', '2027-01-01  23:05', '']);
  // The empty room is left out together with its separator.
  expect(placeLine({ toStationName: '门口', toStationRoom: '', toStationFloor: '2F' }, 'to')).toBe(
    '2F  门口',
  );
});
