import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, press, tap, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import type { SmartCondition } from '../../contract/smart/smart';
import { eventBus } from '../../utils/eventBus';
import { ActionSheet, Alert, CustomPicker } from '../../utils/overlays';
import AddSmart from './AddSmart';
import { periodText } from './elementKinds';

/**
 * One shared object, so that the tests inspect the same `pop` and `push` that the screen calls.
 * `isOpen` always says yes, so code that stops once its screen is left runs on here.
 */
const navigation = { isOpen: () => true, pop: vi.fn(), push: vi.fn(), closeAbove: vi.fn() };
// The other exports stay real. The hoisted factory may mention `navigation` because it is read
// only when the hook is called, after the constant exists.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// Clearing forgets recorded calls, so that counts such as `toHaveBeenCalledOnce` start from zero
// in each test.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

/**
 * Answers one opening of the picker with these values; a second opening needs another call.
 */
const turnTo = (...values: unknown[]) =>
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values } as never);
/**
 * Gives the body of the latest save, or undefined if none was sent, so one test can save
 * repeatedly and look at each result.
 */
const saved = () => cloud.sent.filter(({ key }) => key === 'smartSave').at(-1)?.body;
/** The parameters of the screen that was opened last. */
const opened = () => navigation.push.mock.lastCall![1];

// Some fields have another form than the contract says.
const period = { conditionType: '1', wholeDay: 1, startTime: null, type: 2, relation: 1, name: {} };
/**
 * The unknown field and the list with nulls are there to show that fields the editor does not use
 * survive a save.
 */
const device = {
  conditionType: 4,
  deviceId: 3,
  name: '温湿度计',
  relation: 1,
  unknown: null,
  list: [null, { a: null }],
  conditionTitle: '温度高于',
  conditionValue: 25,
  conditionUnit: '℃',
};
const scene = {
  executeType: 3,
  sceneId: 8,
  name: '晚安',
  unknown: null,
  intelligentExecuteId: 5,
  delay: 0,
  executeJson: '1',
  conditionValue: '立即',
  conditionTitle: '执行',
  conditionUnit: null,
};
/**
 * The second number in `executeJson` follows the delay: 3 goes with "1,3", and after choosing 60
 * the test expects "1,60".
 */
const lamp = {
  executeType: 4,
  deviceId: 12,
  name: '台灯',
  delay: 3,
  executeJson: '{"status":"1,3"}',
  panelButtonId: 9,
};
/**
 * Has no `deviceId`; the screen shows a notice for it, and it must still be saved unchanged.
 */
const gone = { executeType: 4, name: '旧灯', executeJson: '{"status":"1,0"}' };
/**
 * Relation and push flag come as strings here, while the save is expected to send them as numbers.
 * Two conditions already fill the limit of 2.
 */
const rule = {
  name: '夜里',
  conditionRelation: '1',
  sendJpush: '1',
  startDate: null,
  conditionLimit: 2,
  condition: [device, period],
  childrenCondition: null,
  execute: [scene, lamp, gone],
};

