/*
 * Checks the member list, a member's settings and the three permission pages against a played
 * cloud. Most tests set `cloud.answers`, open a page, tap through it and compare the last command
 * with what should be saved. Several of them change the member list in between or leave fields
 * out, because saving must respect the member's present state and not just what the page was
 * opened with.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import DevicePermission from './DevicePermission';
import Member from './Member';
import MemberSetting from './MemberSetting';
import MessagePermission from './MessagePermission';
import RoomPermission from './RoomPermission';

const navigation = { pop: vi.fn(), navigate: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// `sent` and `endTime` are declared further down, which works because this callback runs only
// after the whole module has been evaluated. Every test starts with one ordinary, enabled member
// in the list.
beforeEach(() => {
  playCloud();
  cloud.answers.memberList = [{ ...sent, memberRemark: '保洁', endTime }];
  vi.clearAllMocks();
});

const member = { memberId: 7, phoneNum: '13905718826' };
/**
 * The last minute of May 31 at +08:00, in epoch milliseconds. The settings page must turn it into
 * the day 2027-05-31.
 */
const endTime = Date.parse('2027-05-31T23:59+08:00');
const sent = { id: 7, phone: '13905718826', type: 2, isEnabled: true };

const day = 86_400_000;
// The times come both as numbers and as strings, and `isEnabled` as a boolean or 0, so the page
// must accept each form. An end just 1 ms before the table is built is already past when the test
// runs, while the start a day ahead is still to come.
test.each([
  ['of any time', { isEnabled: true }, true],
  ['begun, without an end', { isEnabled: true, startTime: Date.now() - day }, true],
  ['not yet begun', { isEnabled: true, startTime: String(Date.now() + day) }, false],
  ['over', { isEnabled: true, endTime: String(Date.now() - 1) }, false],
  ['switched off', { isEnabled: 0 }, false],
  ['without a word about its time', {}, true],
])('a membership %s', async (_, validity, isActive) => {
  cloud.answers.memberList = [{ id: 7, phone: '13905718826', type: '2', ...validity }];
  const text = await open(Member, { isHouseHolder: '0' });
  expect(text().includes('已停用')).toBe(!isActive);
  expect(text()).not.toContain('过户');
});

test('a member is saved with the dates of their access, and a deletion is left to the list', async () => {
  // The two callbacks are kept apart to show that saving calls the first and a confirmed deletion
  // the second.
  const [callBack, deletCallBack] = [vi.fn(), vi.fn()];
  const known = { memberType: 2, isEnabled: true, remark: '保洁', endTime };
  const text = await open(MemberSetting, { ...member, ...known, callBack, deletCallBack });
  expect(text()).toContain('生效日期至2027-05-31');
  await tap('保存');
  const about = { ...sent, memberRemark: '保洁' };
  // The missing start is sent as an empty string, while the end goes as a day and not as
  // milliseconds.
  expect(lastCommand()).toEqual({ ...about, startTime: '', endTime: '2027-05-31' });
  expect(callBack).toHaveBeenCalledOnce();

  await tap('生效日期');
  // The mocked navigate opens nothing, so the test takes the callback out of the route's
  // parameters and plays the date page's answer itself: start, end, then the switch.
  const { callBack: setValidity } = navigation.navigate.mock.lastCall![1];
  act(() => setValidity('2027-05-01', '', false));
  expect(text()).toContain('已停用');
  await tap('成员类型');
  await tap('管理员');
  expect(text()).not.toContain('设备权限');
  await tap('保存');
  // `toEqual` passes over keys that are undefined, so this demands that neither date carries a
  // value for the stopped administrator.
  expect(lastCommand()).toEqual({ ...about, type: 1, isEnabled: false });

  // Cancelling must leave the list's callback alone; only the second round, confirmed with "删除",
  // may reach it.
  await tap('删除成员');
  await tap('取消');
  expect(deletCallBack).not.toHaveBeenCalled();
  await tap('删除成员');
  await tap('删除');
  expect(deletCallBack).toHaveBeenCalledOnce();
});

const device = (id: number, name: string, granted = 0) => ({ id, name, member: granted });
/**
 * Devices 2 and 3 are already granted, and the group in the middle is empty so that the page can
 * be seen to leave out its heading.
 */
const groups = [
  { name: '照明', list: [device(1, '主灯'), device(2, '射灯', 1)] },
  { name: '空', list: [] },
  { name: '安防', list: [device(3, '门锁', 1)] },
];

test('devices are granted one by one, by section and all together, in the order of ticking', async () => {
  cloud.answers.listSetmanage = groups;
  const text = await open(DevicePermission, member);
  expect(text()).toContain('照明(2个设备)');
  expect(text()).not.toContain('(0个设备)');
  // Saves and returns the joined ids, checking on the way that the member's other fields are sent
  // unchanged.
  const saved = async () => {
    await tap('保存');
    const { devices, ...others } = lastCommand() as { devices: string };
    expect(others).toEqual(sent);
    return devices;
  };
  expect(await saved()).toBe('2,3');
  // From 2,3, ticking device 1 puts it at the end, giving 2,3,1, and unticking 2 leaves 3,1.
  await tap('主灯');
  await tap('射灯');
  expect(await saved()).toBe('3,1');
  // Device 1 is ticked already, so the section adds just 2, at the end. Pressed again with both
  // ticked, it clears the two and leaves 3 from the other section.
  await press('全选照明');
  expect(await saved()).toBe('3,1,2');
  await press('全选照明');
  expect(await saved()).toBe('3');
  // Ticking everything gives the order of the list, 1,2,3, and not the order of ticking. The next
  // press clears it, which is saved as an empty string.
  await press('全选');
  expect(await saved()).toBe('1,2,3');
  await press('全选');
  expect(await saved()).toBe('');
});

