/*
 * Runs the setting screens of a gateway against a played cloud. A test fills cloud.answers, opens
 * a screen, clicks by visible text, and checks the commands sent and what the page shows. Screens
 * that would open above are not rendered: navigation.push records their params, and answer runs
 * the callBack among them. An answer has to be in place before the click that asks for it, and
 * beforeEach clears what the shared mocks recorded.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import type { GatewayDetail } from '../../contract/gateway/gatewaySetting';
import { eventBus } from '../../utils/eventBus';
import GroupManageList from './GroupManageList';
import { fileNameOf } from './setting/ControllerLocation';
import FirmwareUpgrade from './setting/FirmwareUpgrade';
import GatewaySetting from './setting/GatewaySetting';
import NetworkSetting from './setting/NetworkSetting';
import RemoteVibrateSetting from './setting/RemoteVibrateSetting';
import ReplaceDevice from './setting/ReplaceDevice';
import StartUsing from './setting/StartUsing';

/**
 * vi.mock is hoisted above this line, but its factory reads navigation just when a screen calls
 * useNavigation, by which time the object exists.
 */
const navigation = { push: vi.fn(), pop: vi.fn(), closeAbove: vi.fn(), isOpen: () => true };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud');
vi.mock('../../native/pictures/cutPicture', () => ({}));
vi.mock('../../native/pictures/pictures', () => ({}));
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const getwayData = { id: 7, name: '面板' };
/**
 * Clicks the last match, since a sheet comes after the page it covers. Each word has an act of its
 * own, so the second may be one that the first click brought up.
 */
const tap = async (...words: string[]) => {
  for (const each of words) await act(async () => void fireEvent.click(screen.getAllByText(each).at(-1)!));
};
/** The first match: a sheet that is still fading away may have the same text. */
const tapRow = (label: string) => act(async () => void fireEvent.click(screen.getAllByText(label)[0]));
/** Calls back as the screen that was opened last would. */
const answer = (...given: unknown[]) =>
  act(async () => void navigation.push.mock.lastCall![1].callBack(...given));
const openSetting = (detail: GatewayDetail, params = {}) => {
  cloud.answers.getwayDevice = { name: '面板', ...detail };
  return open(GatewaySetting, { getwayData, ...params });
};

// Rows hold a detail, the words it must show and those it must not. GW_12_ab gives number 12, the
// part after the first underscore, while GW12 gives no number at all. A new version brings no
// upgrade row without isShowUpgrade. In cyclic, 2 is Monday and 7 is Saturday, so 2,7 reads 周一,六,
// and minute 5 is not padded.
test.each<[GatewayDetail, string[], string[]]>([
  [
    { serialNumber: 'GW_12_ab' },
    ['网关编号:12', '网关名称', '配网', '在线'],
    ['模式切换', '网络信号', '配置设备'],
  ],
  [{ serialNumber: 'GW_12', isHiddenConfigWIFI: '1', offline: 1 }, ['网关编号:12', '离线'], ['配网']],
  [
    { serialNumber: 'GW12', isHiddenConfigWIFI: '0', showRemoteConfig: 1 },
    ['配网', '配置设备'],
    ['网关编号'],
  ],
  [{ gatewayType: '2', rssi: 1, hasNewVersion: 1 }, ['产品名称', '网络信号', '设备更换'], ['固件升级', '秒']],
  [{ gatewayType: 2, rssi: 0, isShowUpgrade: 1, hasNewVersion: 1 }, ['固件升级●有新固件'], ['网络信号']],
  [{ timer: { uuid: 'u', type: 5, cyclic: '2,7', hour: 7, minute: 5 } }, ['定时重启周一,六7:5'], []],
])('a gateway with %o shows only the rows for it', async (detail, shown, hidden) => {
  const text = await openSetting(detail);
  for (const words of shown) expect(text()).toContain(words);
  for (const words of hidden) expect(text()).not.toContain(words);
});

test('a name that is refused leaves its editor open', async () => {
  const callBack = vi.fn();
  await openSetting({}, { callBack, isMultiGateway: true });
  expect(screen.queryByText('功能停启用')).toBeNull();
  await tap('网关名称');
  cloud.answers.saveGateWay = '名称重复';
  await answer('书房');
  expect(navigation.closeAbove).not.toHaveBeenCalled();
  cloud.answers.saveGateWay = undefined;
  await answer('书房');
  expect(callBack).toHaveBeenCalledOnce();
  expect(navigation.closeAbove).toHaveBeenCalledOnce();
});

test('the list under a gateway that was just added takes on its new name', async () => {
  // Both screens share one tree and one set of params. The cloud keeps answering 面板, so 书房 can
  // reach the page from nowhere but the answer given to the name editor.
  const ListWithSettings = () => (
    <>
      <GroupManageList />
      <GatewaySetting />
    </>
  );
  cloud.answers.getwayDevice = { name: '面板' };
  const text = await open(ListWithSettings, { getwayData, title: '面板' });
  await tap('网关名称');
  await answer('书房');
  expect(text()).toContain('书房');
});

