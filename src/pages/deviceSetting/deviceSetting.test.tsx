/*
 * Tests the settings hub of a device and several pages it leads to, with real components and a
 * real store, but with navigation and the cloud mocked. `cloud.answers` holds the reply for each
 * request by its key, where a plain text stands for a refusal with that message; `cloud.sent`
 * records what was asked, refused requests included. Most checks compare the two with the visible
 * text, the toast from `told` and the calls on `navigation`. Since the store and the event bus
 * outlive a test, changes to them are undone.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import { callCloud } from '../../network/callCloud';
import { store, userInfoUpdated } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import AboutController from './AboutController';
import Attributes from './Attributes';
import Classification from './Classification';
import DeviceSetting from './DeviceSetting';
import { hubRows, longestOpenText } from './hubRows';
import PowerStatus from './PowerStatus';
import RoomPicker from './RoomPicker';

/**
 * One shared object, so that the tests can check the calls of whichever page is open. As `pop` and
 * `push` do nothing, a page stays on screen after it asked to close.
 */
const navigation = { push: vi.fn(), pop: vi.fn(), navigate: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // Only this hook is replaced; the rest of the module, such as `useParams`, stays real.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(() => {
  playCloud();
  // Empties the recorded calls but keeps the implementations, so what `playCloud` has set up still
  // answers.
  vi.clearAllMocks();
});
// The member type lives in the shared store, and a test that ends as an ordinary member would
// otherwise pass that on to the next.
afterEach(() => act(() => void store.dispatch(userInfoUpdated({ memberType: 1 }))));

/**
 * Takes the last match by default; 0 asks for the first.
 */
const tap = async (words: string, place = -1) =>
  act(async () => void fireEvent.click(screen.getAllByText(words).at(place)!));
const isOn = (label: string) => screen.getByLabelText(label).getAttribute('aria-checked') === 'true';
/**
 * Every key that the rows name. Rows without a key add nothing, thanks to the empty default.
 */
const allRows = hubRows.flat().flatMap(({ key = [] }) => key);

/**
 * Opens the hub with a record that holds an id and a name plus whatever the test adds. This costs
 * one request, which is why an untouched hub is expected to have sent exactly 1.
 */
function openHub(record: Partial<DeviceSettingRecord>, params?: object) {
  cloud.answers.setDeviceV2 = { id: 5, name: '主灯', ...record };
  return open(DeviceSetting, { deviceData: { deviceId: 5 }, ...params });
}

test('the cloud decides which rows show, and ordinary members can use fewer of them', async () => {
  const bare = await openHub({});
  expect(bare()).toBe('设备设置');
  expect(screen.getByLabelText('设备名称')).toHaveProperty('value', '主灯');
  // The related devices depend on their list and not on `showMenu`: an empty list is enough to
  // show the row.
  expect((await openHub({ relationDevices: [], showMenu: ['restoreFactory'] }))()).toBe('设备设置设备关联');

  const record: Partial<DeviceSettingRecord> = {
    showMenu: [...allRows, 'inactivate', 'restoreFactory'],
    ishidden: 0,
    islock: '0',
    floorText: '1F',
    roomName: '客厅',
    timerCount: '2',
    longestopen: 90,
    powerOnStatusValue: '1',
  };
  const text = await openHub(record);
  // Numbers that come as text must work too: '2' timers give "2个" and '1' gives "常灭". The missing
  // number of bound switches counts as 0.
  for (const row of ['位置1F客厅', '定时2个', '最长开启1小时30分钟', '上电状态常灭', '开关绑定0个'])
    expect(text()).toContain(row);
  expect(text()).toMatch(/清除缓存恢复出厂设置停用$/);
  act(() => void store.dispatch(userInfoUpdated({ memberType: 2 })));
  const members = await openHub(record);
  expect(members()).toMatch(/清除缓存$/);
  expect(members()).not.toMatch(/开关绑定|设备别名/);
  // The location row is still there for members, but a tap opens nothing.
  await tap('位置');
  expect(navigation.push).not.toHaveBeenCalled();
  // 45 minutes have no hour part and 120 no minute part; empty and missing values both count as 0,
  // which means no limit.
  expect([45, '120', '', undefined].map(longestOpenText)).toEqual(['45分钟', '2小时', '永久', '永久']);
});