test('the whole house is not offered as a room, but the rooms of an area without a number are', async () => {
  // Covers a floor given as the number 0, as the string "2" and not at all. Room 1 is granted but
  // belongs to floor 0, so it must be missing from the saved "2,3".
  cloud.answers.roomList = [
    { floor: 0, floorText: '整屋', listRoom: [device(1, '整屋', 1)] },
    { floor: '2', floorText: '2F', listRoom: [device(2, '主卧')] },
    { floorText: '花园', listRoom: [device(3, '凉亭')] },
  ];
  const text = await open(RoomPermission, member);
  expect(text()).not.toContain('整屋');
  await press('全选');
  await tap('保存');
  expect(lastCommand()).toEqual({ ...sent, rooms: '2,3' });
});

test.each([
  ['devices', DevicePermission, 'listSetmanage'],
  ['rooms', RoomPermission, 'roomList'],
  ['messages', MessagePermission, 'msgPermission'],
])('%s that never came are not saved as none', async (_, Screen, key) => {
  // Tries both an answer without a result and a failure. Saving an empty selection in either case
  // would take away permissions the page never saw.
  for (const answer of [undefined, '网络错误']) {
    cloud.answers[key] = answer;
    await open(Screen, member);
    // The button may be absent in these states; where it is shown, pressing it must still send no
    // change.
    if (screen.queryAllByText('保存').length) await tap('保存');
    expect(cloud.sent.map((each) => each.key)).not.toContain('createAndUpdate');
  }
  expect(told()).toMatch(/加载中|刷新重试/);
});

test.each([
  ['settings', MemberSetting, { memberRemark: '管家' }],
  ['devices', DevicePermission, { devices: '' }],
  ['messages', MessagePermission, { messages: '' }],
])('saving %s keeps a stop or a promotion that was made elsewhere', async (_, Screen, saved) => {
  Object.assign(cloud.answers, {
    listSetmanage: groups.slice(1, 2),
    msgPermission: [{ id: 1, content: '' }],
  });
  // Only the settings page is opened with a type and a switch, as its list would know them.
  await open(Screen, { ...member, ...(Screen === MemberSetting && { memberType: 2, isEnabled: true }) });
  // Replaced after the page has opened, so the page holds an older state: type 2 and enabled
  // against type 1 and stopped. The newer one must win, and its string id must still match the
  // number 7.
  cloud.answers.memberList = [{ id: '7', type: '1', isEnabled: 0, memberRemark: '管家' }];
  await tap('保存');
  const { id, phone } = sent;
  // The page for messages sends no `isEnabled` at all.
  const access = Screen === MessagePermission ? {} : { isEnabled: false };
  expect(lastCommand()).toEqual({ id, phone, type: 1, ...access, ...saved });

  // Second round: the member has gone from the list, so the person is told and nothing is saved.
  Object.assign(cloud, { sent: [], answers: { ...cloud.answers, memberList: [] } });
  await open(Screen, member);
  await tap('保存');
  expect(told()).toBe('成员不存在');
  expect(cloud.sent.map((each) => each.key)).not.toContain('createAndUpdate');
});

// The last column is the type that must be sent when the list names none. The settings page goes
// by what it was opened with, and takes an administrator if that is missing too; the permission
// pages send 2.
test.each([
  ['an administrator', MemberSetting, {}, 1],
  ['an ordinary member', MemberSetting, { memberType: '2' }, 2],
  ['an ordinary member', DevicePermission, {}, 2],
  ['an ordinary member', MessagePermission, {}, 2],
])('%s stays one when the cloud leaves the type out', async (_, Screen, known, type) => {
  Object.assign(cloud.answers, {
    listSetmanage: groups,
    msgPermission: [{ id: 1, content: '' }],
    memberList: [{ id: 7, isEnabled: 1 }],
  });
  const text = await open(Screen, { ...member, ...known, isEnabled: true });
  // The entry for device permissions is offered to ordinary members alone.
  if (Screen === MemberSetting) expect(text().includes('设备权限')).toBe(type === 2);
  await tap('保存');
  expect(lastCommand()).toMatchObject({ id: 7, type });
});

test('kinds of messages are saved in the order of the list', async () => {
  const kinds = ['场景消息', '系统消息', '设备消息'];
  cloud.answers.msgPermission = kinds.map((content, index) => ({ id: index + 1, content }));
  await open(MessagePermission, member);
  // Ticked as 3 and then 1 but saved as "1,3": unlike devices, messages follow the list and not
  // the ticking.
  await tap('设备消息');
  await tap('场景消息');
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 7, phone: '13905718826', type: 2, messages: '1,3' });
  expect(told()).toBe('设置成功');
});