test('the restart timer is changed under its own id, and made without one', async () => {
  const time = { conditionType: 3, status: 1, timeruuId: null, hour: 3, minute: 0, type: 2, cyclic: '' };
  const sent = { businessId: 7, businessType: 4, hour: 3, minute: 0, type: 2, cyclic: '' };
  const saved = () => cloud.sent.findLast(({ key }) => key === 'createTimer')?.body;
  await openSetting({});
  await tap('定时重启');
  expect(navigation.push.mock.lastCall![1].timerId).toBeUndefined();
  await answer(time);
  expect(saved()).toEqual(sent);

  // The page asks for its detail again after a save, so this timer becomes known through the next
  // answer. The tap after that passes on its id and uuid, and the uuid then goes along with the
  // save, which changes this timer instead of making another.
  cloud.answers.getwayDevice = { timer: { id: 4, uuid: 'u', hour: 3, minute: 0, type: 2 } };
  await answer(time);
  await tap('定时重启');
  expect(navigation.push.mock.lastCall![1]).toMatchObject({ timerId: 4, uuid: 'u', timingData: { type: 2 } });
  await answer(time);
  expect(saved()).toEqual({ ...sent, uuid: 'u' });
});

test('the bus address of a panel can be set in bus mode, but not in local mode', async () => {
  const text = await openSetting({ gatewayType: 2, netamode: '本地模式', netamodeStatus: '0', addr485: 17 });
  await tapRow('总线地址');
  expect(told()).toBe('当前模式不支持修改总线地址。');
  await tapRow('模式切换');
  await tap('取消');
  expect(cloud.sent).toHaveLength(1);
  await tapRow('模式切换');
  await tap('总线模式');
  expect(lastCommand()).toEqual({ id: 7, type: 4, status: 2 });
  expect(text()).toContain('模式切换总线模式');
  await tapRow('总线地址');
  await tap('18', '确定');
  expect(lastCommand()).toEqual({ id: 7, type: 1, addr485: 18 });
  expect(text()).toContain('总线地址18');
  cloud.answers.updatePanel = '设备忙';
  await tapRow('总线地址');
  await tap('19', '确定');
  expect(text()).toContain('总线地址18');
});

test('devices that joined while others were chosen stay in service, and so does the gateway itself', async () => {
  const list = [
    { id: 1, name: '吊灯' },
    { id: 2, name: '壁灯' },
    { id: 3, name: '旧灯', isStop: 1 },
    { id: 4, name: '本机', parentId: '0' },
  ];
  cloud.answers.getwayDevice = { list };
  const heard = vi.fn();
  onTestFinished(eventBus.on('DeviceStatusChangeNotification', heard));
  await open(StartUsing, { name: '网关', getwayId: 7 });
  await tap('壁灯', '本机');
  cloud.answers.getwayDevice = { list: [...list, { id: 5, name: '新灯' }] };
  await tapRow('确定');
  // Of the ids, 2 was tapped off, 3 was stopped from the start, and 4 stays although it was
  // tapped, as parentId '0' marks the gateway itself. 5 came with the list read again on 确定, and
  // goes in because nobody took it off.
  expect(lastCommand()).toEqual({ parentId: 7, deviceIds: '1,4,5' });
  expect(navigation.pop).toHaveBeenCalledOnce();
  expect(heard).toHaveBeenCalledOnce();

  // Without a fresh list there is nothing to hold the choice against, so neither an empty nor a
  // refused answer may lead to a save. The count stays at the 1 of the earlier press.
  cloud.answers.getwayDevice = {};
  await tapRow('确定');
  cloud.answers.getwayDevice = '服务器忙';
  await tapRow('确定');
  expect(cloud.sent.filter(({ key }) => key === 'getwayFunction')).toHaveLength(1);
});

test('a list that never came cannot be saved', async () => {
  cloud.answers.getwayDevice = '服务器忙';
  await open(StartUsing, { name: '网关', getwayId: 7 });
  expect(screen.queryByText('确定')).toBeNull();
});

test('a panel is called up to date only where the cloud says so', async () => {
  cloud.answers.upgradePanelInfo = '服务器忙';
  const callBack = vi.fn();
  const text = await open(FirmwareUpgrade, { getwayData, callBack });
  expect(text()).not.toContain('最新版本');
  cloud.answers.upgradePanelInfo = { hasNewVersion: true, currentVersion: '1', newVersion: '2' };
  await tap('服务器忙');
  cloud.answers.upgradePanel = '设备离线';
  await tap('立即升级');
  expect(text()).toContain('立即升级');
  cloud.answers.upgradePanel = undefined;
  await tap('立即升级');
  expect(lastCommand()).toEqual({ id: 7, currentVersion: '1', newVersion: '2' });
  expect(text()).toContain('升级中');
  expect(callBack).not.toHaveBeenCalled();
  // The opener hears of the upgrade when the page is left, not when the command is sent, so
  // callBack waits for the unmount.
  cleanup();
  expect(callBack).toHaveBeenCalledOnce();
});

