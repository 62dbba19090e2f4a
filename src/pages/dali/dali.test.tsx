/*
 * Tests the gateway's home screen and the search screen against a played cloud. Each test sets the
 * answers by call name, opens a screen, taps through it and checks the texts, commands and
 * callbacks. In these answers a plain text stands for a failure with that message.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, push, tap, told } from '../../components/testScreen';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import DaliHome from './DaliHome';
import DaliScanResult from './DaliScanResult';

const navigation = { navigate: vi.fn(), push: vi.fn() };
// The real module is kept except for `useNavigation`, so `useParams` still works. The mock is
// hoisted above `navigation`, which is fine because the hook reads it only when called.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
// Clearing wipes the recorded calls and keeps implementations, so it can follow `playCloud`.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const getwayData = { id: 7, name: '照明网关' };
/**
 * Gives the text 'true' or 'false', not a boolean.
 */
const isOn = (name: string) => screen.getByRole('switch', { name }).getAttribute('aria-checked');

test('lamps and groups that can be switched have a switch, which follows their reports', async () => {
  const lamp = { deviceId: 1, name: '吊灯', attributeTypeName: 'light', isSwitch: 1, value: 75 };
  // Here '1' means offline, and as text, so this also covers the conversion in `isOffline`.
  const off = { deviceId: 2, name: '射灯', isSwitch: 1, deviceIsOnLine: '1' };
  const group = {
    deviceId: 3,
    name: '客厅组',
    subAttributeTypeName: 'dali-group-light',
    isSwitch: 1,
    value: 0,
  };
  cloud.answers.daliDeviceList = { deviceList: [lamp, off], groupList: [group] };
  const text = await open(DaliHome, { getwayData });
  expect(text()).toContain('离线');
  expect(screen.queryByRole('switch', { name: '射灯' })).toBeNull();

  // The command fails, so the switch must stay on. Only the report with status 0 turns it off.
  cloud.answers.deviceUpdate = '总线忙';
  fireEvent.click(screen.getByRole('switch', { name: '吊灯' }));
  await act(async () => {});
  expect(lastCommand()).toEqual({ id: 1, status: 0 });
  expect(isOn('吊灯')).toBe('true');
  await push(1, { status: 0 });
  await vi.waitFor(() => expect(isOn('吊灯')).toBe('false'));

  await tap('设备组');
  screen.getByText('新建分组');
  await tap('客厅组');
  // The panel is found by the group's `subAttributeTypeName`, which `GroupTile` passes on as the
  // type.
  expect(navigation.push).toHaveBeenCalledWith('BleGroupLight', expect.objectContaining({ title: '客厅组' }));
});

test('a bus without groups offers the first one', async () => {
  // Both arrays are missing from this answer, and the page must treat them as empty.
  cloud.answers.daliDeviceList = {};
  const text = await open(DaliHome, { getwayData });
  expect(text()).toContain('暂无设备');
  await tap('设备组');
  expect(text()).toContain('暂无分组');
  expect(text()).not.toContain('新建分组');
});

test('a search keeps what was found until the next one succeeds', async () => {
  const callBack = vi.fn();
  cloud.answers.daliScan = '总线忙';
  const text = await open(DaliScanResult, { getwayData, title: '扫描设备', callBack });
  cloud.answers.daliScan = [];
  // The message of the failed search is itself what the user taps to try again.
  await tap('总线忙');
  expect(told()).toBe('本次检测到0个设备');
  expect(text()).toContain('暂无发现设备');
  expect(callBack).not.toHaveBeenCalled();

  cloud.answers.daliScan = [{ deviceId: 1, name: '吊灯' }];
  await tap('再次扫描');
  expect(callBack).toHaveBeenCalledOnce();
  cloud.answers.daliScan = '总线忙';
  await tap('再次扫描');
  // The third answer found a lamp and the fourth failed, so the lamp must still be there.
  expect(text()).toContain('吊灯');
});

test('a search that ends after its screen was left still tells its result, its opener and all lists', async () => {
  const callBack = vi.fn();
  const lists = vi.fn();
  eventBus.on('DeviceStatusChangeNotification', lists);
  let answer = (_: unknown) => {};
  // This promise is resolved by hand, so the answer can arrive after `cleanup` has unmounted the
  // screen.
  vi.mocked(callCloud).mockReturnValue(new Promise<never>((resolve) => (answer = resolve as typeof answer)));
  await open(DaliScanResult, { getwayData, title: '扫描设备', callBack });
  cleanup();
  await act(async () => answer({ ok: true, result: [{ deviceId: 1, name: '吊灯' }] }));
  expect(told()).toBe('本次检测到1个设备');
  expect(callBack).toHaveBeenCalledOnce();
  expect(lists).toHaveBeenCalledOnce();
});