// The first save is compared in full with `toEqual`, so an added or lost field in a condition or
// action fails it. The second uses `toMatchObject`, which checks the edited fields and the ones
// spread in from the originals.
test('what was not touched goes back as it came, and what was changed keeps its other fields', async () => {
  Object.assign(cloud.answers, {
    smartDetail: rule,
    getDelayDictionary: { delayList: [{ id: 60, text: '延迟1分钟' }], resultList: [{ id: 1, text: '执行' }] },
    getExecuteByDeviceId: [{ text: '开关', value: [{ id: 1, text: '打开' }] }],
    getConditionByDeviceId: [
      { conditionId: 'h', conditionText: '湿度', title: '高于', value: [50], conditionUnit: '%' },
    ],
  });
  const text = await open(AddSmart, { id: 7 });
  expect(text()).toContain('温度高于25℃');
  expect(text()).toContain('暂无该设备');
  await tap('保存');
  // Only the outer fields are normalised: '1' becomes 1, a missing end date becomes null, and null
  // child conditions become an empty list.
  expect(saved()).toEqual({
    intelligentId: 7,
    roomId: undefined,
    name: '夜里',
    startDate: null,
    endDate: null,
    sendJpush: 1,
    conditionRelation: 1,
    condition: [device, period],
    childrenCondition: [],
    execute: [scene, lamp, gone],
  });

  // The order of values follows the picker's columns: for the scene and the lamp, the delay 60 and
  // then the result 1.
  turnTo(60, 1);
  await tap('晚安');
  turnTo(60, 1);
  await tap('台灯');
  // Here 0 is the index of the condition offered, humidity, and '50' is its value. The value is
  // saved as the string that was picked, and the title becomes the kind and its comparison joined.
  turnTo(0, '50');
  await tap('温湿度计');
  await tap('保存');
  expect(saved()).toMatchObject({
    condition: [
      { ...device, conditionId: 'h', conditionTitle: '湿度高于', conditionValue: '50', conditionUnit: '%' },
      period,
    ],
    execute: [
      { ...scene, delay: 60, conditionValue: '延迟1分钟', conditionUnit: '' },
      { ...lamp, delay: 60, executeJson: '{"status":"1,60"}' },
      gone,
    ],
  });

  // With 2 of 2 conditions the button carries the limit text, and tapping it must give the message
  // without opening a menu.
  await tap('条件个数已达上限');
  expect(told()).toBe('条件个数已达上限');
  expect(navigation.push).not.toHaveBeenCalled();
});

test('the screen for a time gets only days that it can read, and the one for a message no empty list of ways', async () => {
  const time = { conditionType: 3, hour: 9, own: null };
  const message = { executeType: 1, notify: '下雨了' };
  const execute = [{ ...message, notificationList: [] }];
  // An empty object as `cyclic` is the unreadable form of the days.
  cloud.answers.smartDetail = { ...rule, condition: [{ ...time, cyclic: {} }], execute };
  await open(AddSmart, { id: 7 });
  await tap('定时');
  // `toEqual` ignores undefined properties, so `cyclic` may be absent or undefined, while the null
  // in `own` has to be passed on.
  expect(opened().timingData).toEqual(time);
  await tap('消息通知');
  expect(opened()).toMatchObject({ notify: '下雨了', notificationList: undefined });
});

test('an automation that never came cannot be saved over, and a new one can be made without an answer', async () => {
  cloud.answers.smartDetail = '网络错误';
  await open(AddSmart, { id: 7 });
  // Each round checks the state left by the round before: first the error text, then an answer
  // with only a name, then one without a relation. The complete rule is loaded last and checked
  // after the loop.
  for (const answer of [{ name: '夜里' }, { ...rule, conditionRelation: null }, rule]) {
    expect(screen.queryByText('保存')).toBeNull();
    cloud.answers.smartDetail = answer;
    await tap('网络错误,刷新重试');
  }
  expect(screen.queryByText('保存')).not.toBeNull();
  cloud.answers.smartDetail = { ...rule, condition: null, execute: null };
  await open(AddSmart, { id: 7 });
  await tap('保存');
  expect(told(), 'lists that came as null are empty').toBe('至少选择一个父条件');

  // Without an id, the failing detail request must not keep the form from being used.
  cloud.answers.smartDetail = '网络错误';
  await open(AddSmart, { roomId: 4 });
  await tap('创建');
  expect(told()).toBe('请输入智能名称');
  // Screens opened earlier in this test can still be in the document, so the last name field is
  // the one to fill.
  fireEvent.change(screen.getAllByLabelText('智能名称').at(-1)!, { target: { value: '新' } });
  await tap('+添加条件');
  // Stands for the user finishing on the next screens. A condition comes back as a single object,
  // whereas actions come back as a list.
  await act(async () => opened().callBack({ conditionType: 5, businessId: 8 }));
  await tap('+添加执行');
  await act(async () => opened().callBack([scene]));
  await tap('创建');
  expect(saved()).toMatchObject({ roomId: 4, name: '新', condition: [{ businessId: 8, relation: 1 }] });
  // `expect.anything()` matches neither null nor undefined, so the id may be absent or undefined,
  // but must not have a value.
  expect(saved()).not.toHaveProperty('intelligentId', expect.anything());
  expect(navigation.pop).toHaveBeenCalledExactlyOnceWith(1);
});

