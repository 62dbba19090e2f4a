/*
 * Tests the account menu, the settings and the linked accounts against a played cloud. Accounts
 * are put straight into the store, pages are opened and tapped, and the results are read from the
 * visible text, the requests sent and the calls to a shared `push`.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import type { UserInfo } from '../../contract/account/account';
import { LaunchUtil } from '../../network/launchUtil';
import { store, userInfoUpdated } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { LinkedAccounts } from './LinkedAccounts';
import Setting from './Setting';
import User from './User';

/**
 * One object for the whole run, so the tests can look at the same `push` that the pages call.
 */
const navigation = { push: vi.fn(), closeAbove: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // The arrow delays reading `navigation` until a page renders. `vi.mock` is hoisted above the
  // constant, which doesn't exist yet when the factory is set up.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// `clearAllMocks` forgets recorded calls but keeps implementations, so it can follow `playCloud`.
// The logout event comes last, to end the account of the test before.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  eventBus.emit(NotificationKeys.kLogoutNotification);
});

const notice = '您的账号暂未绑定手机，为了方便下次登，去绑定。';
const forAll = ['定时管理', '实验室功能', 'TCP模式', '售后服务', '关于我们', '绑定公众号'];
const managing = ['设备管理', '成员管理', '房屋布线'];
const [user, staff] = ['调试申请', '问题反馈'];
/**
 * The order matters: the test filters this list and compares the outcome with `own`, so the words
 * of a table row must follow the same order.
 */
const forSome = ['小禾', 'apple-1', '户主', '管理员', '普通成员', notice, ...managing, user, staff];

// Flags come as numbers, text and booleans on purpose, as in `'1'`, `0` and `true`. A row names
// what is expected beyond `forAll`; words from `forSome` that it leaves out must be absent.
test.each<[string, UserInfo, string[]]>([
  ['nobody known', {}, [user]],
  ['the owner', { isHouseHolder: '1', memberType: 1 }, ['户主', ...managing, user]],
  ['an administrator', { isHouseHolder: 0, memberType: '1' }, ['管理员', ...managing, user]],
  ['an ordinary member', { memberType: 2, username: '小禾' }, ['小禾', '普通成员', user]],
  ['somebody whose role has no name', { houseId: 1, memberType: 0 }, ['普通成员', user]],
  ['staff in a house of theirs', { isHouseHolder: true, platform: '2' }, [...managing, staff]],
  ['an administrator on duty', { memberType: 1, platform: 2 }, [...managing, staff]],
  ['Apple alone', { phone: 'apple-1' }, ['apple-1', notice, user]],
])('the menu of %s', async (_, account, own) => {
  store.dispatch(userInfoUpdated(account));
  const text = (await open(User, {}))();
  expect([...forAll, ...forSome].filter((words) => text.includes(words))).toEqual([...forAll, ...own]);
});

test('a new version is marked, and a tap says what is known of it', async () => {
  // Keeps the promise open until the test calls `answer`, so the first tap happens while the
  // version is unknown. That tap asks again and gets the same promise.
  let answer!: (version: string) => void;
  vi.spyOn(LaunchUtil, 'lastVersion').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const text = await open(Setting, {});
  expect(text()).not.toContain('角色');
  await tap('版本信息');
  expect(told()).toBe('正在获取版本信息，请稍后');
  await act(async () => answer('1.0.1'));
  await tap('版本信息');
  expect(text()).toContain('当前不是最新版本，请前往应用应用市场更新至最新版本。');
});

test('an Apple account binds a phone before it sets a password for it', async () => {
  vi.spyOn(LaunchUtil, 'lastVersion').mockResolvedValue(undefined);
  store.dispatch(userInfoUpdated({ phone: 'apple-1', username: '小禾' }));
  await open(Setting, {});
  await tap('设置密码');
  const [route, { updateUserInfo }] = navigation.push.mock.lastCall!;
  expect(route).toBe('BindPhone');
  // The token and id are extra on purpose: the comparison with the store at the end fails if more
  // than the phone is taken over.
  act(() => updateUserInfo({ token: 'x', id: 1, phone: '13800138000' }));
  await tap('设置密码');
  expect(navigation.push.mock.lastCall).toEqual([
    'ForgetPsw',
    { title: '设置密码', phone: '13800138000', isSettingPass: true },
  ]);
  expect(store.getState().userInfo).toEqual({ phone: '13800138000', username: '小禾' });
});

test('a linked account goes once it is unbound, though later answers do not mention it', async () => {
  // `bindWechat` is a number and `bindQQ` is text, and both must count as linked. The name is read
  // out of the JSON text.
  store.dispatch(userInfoUpdated({ bindWechat: 1, bindWechatJson: '{"name":"岫云"}', bindQQ: '1' }));
  const text = await open(LinkedAccounts, {});
  expect(text()).toContain('微信岫云解绑QQ解绑');
  await press('解绑QQ');
  await tap('解绑');
  expect(cloud.sent[0]).toEqual({ key: 'thirdUnbind', body: { type: 0 } });
  // The cloud was given no answer that says QQ is gone, so the page itself must have removed it,
  // and WeChat must remain.
  expect(screen.queryByLabelText('解绑QQ')).toBeNull();
  screen.getByLabelText('解绑微信');
});

test('staff switch their role; choosing the present one sends nothing', async () => {
  vi.spyOn(LaunchUtil, 'lastVersion').mockResolvedValue(undefined);
  store.dispatch(userInfoUpdated({ platform: '2' }));
  cloud.answers.accoutCheck = { accountRole: '2' };
  const text = await open(Setting, {});
  await tap('角色');
  await tap('售后人员');
  // The last command is still the role check from opening the page, so choosing the present role
  // sent nothing.
  expect(lastCommand()).toEqual({ type: 1 });
  // Text as an answer plays a refusal here: the role on the page must not change.
  cloud.answers.platformSwitch = '忙';
  await tap('角色');
  await tap('用户');
  expect(text()).toContain('角色售后人员');
  // With no answers prepared the switch succeeds, and the new role must show although the cloud
  // doesn't repeat it.
  cloud.answers = {};
  await tap('角色');
  await tap('用户');
  expect(text()).toContain('角色用户');
});
