/*
 * Walks the Wi-Fi form of a lock through one long session, from failed Bluetooth to success. The
 * screen subscribes to kit events when it opens, and `say` then calls the listener kept under the
 * event's name, so `open` has to come first. Checks of the form, of the arguments sent to the lock
 * and of the final `pop` build on each other in order.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { open, playCloud, told } from '../../../components/testScreen';
import { TevoTTLockUtils } from '../../../native/nearby/doorLock';
import WifiConfig from './WifiConfig';

const kit = vi.hoisted(() => ({ pop: vi.fn(), listeners: {} as Record<string, (event: object) => void> }));
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop: kit.pop }),
}));
vi.mock('../../../network/callCloud');
vi.mock('../../../native/nearby/doorLock', () => ({
  TevoTTLockUtils: {
    isAvailable: true,
    // Keeps one listener for each event name, the latest, and returns an empty unsubscribe
    // function for the screen's cleanup.
    on: (name: string, listener: (event: object) => void) => ((kit.listeners[name] = listener), () => {}),
    setupBluetooth: vi.fn(),
    scanWifi: vi.fn(),
    setWifiConfig: vi.fn(),
  },
}));
beforeEach(playCloud);

const say = (name: string, event: object) => act(async () => kit.listeners[name](event));
const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
const type = (label: string, value: string) =>
  act(async () => void fireEvent.change(field(label), { target: { value } }));
const next = () => act(async () => screen.getByText('下一步').click());

test('the first network found fills in only an empty name, and typed values survive a failure of the lock', async () => {
  await open(WifiConfig, { lockData: 'key', popNum: 4 });
  await say('SetupBluetooth', { state: '0' });
  await say('SetupBluetooth', { state: '0' });
  // `getByText` throws on two matches, so this also proves that two failure reports show a single
  // message.
  await act(async () => screen.getByText('好的').click());
  await next();
  expect(told()).toBe('请输入WiFi名称');
  // State 0 brings no network: its result must not land in the empty name field.
  await say('SetWifiList', { state: '0', result: 'none' });
  await say('SetWifiList', { state: '1', result: '家' });
  await say('SetWifiList', { state: '1', result: '邻居' });
  expect(field('WiFi名称').value).toBe('家');

  await next();
  expect(told()).toBe('请输入WiFi密码');
  await type('WiFi密码', '1234567');
  await next();
  expect(told()).toBe('WiFi密码不可少于8位');
  expect(TevoTTLockUtils.setWifiConfig).not.toHaveBeenCalled();
  await type('WiFi密码', '12345678');
  await next();
  await next();
  // Two taps while the lock hasn't answered make one request. The 7-character password before them
  // made none.
  expect(vi.mocked(TevoTTLockUtils.setWifiConfig).mock.calls).toEqual([['家', '12345678', 'key']]);

  await say('SetWifiConfig', { state: '0' });
  expect(screen.getByText('设备WiFi配置异常')).toBeTruthy();
  expect([field('WiFi名称').value, field('WiFi密码').value]).toEqual(['家', '12345678']);
  expect(kit.pop).not.toHaveBeenCalled();
  // The failure must also end the wait, or this tap would be ignored like the second one above.
  await next();
  await say('SetWifiConfig', { state: '1' });
  expect(told()).toBe('操作成功');
  expect(kit.pop).toHaveBeenCalledWith(4);
});