test('an automation that somebody else has deleted leads back to the lists, which are asked anew', async () => {
  const change = vi.fn();
  // The bus is shared beyond this test, so `end` removes the listener again.
  const end = eventBus.on(NotificationKeys.kSmartListChangeNotification, change);
  cloud.answers.smartDetail = '智能不存在';
  await open(AddSmart, { id: 7 });
  expect(navigation.pop).toHaveBeenCalledOnce();
  expect(change).toHaveBeenCalledOnce();
  end();
});

test('a period can neither be the only condition nor one of several alternatives, also once others are deleted', async () => {
  // Starts with a device and a period as parents and a device as child, so deleting the parent
  // device leaves the period alone.
  cloud.answers.smartDetail = { ...rule, childrenCondition: [device] };
  const text = await open(AddSmart, { id: 7 });
  vi.spyOn(Alert, 'confirm').mockResolvedValue(true);
  const remove = async (name: string) => {
    // The name stands in both lists; the first match is the parent condition.
    fireEvent.contextMenu(screen.getAllByText(name)[0]);
    // The empty `act` lets pending promises and state updates settle before the entry is tapped.
    await act(async () => {});
    await tap('删除');
  };
  await remove('温湿度计');
  await tap('保存');
  expect(told()).toBe('时间段不可单独作为条件');

  // Choosing 1 asks for alternatives. It is refused because the period is still there, and the
  // child conditions stay on screen.
  vi.spyOn(ActionSheet, 'open').mockResolvedValueOnce(1);
  await tap('+添加条件');
  expect(told()).toBe('时间段不能用于或关系');
  expect(text()).toContain('子条件');

  vi.mocked(ActionSheet.open).mockResolvedValueOnce(0);
  await tap('+添加条件');
  // Choosing 0 keeps relation 1, and the menu receives the remaining conditions so that it can
  // judge which kinds are allowed.
  expect(opened()).toMatchObject({ conditionType: 1, conditionRelation: 1, conditionList: [period] });
  await act(async () => opened().callBack(device));
  await tap('保存');
  expect(saved()).toMatchObject({ condition: [period, device] });
});

test('where one condition is enough, there are no child conditions', async () => {
  cloud.answers.smartDetail = { ...rule, condition: [device], childrenCondition: [device] };
  const text = await open(AddSmart, { id: 7 });
  vi.spyOn(ActionSheet, 'open').mockResolvedValueOnce(1);
  await tap('+添加条件');
  expect(text()).not.toContain('子条件');
  await tap('保存');
  // Switching to relation 2 must reach the condition itself too, and the child list is sent as
  // null although it was filled on loading.
  expect(saved()).toMatchObject({
    conditionRelation: 2,
    childrenCondition: null,
    condition: [{ relation: 2 }],
  });
});

test('leaving asks about unsaved changes only where there are some', async () => {
  cloud.answers.smartDetail = rule;
  await open(AddSmart, { id: 7 });
  // Answer 2 leaves: the test expects one question and one `pop`.
  const ask = vi.spyOn(Alert, 'open').mockResolvedValue(2);
  await press('向手机发送通知');
  expect(navigation.pop).not.toHaveBeenCalled();
  await press('返回');
  expect(ask).toHaveBeenCalledOnce();
  expect(navigation.pop).toHaveBeenCalledOnce();
});

// An end equal to the start counts as the next day, so 08:00 to 08:00 lasts a full day. With
// `wholeDay` set, times that are still stored are not shown.
test.each([
  [{ startTime: '22:00', endTime: '06:00' }, '22:00-次日06:00'],
  [{ startTime: '08:00', endTime: '08:00' }, '08:00-次日08:00'],
  [{ startTime: '08:00', endTime: '08:30' }, '08:00-08:30'],
  [{ wholeDay: 1, startTime: '08:00', endTime: '08:30' }, '全天'],
] as [Partial<SmartCondition>, string][])('the period %o reads %s', (times, words) => {
  expect(periodText({ conditionType: 1, ...times })).toBe(words);
});
