import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../../components/testScreen';
import { Alert, CustomPicker } from '../../../utils/overlays';
import ExecuteNotification from '../results/ExecuteNotification';
import SmartDevices from './SmartDevices';
import SmartDuring from './SmartDuring';
import SmartOutdoorWeather from './SmartOutdoorWeather';
import SmartScene from './SmartScene';
import SmartTiming from './SmartTiming';

/**
 * One object for all renders, so that a test can look at its calls after the screen has closed.
 */
const navigation = { isOpen: vi.fn(), pop: vi.fn(), push: vi.fn() };
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // `vi.mock` is hoisted above `navigation`, which works because the arrow function reads it only
  // when a screen renders.
  useNavigation: () => navigation,
}));
vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn() }));

/**
 * Clearing forgets the recorded calls but keeps implementations, so it can follow `playCloud`.
 */
const callBack = vi.fn();
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  navigation.isOpen.mockReturnValue(true);
  // After a `pop` the screen counts as closed. A second tap on save, or an answer that comes late,
  // then meets `isOpen() === false` as it would in the app.
  navigation.pop.mockImplementation(() => navigation.isOpen.mockReturnValue(false));
});

/**
 * Queues the answer of the next wheels only. For a condition the first value is the index of the
 * option and the second its value; for a time they are the hour and the minute.
 */
const turnTo = (...values: unknown[]) =>
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values } as never);

/** The condition that was handed back, and how many screens closed. */
const handedBack = () => [callBack.mock.lastCall?.[0], navigation.pop.mock.lastCall?.[0]];

// Day 2 is Monday and day 4 Wednesday, so `4,2` is shown as 周一、周三 and saved as `2,4`. The fields
// that the screen doesn't know must come back untouched, while the type `'5'` becomes a number.
// Tapping both days in the dialog then takes them away, and a custom repeat without days is
// refused.
test('a time point keeps what else its condition holds, and its days in their order', async () => {
  const stored = { conditionType: 3, type: '5', cyclic: '4,2', timeruuId: 'x', relation: 1, unknown: 7 };
  const currentDate = new Date(2024, 4, 10, 0, 5);
  const text = await open(SmartTiming, { timingData: stored, currentDate, callBack });
  expect(text()).toContain('周一、周三');
  await tap('保存');
  const time = { hour: 0, minute: 5, status: 1, type: 5 };
  expect(callBack).toHaveBeenLastCalledWith({ ...stored, ...time, cyclic: '2,4' });

  await tap('自定义');
  for (const day of ['周一', '周三']) await tap(day);
  await tap('确定');
  await tap('保存');
  expect(told()).toBe('请选择重复周期');
  expect(callBack).toHaveBeenCalledOnce();
});

// `timerId` is 0 here, and the deletion is still sent, by `uuid`. The time comes from
// `currentDate`, built from local parts so that 3:30 holds in whatever time zone the tests run.
test('the timer that restarts a gateway hands back only its time, and can be deleted', async () => {
  const deleteCallback = vi.fn();
  const timer = { timingData: { type: 2, cyclic: '' }, timerId: 0, uuid: 'u', deleteCallback };
  await open(SmartTiming, { ...timer, currentDate: new Date(2024, 4, 10, 3, 30), callBack });
  await tap('保存');
  expect(callBack).toHaveBeenCalledExactlyOnceWith({
    conditionType: 3,
    status: 1,
    hour: 3,
    minute: 30,
    type: 2,
    cyclic: '',
    timeruuId: null,
  });
  vi.spyOn(Alert, 'confirm').mockResolvedValue(true);
  // A string as an answer makes the call fail with that text as its reason. The timer must then
  // stay, so `deleteCallback` waits for the second try, which succeeds.
  cloud.answers.timerDelete = '网关离线';
  await tap('删除');
  expect(deleteCallback).not.toHaveBeenCalled();
  delete cloud.answers.timerDelete;
  await tap('删除');
  expect(lastCommand()).toEqual({ uuid: 'u' });
  expect(deleteCallback).toHaveBeenCalledOnce();
});