test('a pinned device is neither hidden nor locked, and a refused switch stays', async () => {
  const collectCallBack = vi.fn();
  await openHub({ showMenu: allRows, istop: true, ishidden: 0, islock: 0 }, { collectCallBack });
  const refused = { 隐藏设备: '设备被置顶,无法隐藏', 锁定设备: '设备被置顶,无法锁定' };
  for (const [label, reason] of Object.entries(refused)) {
    await press(label);
    expect(told()).toBe(reason);
  }
  // Both refusals came from the flags at hand, so loading the record is still the only request.
  expect(cloud.sent).toHaveLength(1);

  cloud.answers.setTopScene = '服务器忙';
  await press('置顶');
  expect(isOn('置顶')).toBe(true);
  // Replaces all answers, which also lifts the refusal of `setTopScene`. The record now says '0',
  // since it is loaded again after the change.
  cloud.answers = { setDeviceV2: { showMenu: allRows, istop: '0', ishidden: 0, islock: 0 } };
  await press('置顶');
  expect(cloud.sent.at(-2)).toEqual({ key: 'setTopScene', body: { id: 5, istop: 0, type: 2 } });
  expect([isOn('置顶'), told()]).toEqual([false, '取消置顶']);

  // The lock itself succeeds and only the loading afterwards fails, so the switch has to show the
  // new state without a new record. The next press proves that this state also bars pinning.
  cloud.answers.setDeviceV2 = '网络错误';
  await press('锁定设备');
  expect([isOn('锁定设备'), told()], 'also when nothing more can be loaded').toEqual([true, '设备已被锁定']);
  await press('置顶');
  expect(told()).toBe('设备被锁定,无法置顶');
  await press('收藏');
  expect(collectCallBack).toHaveBeenCalledWith(true);
});

test('leaving the name field saves the name, unless it is empty, and a refusal restores the old one', async () => {
  const nameCallBack = vi.fn();
  await openHub({}, { nameCallBack });
  const field = screen.getByLabelText('设备名称');
  const type = (value: string) =>
    act(async () => {
      fireEvent.change(field, { target: { value } });
      fireEvent.blur(field);
    });
  // A single space counts as empty: a toast appears, the old name returns and nothing is sent.
  await type(' ');
  expect(told()).toBe('设备名不能为空');
  expect(field).toHaveProperty('value', '主灯');
  await type('主灯');
  // Leaving the field with the same name sends nothing either, so the count is still that of the
  // first load.
  expect(cloud.sent).toHaveLength(1);

  cloud.answers.saveDevice = '名称重复';
  await type('射灯');
  expect(field).toHaveProperty('value', '主灯');
  delete cloud.answers.saveDevice;
  cloud.answers.setDeviceV2 = { name: '吊灯' };
  await type('吊灯');
  expect(cloud.sent.at(-2)?.body).toEqual({ id: 5, name: '吊灯' });
  // Called once only: neither the empty nor the refused name reached the opener.
  expect(nameCallBack.mock.calls).toEqual([['吊灯']]);
});

test('a name that is changed back while the cloud still saves the other one is saved after it', async () => {
  await openHub({});
  const field = screen.getByLabelText('设备名称');
  // Filled in by the promise below, whose executor runs at once, so the test decides when the
  // first save ends.
  let answer = () => {};
  cloud.answers.saveDevice = new Promise<void>((resolve) => (answer = resolve));
  // The second name equals the one the hub was opened with. Comparing with that alone would drop
  // it and leave '射灯' in the cloud.
  for (const value of ['射灯', '主灯']) {
    await act(async () => {
      fireEvent.change(field, { target: { value } });
      fireEvent.blur(field);
    });
  }
  await act(async () => answer());
  // Filtered by key, because loads of the record may stand between the saves.
  const saved = cloud.sent.filter(({ key }) => key === 'saveDevice').map(({ body }) => body);
  expect(saved).toEqual([
    { id: 5, name: '射灯' },
    { id: 5, name: '主灯' },
  ]);
  expect(field).toHaveProperty('value', '主灯');
});

test('disabling a device asks first and closes its panel; if scenes use the device, they are shown first', async () => {
  // The first question is answered with no, all later ones with yes.
  vi.spyOn(Alert, 'confirm').mockResolvedValueOnce(false).mockResolvedValue(true);
  await openHub({ showMenu: ['inactivate'] });
  await tap('停用');
  expect(cloud.sent).toHaveLength(1);
  await tap('停用');
  // Two screens at once: the settings and the panel of the device below them.
  expect(navigation.pop).toHaveBeenCalledWith(2);

  const affected = [{ deviceId: 5, deviceName: '主灯' }];
  // Goes around `cloud.answers` for a single call, as this refusal has to carry a `result`: the
  // devices that scenes still use.
  vi.mocked(callCloud).mockResolvedValueOnce({ ok: false, code: '1000', msg: '', result: affected });
  await tap('停用');
  const about = { title: '停用设备', type: 1, isFromManager: undefined };
  const ask = expect.any(Function);
  expect(navigation.push).toHaveBeenCalledWith('UnbindGateway', {
    ...about,
    deviceData: affected,
    ids: [5],
    ask,
  });
});

