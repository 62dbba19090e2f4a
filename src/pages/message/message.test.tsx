/*
 * Runs the message pages against a played cloud: a test sets `cloud.answers`, taps what is on the
 * screen, then checks the texts, the dots, the ticks and the requests sent. Some answers are held
 * back as promises, to let a refresh and a tap overtake each other. The helpers below count dots,
 * collect requests and build devices and days.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import Message from './Message';
import MessageDetailList from './MessageDetailList';

const navigation = { pop: vi.fn(), navigate: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // vi.mock is moved above the declaration of `navigation`; this works because the object is read
  // only when the hook is called. The rest of the module stays real, `useParams` included.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(() => {
  playCloud();
  // Clears the recorded calls but keeps implementations that are already set.
  vi.clearAllMocks();
});

/**
 * The query form gives an empty list instead of throwing, so zero dots can be counted too.
 */
const unread = () => screen.queryAllByLabelText('未读').length;
const asked = (key: string) => cloud.sent.filter((each) => each.key === key).map(({ body }) => body);

/**
 * `msgCount` is loosely typed so that counts can be tried as numbers and as text.
 */
const device = (deviceId: number, msgCount: unknown) => ({
  deviceId,
  msgCount,
  deviceName: `${deviceId}号`,
  remark: '已打开',
  houseName: '家',
  floorText: '1F',
  latestTime: String(Date.now()),
});
const overview = {
  systemMsgTitle: '系统通知',
  systemMsgCount: '2',
  systemMsgRemark: '用电报告',
  newdeviceList: [device(1, 3), device(2, '1'), device(3, 0)],
};

test('opened messages are marked as read, wherever their row is by then', async () => {
  cloud.answers = { msgListV4: overview, readMessage: { totalUnRead: 4 } };
  const text = await open(Message, {});
  expect(asked('msgListV4')).toEqual([{ page: 1, houseId: null }]);
  // The system row, device 1 and device 2; device 3 has a count of 0.
  expect(unread()).toBe(3);

  let answer: (read: never) => void;
  // The next call stays open until `answer` is called, so the list can change while the message is
  // still being marked.
  vi.mocked(callCloud).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await tap('2号');
  expect(navigation.navigate).toHaveBeenLastCalledWith('MessageDetailList', {
    title: '2号',
    subTitle: '家 | 1F',
    type: 4,
    deviceData: expect.objectContaining({ deviceId: 2 }),
  });
  // Device 2 moves to the first place with its count still 1, so marking by the old place would
  // hit device 1.
  cloud.answers.msgListV4 = { newdeviceList: [device(2, 1), device(1, 3)] };
  await act(async () => eventBus.emit('PushMissedNotification'));
  await act(async () => answer({ ok: true, result: { totalUnRead: 4 } } as never));
  expect(text()).toMatch(/2号.*1号/);
  expect(unread()).toBe(2);
  // An answer without the system messages leaves them as they were.
  expect(text()).toContain('用电报告');
  // The answer brought `totalUnRead`, so the home page is not asked; further down an answer
  // without it leads to one such request.
  expect(asked('homePage')).toEqual([]);

  cloud.answers.readMessage = {};
  let answerLate: (list: typeof overview) => void = () => {};
  // This refresh is asked for before the tap and answered after it, with the old count of the
  // system messages.
  cloud.answers.msgListV4 = new Promise((resolve) => (answerLate = resolve));
  await act(async () => eventBus.emit('PushMissedNotification'));
  await tap('系统通知');
  await act(async () => answerLate(overview));
  expect(asked('readMessage')).toEqual([{ id: null, type: 6 }]);
  expect(asked('homePage')).toHaveLength(1);
  expect(text()).toContain('系统通知最近7天无通知');
  await tap('系统通知');
  // Still one request: tapping the row again, now that it is read, sends no second one.
  expect(asked('readMessage')).toHaveLength(1);
});