// 22:00 to 06:00 is accepted although the end is the smaller time. Friday is stored as day 6. The
// second save finds the screen closed by the first, so `callBack` still has a single call.
test('a new period needs both times, may end the next day, and comes back once', async () => {
  const text = await open(SmartDuring, { callBack });
  expect(text()).not.toContain('一次');
  await tap('保存');
  expect(told()).toBe('请选择开始时间');
  turnTo('22', '00');
  await tap('开始时间');
  await tap('保存');
  expect(told()).toBe('请选择结束时间');
  turnTo('06', '00');
  await tap('结束时间');

  await tap('自定义');
  // Confirming without a day keeps the dialog open, since a custom repeat needs at least one.
  await tap('确定');
  expect(screen.getByRole('dialog', { name: '自定义' })).toBeTruthy();
  await tap('周五');
  await tap('确定');
  await tap('保存');
  await tap('保存');
  expect(callBack).toHaveBeenCalledExactlyOnceWith({
    conditionType: 1,
    wholeDay: 0,
    startTime: '22:00',
    endTime: '06:00',
    type: 5,
    cyclic: '6',
  });
  expect(navigation.pop).toHaveBeenCalledExactlyOnceWith(2);
});

// `wholeDay` turns from `'0'` to 1, but 08:00 and 09:00 stay in the condition, as do `relation`
// and `id`.
test('an edited period keeps its times while it lasts the whole day, and closes only its own screen', async () => {
  const stored = { conditionType: 1, wholeDay: '0', startTime: '08:00', endTime: '09:00', relation: 1 };
  await open(SmartDuring, { duringData: { ...stored, type: 1, id: 9 }, callBack });
  await press('全天');
  await tap('保存');
  expect(handedBack()).toEqual([{ ...stored, wholeDay: 1, type: 1, cyclic: '', id: 9 }, 1]);
});

/**
 * `warmer` is what `chooseCondition` makes of `warmth` when 26 is chosen: the text and the title
 * are joined to 温度高于, and the number 26 of the option comes back as the string `'26'`.
 */
const warmth = { conditionId: 3, conditionText: '温度', title: '高于', value: [25, 26], conditionUnit: '℃' };
const warmer = { conditionId: 3, conditionTitle: '温度高于', conditionValue: '26', conditionUnit: '℃' };

// The basement floor -1 must reach the cloud as it is, and the room goes out under both spellings
// of its key. The first tap on the device meets no conditions and only tells so.
test('devices are listed from the given floor and room on, and offer their own conditions', async () => {
  const device = { deviceId: 12, deviceName: '空调', dayIcon: 'day', nightIcon: 'night' };
  const place = { floor: -1, floorText: 'B1', roomName: '书房' };
  cloud.answers.conditionDeviceList = [{ ...device, ...place, deviceIcon: 'icon' }];
  await open(SmartDevices, { ...place, roomId: 5, callBack });
  const asked = cloud.sent.find(({ key }) => key === 'conditionDeviceList');
  expect(asked?.body).toEqual({ floor: -1, roomId: 5, roomid: 5 });

  await tap('空调');
  expect(told()).toBe('该设备暂无条件选择');
  cloud.answers.getConditionByDeviceId = [
    { ...warmth, value: undefined },
    { ...warmth, panelButtonId: 2 },
  ];
  // Both options have the same title, so only the index 1 tells them apart. That `panelButtonId`
  // comes back as 2 proves that the choice goes by index.
  turnTo(1, '26');
  await tap('空调');
  expect(handedBack()).toEqual([
    {
      conditionType: 4,
      deviceId: 12,
      name: '空调',
      ...warmer,
      panelButtonId: 2,
      icon: 'icon',
      dayIcon: 'day',
      nightIcon: 'night',
      ...place,
    },
    2,
  ]);
  // The screen is closed, so a late answer opens no wheels.
  await tap('空调');
  expect(CustomPicker.open).toHaveBeenCalledOnce();
});

// The stored `'1'` matches the scene id 1, although one is a string and the other a number. The
// second condition has the id of scene 2 but is of type 4, a device, so it doesn't block that
// scene. The scene's `dayIconOn` is handed back as `dayIcon`.
test('a scene that is a condition already cannot be chosen again', async () => {
  const scenes = [
    { id: 1, name: '晚安' },
    { id: 2, name: '回家', dayIconOn: 'day', floorText: '1F', roomName: '玄关' },
  ];
  cloud.answers.sceneList = { list: scenes, totalPageNum: 1 };
  const conditionList = [
    { conditionType: 5, businessId: '1' },
    { conditionType: 4, businessId: 2 },
  ];
  const text = await open(SmartScene, { conditionList, callBack });
  expect(cloud.sent.find(({ key }) => key === 'sceneList')?.body).toEqual({});
  expect(text()).toContain('晚安该场景已添加');
  await tap('晚安');
  expect(callBack).not.toHaveBeenCalled();
  await tap('回家');
  expect(handedBack()).toEqual([
    {
      conditionType: 5,
      conditionTitle: '当该场景执行时',
      businessId: 2,
      name: '回家',
      dayIcon: 'day',
      floorText: '1F',
      roomName: '玄关',
    },
    2,
  ]);
});