// The first half only picks a room and sends nothing beyond the load; the second moves the device.
// The basement has no `listRoom` and must not appear.
test('a room is chosen once, or the device is moved there', async () => {
  const floor = { floor: 1, floorText: '1F' };
  cloud.answers.roomList = [
    { floor: -1, floorText: 'B1' },
    { ...floor, listRoom: [{ id: 3, name: '客厅' }] },
  ];
  const callBack = vi.fn();
  const text = await open(RoomPicker, { callBack });
  expect(text()).toMatch(/^选择位置1F客厅/);
  await tap('客厅');
  // `pop` is mocked, so the page is still there for a second tap, which must not reach `callBack`.
  await tap('客厅');
  expect(callBack.mock.calls).toEqual([[{ ...floor, id: 3, name: '客厅' }]]);
  expect(cloud.sent).toHaveLength(1);

  const events: string[] = [];
  const ends = (['DeviceFloorNotification', 'DeviceStatusChangeNotification'] as const).map((name) =>
    eventBus.on(name, () => events.push(name)),
  );
  // The current room is given as '3' while the cloud lists 3, and choosing it again still sends
  // the move.
  const moved = {
    excuteNetwork: true,
    deviceData: { id: 5 },
    roomId: '3',
    callBack: () => events.push('callBack'),
  };
  await open(RoomPicker, moved);
  cloud.answers.saveDevice = '服务器忙';
  await tap('客厅');
  expect(events).toEqual([]);
  delete cloud.answers.saveDevice;
  await tap('客厅');
  expect(lastCommand()).toEqual({ id: 5, roomId: 3 });
  expect(events).toEqual(['DeviceFloorNotification', 'DeviceStatusChangeNotification', 'callBack']);
  // Takes the listeners off the shared bus.
  ends.forEach((end) => end());
});

test('the first room of a house can be added from the choice of a room', async () => {
  await open(RoomPicker, {});
  await tap('添加房间');
  const [, params] = navigation.push.mock.lastCall!;
  cloud.answers.roomList = [{ floorText: '院子', listRoom: [{ id: 3, name: '凉亭' }] }];
  // Plays the end of the page that adds a room: its `callBack` loads the list again.
  await act(async () => params.callBack());
  // Throws if the room is not there, so this line is itself the check.
  screen.getByText('凉亭');
});

test('the state after a power cut is ticked once it is saved; a saved class closes its page', async () => {
  const isTicked = (words: string) => screen.getByRole('radio', { name: words }).ariaChecked;
  const opened = { deviceData: { id: 5 }, callBack: vi.fn() };
  await open(PowerStatus, { ...opened, powerOnStatusValue: '2' });
  await tap('记忆');
  cloud.answers.saveDevice = '服务器忙';
  await tap('常亮');
  // The single request is the refused '常亮'. Tapping '记忆', which was ticked already, sent nothing.
  expect([cloud.sent.length, isTicked('记忆')]).toEqual([1, 'true']);
  delete cloud.answers.saveDevice;
  await tap('常亮');
  expect([lastCommand(), isTicked('常亮')]).toEqual([{ id: 5, powerOnStatusValue: 0 }, 'true']);
  expect(navigation.pop).not.toHaveBeenCalled();

  cloud.answers.naturalClassList = [{ name: '照明', nameEn: 'LIGHT' }];
  await open(Classification, { ...opened, classType: 1, currentV: 'LIGHT' });
  await tap('照明');
  expect(lastCommand()).toEqual({ id: 5, naturalClassification: 'LIGHT' });
  // `callBack` ran once for the power state and once for the class, but only the class closed its
  // page.
  expect([navigation.pop.mock.calls.length, opened.callBack.mock.calls.length]).toEqual([1, 2]);
});

test('required attributes stay in use, and all unused ones are saved together', async () => {
  cloud.answers.getAttribute = '服务器忙';
  const text = await open(Attributes, { deviceData: { id: 5 } });
  await tap('保存');
  // Saving before the attributes have loaded sends nothing; the one request is the failed load.
  expect(cloud.sent).toHaveLength(1);
  const attribute = (type: string, state: unknown) => ({ type, name: type, state });
  // State 0 is not in use, '1' is in use and 2 is required. Switching off 'b' therefore gives
  // 'a,b', while 'c' refuses.
  cloud.answers.getAttribute = { list: [attribute('a', 0), attribute('b', '1'), attribute('c', 2)] };
  await tap('服务器忙', 0);
  expect(text()).toMatch(/^属性停启用保存abc/);
  await tap('b');
  await tap('c');
  expect(told()).toBe('该属性不可被停用。');
  await tap('保存');
  expect(lastCommand()).toEqual({ deviceId: 5, disabledAttributes: 'a,b' });

  // With an unknown state the page shows no list at all, since saving sends every unused attribute
  // and could switch off one that is in use.
  cloud.answers.getAttribute = { list: [attribute('a', 1), attribute('b', undefined)] };
  const unsure = await open(Attributes, { deviceData: { id: 6 } });
  expect(unsure(), 'b may be in use').toMatch(/^属性停启用暂无数据/);
});

test('the page of a gateway shows its known values and its devices', async () => {
  const device = { deviceId: 7, deviceName: '灯带', attributeTypeName: 'light' };
  // An order of 0 is a known value and has to show, so it may not be taken for a missing one.
  cloud.answers.controllerDetail = {
    name: '照明网关',
    serialNumber: 'GW-1',
    deviceOrder: 0,
    deviceList: [device],
  };
  const text = await open(AboutController, { deviceData: { id: 5 } });
  expect(text()).toMatch(/^所属网关设备序号:0网关名称:照明网关网关下设备:灯带/);
});