test('all devices are marked as read at once, and nothing when that is refused', async () => {
  const callBack = vi.fn();
  cloud.answers = { msgListV4: overview, readAllMessage: '忙' };
  await open(Message, { callBack });
  await tap('标记为已读');
  // After the refusal all three dots remain and the caller is not told; after the success below,
  // only the dot of the system row is left.
  expect([unread(), callBack.mock.calls.length]).toEqual([3, 0]);
  cloud.answers.readAllMessage = { totalUnRead: 2 };
  await tap('标记为已读');
  expect([unread(), callBack.mock.calls.length]).toEqual([1, 1]);
});

/**
 * Months count from 0, so this is 4 March at local noon. The ids are added to it as milliseconds,
 * which keeps the messages on that date in any time zone.
 */
const noon = new Date(2025, 2, 4, 12).getTime();
const day = (createTime: number, ...ids: number[]) => ({
  createTime,
  data: ids.map((id) => ({ id, createTime: String(createTime + id), content: `${id}号`, title: `题${id}` })),
});
/**
 * In the order of the screen, headings included: day, 1, 2, day, 3 in the next test.
 */
const checked = () =>
  screen.getAllByRole('checkbox').map((each) => each.getAttribute('aria-checked') === 'true');

test('messages are chosen one by one, by day or all, and go together', async () => {
  // The same day, continued on the next page.
  cloud.answers.listLevelV3 = { list: [day(noon, 1, 2), day(noon, 3)], totalPageNum: 1 };
  const text = await open(MessageDetailList, { title: '门锁', type: 4, deviceData: { deviceId: 7 } });
  expect(lastCommand()).toEqual({ page: 1, type: 4, deviceId: 7 });
  expect(text().match(/2025-03-04/g)).toHaveLength(2);
  expect(screen.queryAllByRole('checkbox')).toEqual([]);

  await tap('编辑');
  await tap('删除');
  expect(told()).toBe('请至少选中一个消息。');
  await tap('2号');
  // Choosing 2 alone does not tick its day, which needs 1 as well.
  expect(checked()).toEqual([false, false, true, false, false]);
  await act(async () => screen.getAllByLabelText('选择2025-03-04')[0].click());
  expect(checked()).toEqual([true, true, true, false, false]);
  await press('全选');
  expect(checked()).toEqual([true, true, true, true, true]);
  await press('全选');
  expect(checked()).not.toContain(true);

  await tap('3号');
  await tap('1号');
  cloud.answers.deleteMessage = '忙';
  await tap('删除');
  // The refusal keeps the choice. The second heading is ticked too, because 3 is the only message
  // of its day.
  expect(checked()).toEqual([false, true, false, true, true]);
  // A chosen message that a refresh has taken off the list is not deleted.
  await tap('2号');
  // Replacing all answers also ends the refusal of `deleteMessage`.
  cloud.answers = { listLevelV3: { list: [day(noon, 1, 3)] } };
  await act(async () => eventBus.emit('PushMissedNotification'));
  // Answers the reload that follows the deletion.
  cloud.answers.listLevelV3 = { list: [day(noon, 2)] };
  await tap('删除');
  // The choice was 3, 1, 2 in that order; 2 has left the list, which gives '3,1'.
  expect(asked('deleteMessage').at(-1)).toEqual({ messageId: '3,1' });
  expect(text()).toMatch(/编辑.*2号/);
  expect(text()).not.toContain('3号');
});

test('a message on the energy of a month leads to its report, also while it is being chosen', async () => {
  // Takes the day apart so that only its first message gets the energy mark.
  const { data, ...rest } = day(noon, 1, 2);
  cloud.answers.listLevelV3 = { list: [{ ...rest, data: [{ ...data[0], isMonthEnergy: '1' }, data[1]] }] };
  await open(MessageDetailList, { title: '系统通知', type: 6 });
  expect(lastCommand()).toEqual({ page: 1, type: 6 });
  await tap('题2');
  expect(navigation.navigate).not.toHaveBeenCalled();
  await tap('题1');
  expect(navigation.navigate).toHaveBeenCalledWith('ElectricityReport', { houseId: '' });
  await tap('编辑');
  expect(checked()).toEqual([false, false]);
  await tap('题1');
  // Once before the editing and once during it, where the same tap also ticks the message.
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
  expect(checked()).toEqual([true, false]);
});