// The house fails to load at first, so the first tap tells to wait. An empty list as the city
// counts as no city: the person is asked, and agreeing leads to the house form, which gets
// `longitudeLatitude` under the name `location`.
test('the weather is only asked for where the house has a city', async () => {
  const house = { id: 3, name: '家', address: '1号', longitudeLatitude: '116,39', remark: '大' };
  const askForCity = vi.spyOn(Alert, 'open').mockResolvedValue(1);
  cloud.answers.houseAddress = '网络错误';
  await open(SmartOutdoorWeather, { callBack });
  cloud.answers.houseAddress = { ...house, city: [] };
  await tap('室外温度');
  expect(told()).toBe('数据加载中，请稍后。');
  expect(askForCity).toHaveBeenCalledOnce();
  const [name, params] = navigation.push.mock.lastCall!;
  expect([name, params]).toMatchObject(['AddHouse', { id: 3, location: '116,39', remark: '大' }]);

  await tap('室外温度');
  expect(askForCity).toHaveBeenCalledTimes(2);
  cloud.answers.houseAddress = { ...house, city: '北京市' };
  // Plays the return from the house form. The city must be asked for again here, or the next tap
  // would lead back to the same question instead of the wheels.
  await act(async () => params.callBack());
  cloud.answers.environmentRange = [warmth];
  turnTo(0, '26');
  await tap('室外温度');
  expect(lastCommand()).toEqual({ type: 13 });
  const pictures = { weatherDayIcon: 'outdoor_temp', weatherNightIcon: 'outdoor_temp_dark' };
  expect(handedBack()).toEqual([{ conditionType: 13, name: '室外温度', ...warmer, ...pictures }, 2]);
});

/**
 * All three channels share the id 1, so a tap can be told apart only by its place in the list.
 */
const ways = ['推送', '短信', '电话'].map((messageTitle) => ({ messageTitle, ischecked: '0', id: 1 }));

// The missing text is told before the missing channel. Ticking the last two of three gives `011`;
// the untouched first channel keeps its string `'0'`, while the others now hold the number 1.
test('a message needs a text and a channel', async () => {
  cloud.answers.getMessageNotification = { context: '', list: ways };
  await open(ExecuteNotification, { type: 1, callBack });
  await tap('保存');
  expect(told()).toBe('通知内容不能为空');
  fireEvent.change(screen.getByLabelText('通知内容'), { target: { value: '下雨了' } });
  await tap('保存');
  expect(told()).toBe('至少选择一种通知方式');
  for (const way of ['短信', '电话']) await tap(way);
  await tap('保存');
  const notificationList = ways.map((way, index) => (index ? { ...way, ischecked: 1 } : way));
  expect(handedBack()).toEqual([
    {
      executeType: 1,
      name: '消息通知',
      notify: '下雨了',
      notificationList,
      executeJson: '011',
      conditionTitle: '短信、电话',
    },
    2,
  ]);
});

// Without channels of its own the message is asked for by its id, 8. An empty entry in the answer
// keeps its place: `null` followed by a ticked channel gives `01`, not `1`.
test('an edited message closes only its own screen, and loads the channels only if it has none', async () => {
  const stored = { type: 1, isEdited: true, intelligentExecuteId: 8, notify: '', callBack };
  cloud.answers.getMessageNotification = '网络错误';
  await open(ExecuteNotification, stored);
  expect(lastCommand()).toEqual({ id: 8 });
  await tap('保存');
  expect(told()).toBe('数据加载中，请稍后');
  cloud.answers.getMessageNotification = { context: '开门了', list: [null, { ...ways[0], ischecked: 1 }] };
  await tap('网络错误,刷新重试');
  await tap('保存');
  expect(handedBack()).toMatchObject([{ notify: '开门了', executeJson: '01' }, 1]);
});
