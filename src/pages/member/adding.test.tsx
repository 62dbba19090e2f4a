/*
 * Drives the pages for adding a member and for giving a house away through their visible texts,
 * with navigation and the cloud replaced by mocks. Answers are put into `cloud.answers` under the
 * name of the command, and the tests then look at what was sent, what the person was told and
 * which navigation calls followed.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import { UMShareModule } from '../../native/umShareModule';
import { eventBus } from '../../utils/eventBus';
import AddMember from './AddMember';
import AddMemberByPhone from './AddMemberByPhone';
import Transfer from './Transfer';

const navigation = { pop: vi.fn(), startAnew: vi.fn(), navigate: vi.fn() };
// Vitest lifts this call above the imports. `navigation` is read only when the hook is called, by
// which time it is set, and the real module's other exports, such as useParams, stay in use.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// Clearing forgets recorded calls but keeps implementations, so it can follow playCloud.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});
// Runs after a failed test as well, so a faked date can't leak into the next one.
afterEach(() => void vi.useRealTimers());

/** The last match: overlays come after the page, and closed ones may still be fading away. */
const tap = (words: string, at = -1) => act(async () => screen.getAllByText(words).at(at)!.click());
const type = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });

test('a new member is sent with a clean number, the code and their first day in the house', async () => {
  // Half past midnight at +08:00 is still 16:30 on May 31 in UTC, so the expected start of
  // 2027-06-01 proves that the local day is sent. Only Date is faked; real timers keep running for
  // whatever waits on them.
  vi.useFakeTimers({ now: new Date('2027-06-01T00:30+08:00'), toFake: ['Date'] });
  const callBack = vi.fn();
  await open(AddMemberByPhone, { isHouseHolder: 0, callBack });
  await tap('成员类型');
  expect(told()).toBe('管理员身份只能添加普通成员');
  type('请输入成员手机号', ' 138 6714-09——25');
  await tap('添加成员');
  expect(told()).toBe('请输入验证码');
  type('请输入验证码', '406182');
  // A string as the answer plays a failure with that message; the page must then stay open.
  cloud.answers.createAndUpdate = '验证码错误';
  await tap('添加成员');
  expect(navigation.pop).not.toHaveBeenCalled();

  cloud.answers.createAndUpdate = undefined;
  await tap('添加成员');
  expect(lastCommand()).toEqual({
    phone: '13867140925',
    type: 2,
    code: '406182',
    memberRemark: '',
    isEnabled: true,
    startTime: '2027-06-01',
    endTime: null,
  });
  expect(callBack).toHaveBeenCalledOnce();
  // Two pages are left at once, in a single call.
  expect(navigation.pop).toHaveBeenCalledExactlyOnceWith(2);
});

test('an invitation is sent as a card once it has a link, and a failure is told', async () => {
  const share = vi.spyOn(UMShareModule, 'shareToMinProgram').mockResolvedValue(false);
  cloud.answers.memberQrCode = '网络错误';
  await open(AddMember, {});
  await tap('微信邀请');
  expect(told()).toBe('分享链接为空，请稍后再试');
  const shareInfo = { shareTitle: '加入', miniprogramLink: '/join' };
  cloud.answers.memberQrCode = { url: '/code.png', shareInfo };
  await tap('刷新二维码');
  await tap('微信邀请');
  expect(share).toHaveBeenCalledExactlyOnceWith(shareInfo);
  expect(told()).toBe('分享失败');
});

test('a house is handed over after a warning, and all lists reload for the next one', async () => {
  const emit = vi.spyOn(eventBus, 'emit');
  await open(Transfer, {});
  // Index 0 is the page's own button. Once the dialog is open the same words appear twice, and the
  // second tap takes the last match, which is the dialog's.
  const answer = async (words: string) => {
    await tap('确认过户', 0);
    await tap(words);
  };
  // Confirmed with empty inputs, which shows that the number is checked only after the dialog.
  await answer('确认过户');
  expect(told()).toBe('请输入手机号码');
  type('请输入接收方账号', '13867140925');
  type('请输入验证码', '406182');
  await answer('我再想想');
  expect(cloud.sent).toEqual([]);

  await answer('确认过户');
  expect(cloud.sent).toEqual([
    { key: 'homeOwner', body: { phone: '13867140925', code: '406182' } },
    { key: 'homePage', body: {} },
  ]);
  expect(emit.mock.calls.map(([name]) => name)).toEqual([
    'OtherHouseNotification',
    'DeviceStatusChangeNotification',
    'SceneInfoChangeNotification',
    'SmartListChangeNotification',
    'RoomFloorChangeNotification',
    'HouseInfoChangeNotification',
    'kWebsocketReconnectNotification',
  ]);
  expect(navigation.startAnew).toHaveBeenCalledOnce();
  // Guards the order: navigation must start anew before the first event goes out.
  expect(navigation.startAnew).toHaveBeenCalledBefore(emit);
});