test('of two new panels with the same number the chosen one takes over', async () => {
  const serialNumber = 'WP4';
  cloud.answers.getWifiPanelGateway = [
    { id: 8, serialNumber },
    { id: 9, serialNumber },
  ];
  const text = await open(ReplaceDevice, { getwayData });
  await tap('下一步', '确认更换');
  expect(told()).toBe('设备序列号不能为空');
  // Both choices read WP4, and tap takes the last match, so the one with id 9 is picked. A choice
  // kept by serial number could not tell it from id 8.
  await tap('点击选择需要替换的设备', serialNumber, '确定');
  expect(text()).not.toContain('已经');
  await tap('确认更换');
  expect(cloud.sent).toContainEqual({ key: 'updateSerialNumber', body: { id: 7, newId: 9 } });
  expect(text()).toContain('更换成功');
});

test('a panel that is bound while the page tells how to do that can then be chosen', async () => {
  // The fake clock has to run before the screen opens, or a timer started there would be a real
  // one, which advancing by 5000 ms does not move.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const text = await open(ReplaceDevice, { getwayData });
  expect(text()).toContain('暂无可更换设备');
  cloud.answers.getWifiPanelGateway = [{ id: 8, serialNumber: 'WP4' }];
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(text()).toContain('下一步');
});

test('a new network is reported as sent, not as joined; after leaving earlier, nothing is reported', async () => {
  cloud.answers.getWifi = { ssid: '家', pwd: '旧"密码' };
  await open(NetworkSetting, { parentId: 7 });
  const password = screen.getByPlaceholderText('请输入Wifi密码');
  fireEvent.change(password, { target: { value: '' } });
  await tap('提交');
  expect(told()).toBe('密码不能为空');
  fireEvent.change(password, { target: { value: ' 😀' } });
  // The clock is faked once the form is loaded and filled, but before the submit. The pop must not
  // come at once, but within 5000 ms.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  await tap('提交');
  expect(lastCommand()).toEqual({ parentId: 7, ssid: '家', pwd: ' 😀' });
  expect(navigation.pop).not.toHaveBeenCalled();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(told()).toBe('网络信息已发送至网关');
  expect(navigation.pop).toHaveBeenCalledOnce();

  await tap('提交');
  // Leaving before the time is up has to cancel what would follow, so pop stays at its one call
  // from before.
  cleanup();
  await vi.advanceTimersByTimeAsync(5000);
  expect(navigation.pop).toHaveBeenCalledOnce();
});

test('the name of any gateway becomes a valid file name', () => {
  expect(fileNameOf('Hall')).toBe('Halllocation.jpg');
  // The slash, both quotes and the line break each turn into an underscore, while the dots stay.
  expect(fileNameOf('../"a"\n')).toBe('..__a__location.jpg');
});

test('a gateway for remotes is set one thing at a time', async () => {
  const callBack = vi.fn();
  // Index '1' counts from zero, so this is the field labelled Mac地址二, and it is sent back as the
  // number 1.
  const macAddresses = [{ arraryIndex: '1', senMac: 'AA' }];
  await open(RemoteVibrateSetting, { getwayData, isVibration: true, macAddresses, callBack });
  const finish = async (label: string, typed: string) => {
    const field = screen.getByLabelText<HTMLInputElement>(label);
    await act(async () => void fireEvent.change(field, { target: { value: typed } }));
    await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
    return field.value;
  };
  const checked = () => screen.getByRole('switch').getAttribute('aria-checked');
  cloud.answers.updateRemoteGatewayConfig = '网关离线';
  await act(async () => screen.getByRole('switch').click());
  expect(checked()).toBe('true');
  expect(callBack).not.toHaveBeenCalled();
  cloud.answers.updateRemoteGatewayConfig = undefined;
  await act(async () => screen.getByRole('switch').click());
  expect(checked()).toBe('false');
  expect(callBack).toHaveBeenCalledOnce();

  // From here just the typed values count. Empty input sends nothing and 25000 is cut to 20000
  // before it goes out, so the four attempts leave two bodies.
  cloud.sent = [];
  await finish('波长时间', '');
  expect(await finish('波长时间', '25000')).toBe('20000');
  await finish('Mac地址二', '');
  expect(told()).toBe('Mac地址二不能为空');
  await finish('Mac地址二', 'BB');
  expect(cloud.sent.map(({ body }) => body)).toEqual([
    { deviceId: 7, wavelength: '20000' },
    { deviceId: 7, macAddresses: [{ arraryIndex: 1, senMac: 'BB' }] },
  ]);
});
