/*
 * Tests the climate panels as a user meets them: it opens a screen with a given device status,
 * presses controls by their labels, and checks the texts shown and the commands sent to a mocked
 * cloud. `push` plays a report that comes from the device while the panel is open. The first entry
 * in `cloud.sent` is the request for the status, so a length of 1 means that no command went out,
 * and `slice(1)` leaves just the commands. Many steps build on the state left by the step before,
 * so their order matters.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  drag,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  tap,
  told,
} from '../../../components/testScreen';
import { KEY_PAUSE } from '../../../components/useDrag';
import { Toast } from '../../../utils/overlays';
import AirconditionPump from './AirconditionPump';
import BleAircondition from './BleAircondition';
import BleAirconditionSetting from './BleAirconditionSetting';
import Dehumidifier from './Dehumidifier';
import FloorHeating from './FloorHeating';

// Vitest moves this call above the imports, so the panels get the mocked module although they are
// imported higher up.
vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test('a heated floor is set within its limits, and only while it is on', async () => {
  // The wait after a key press is skipped with fake time; real timers have to be restored at the
  // end, or later tests would hang on to the fake ones.
  vi.useFakeTimers();
  const text = await openDevice(FloorHeating, 'underfloor-heating', { status: 0, temperature: 34 });
  const bar = screen.getByRole('slider', { name: '温度' });
  const slide = async (key: string) => {
    fireEvent.keyDown(bar, { key });
    // Goes 300 ms beyond the pause, so that a command caused by the key has been sent before
    // anything is checked.
    await act(() => vi.advanceTimersByTimeAsync(KEY_PAUSE + 300));
  };
  expect(text()).toMatch(/^34℃当前室温:-℃/);
  await press('升高温度');
  expect(told()).toBe('设备关闭中，无法调温');
  await slide('ArrowDown');
  // Neither the button nor the key changed the 34 or sent a command.
  expect([bar.getAttribute('aria-valuenow'), cloud.sent.length]).toEqual(['34', 1]);

  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  await slide('ArrowUp');
  expect(lastCommand()).toEqual({ id: 12, temperature: 35 });
  // The bar is at 35 by now, so another step up has nowhere to go and must not send the same value
  // again.
  const before = cloud.sent.length;
  await slide('ArrowUp');
  expect(cloud.sent).toHaveLength(before);
  await press('升高温度');
  expect(told()).toBe('温度已达到最大值');
  // A temperature of 0 is ignored and 35 stays, while the room temperature from the same report is
  // taken over.
  push(12, { temperature: 0, RoomTemperature: 21 });
  expect(text()).toMatch(/^35℃当前室温:21℃/);
  vi.useRealTimers();
});

// Each row holds the device's range, the humidity it reports, and the values for dry, comfortable
// and humid. For 30 to 80 the middle one is (30 + 80) / 2 = 55.
test.each([
  ['30-80', 20, [30, 55, 80]],
  ['35% - 80%', 57, [35, 57, 80]],
  [undefined, 20, [0, 50, 100]],
])('the humidity keeps to the range %s of its device', async (cctScope, target, values) => {
  const text = await openDevice(Dehumidifier, 'dehumidifier', { cctScope, set_Hum: target });
  expect(text(), 'a reported value is shown even outside the range').toContain(`设置湿度${target}%`);
  const slider = screen.getByRole('slider', { name: '设置湿度' });
  const ends = ['aria-valuemin', 'aria-valuenow', 'aria-valuemax'].map((name) => slider.getAttribute(name));
  // The slider clamps what the text does not: a reported 20 stands at 30 when the range starts
  // there. `Math.max` is enough, since no row reports a value above its range.
  expect(ends).toEqual([values[0], Math.max(target, values[0]), values[2]].map(String));
  for (const word of ['干燥', '舒适', '潮湿']) await press(`设置湿度 ${word}`);
  expect(cloud.sent.slice(1).map(({ body }) => body)).toEqual(values.map((set_Hum) => ({ id: 12, set_Hum })));
});

test('a dehumidifier steps through its modes, and has a child lock', async () => {
  const text = await openDevice(Dehumidifier, 'dehumidifier', { pattern: 2, speed: 2, RoomHumidity: 61 });
  // The status leaves out `lock`, yet the lock reads as open and not as "-", because the status
  // has been loaded.
  expect(text()).toMatch(/PM2\.5-?.*童锁已打开室内湿度（%RH）61设置湿度-/);
  await press('模式 睡眠');
  await press('模式 连续');
  // The reported speed is 2, which shows as low. The tap sends (2 + 1) % 2 = 1, and the next one
  // 0.
  await press('风速 低速');
  await press('风速 高速');
  await press(/负离子/);
  await act(async () => screen.getByText('童锁').click());
  expect(cloud.sent.slice(1).map(({ body }) => body)).toEqual(
    [{ pattern: 0 }, { pattern: 1 }, { speed: 1 }, { speed: 0 }, { Anion: 1 }, { lock: 1 }].map((fields) => ({
      id: 12,
      ...fields,
    })),
  );
  // Mode 7 has no sign, so its button must vanish. The lock comes as the text '0' and still counts
  // as open, and error 0 must leave nothing between the humidity and the target.
  push('12', { pattern: 7, ErrorCode: 0, lock: '0' });
  expect(text()).toMatch(/已打开.*61设置湿度/);
  expect(screen.queryByLabelText(/^模式/)).toBeNull();

  await openDevice(Dehumidifier, 'dehumidifier', { speed: 1 });
  expect(screen.queryByLabelText(/^模式/), 'it has no modes').toBeNull();
});

test('a tap on an unknown child lock asks for its state instead of changing it', async () => {
  // A plain string as the answer stands for a failed request, so the panel opens without any
  // status.
  cloud.answers.getDeviceStatus = '网络错误';
  const text = await open(Dehumidifier, { title: '', deviceData: { deviceId: 12 } });
  expect(text()).toContain('童锁-');
  cloud.answers.getDeviceStatus = { deviceStatus: '{"lock":1}' };
  await tap('童锁');
  expect(text()).toContain('童锁已上锁');
  // The first tap led to a second request for the status and not to a command. Sending the
  // opposite of an unknown state could have unlocked a locked device.
  expect(cloud.sent.map(({ key }) => key)).toEqual(['getDeviceStatus', 'getDeviceStatus']);
  await tap('童锁');
  expect(lastCommand()).toEqual({ id: 12, lock: 0 });
});

test('the temperature of an air conditioner that is off can be set by its buttons, but nothing else', async () => {
  // The set temperature of 32 is above the limit and shows as 30. A room temperature of 0 is not
  // shown at all.
  const text = await openDevice(BleAircondition, 'ble-air-condition', { setTem: 32, roomTem: 0, mode: 0 });
  expect(text()).toMatch(/^温度30℃16℃23℃30℃制冷自动角度/);
  const slider = screen.getByRole('slider', { name: '温度' });
  for (const tap of [
    () => act(async () => void fireEvent.keyDown(slider, { key: 'ArrowLeft' })),
    () => press('模式 制冷'),
    () => press('风速 自动'),
    () => press('风向 角度'),
  ]) {
    await tap();
    expect(told()).toBe('关机状态下无法控制。');
    // Clears the message, so that the next control has to bring up its own to pass.
    vi.mocked(Toast.show).mockClear();
  }
  expect([slider.getAttribute('aria-valuenow'), cloud.sent.length]).toEqual(['30', 1]);
  await press('温度 23');
  expect(lastCommand()).toEqual({ id: 12, setTem: 23 });

  push(12, { status: 1, roomTem: 21, speed: 0 });
  expect(text()).toContain('当前室温:21℃');
  // Each command sets out from the code of the one before. Modes 0 and 1 carry the same label, so
  // the same button is pressed twice and sends 1, then 2.
  for (const [label, body] of [
    ['模式 制冷', { mode: 1 }],
    ['模式 制冷', { mode: 2 }],
    ['风速 高速', { speed: 4 }],
    ['风速 自动', { speed: 3 }],
  ] as const) {
    await press(label);
    expect(lastCommand()).toEqual({ id: 12, ...body });
  }

  // The report that the device is off arrives in the middle of the drag. The drag still ends with
  // a command, held at the upper limit of 30.
  await drag(slider, 900, () => push(12, { status: 0 }));
  expect(lastCommand(), 'under a finger while somebody else turned it off').toEqual({ id: 12, setTem: 30 });
  push(12, { setTem: 18 });
  expect(slider.getAttribute('aria-valuenow')).toBe('18');
});

test('the settings of an air conditioner wait until they are known, but not for good', async () => {
  // The promise runs its function at once, so `refuse` is already the real `resolve` when the
  // panel opens. Until it is called, the status request stays pending.
  let refuse = (_reason: string) => {};
  cloud.answers.getDeviceStatus = new Promise<string>((resolve) => (refuse = resolve));
  await open(BleAircondition, { deviceData: { deviceId: 12 } });
  await press('配置');
  expect(told()).toBe('数据加载中，请稍后');
  await act(async () => refuse('网络错误'));
  vi.mocked(Toast.show).mockClear();
  // After the failed request the button no longer asks the user to wait, so a device that can't be
  // reached doesn't block the settings.
  await press('配置');
  expect(Toast.show).not.toHaveBeenCalled();
});

test('the lock switch goes back when the air conditioner refuses', async () => {
  // Accepts 0 and refuses 1. The lock starts at 1, so the first press is accepted and the second
  // is refused.
  const lockCb = vi.fn(async (value: number) => value === 0);
  await open(BleAirconditionSetting, { lock: 1, sleep: 0, exchange: 1, lockCb });
  const lock = () => screen.getByRole('switch', { name: '设备锁定' }).ariaChecked;
  await press('设备锁定');
  expect(lock()).toBe('false');
  await press('设备锁定');
  expect(lockCb.mock.calls).toEqual([[0], [1]]);
  // The switch returns to the last accepted value, 0, and not to the 1 with which the page was
  // opened.
  expect(lock()).toBe('false');
});

test('the water temperature of an outdoor unit is sent under its own name, and its pump also runs while the unit is off', async () => {
  const text = await openDevice(AirconditionPump, 'energy-chain-air-condition', {
    externalUnitStatus: 0,
    refrigeratorSetValue: 12,
    waterPumpFrequency: 42,
  });
  // The set temperature is read from `refrigeratorSetValue`, but the command below sends it as
  // `temperature`.
  expect(text()).toMatch(/^外机水泵-℃出水温.*温度12℃/);
  await press('模式 制热');
  expect([told(), cloud.sent.length]).toEqual(['关机状态下无法控制。', 1]);
  await press('温度 28');
  expect(lastCommand()).toEqual({ id: 12, temperature: 28 });
  await press('开关');
  await press('模式 制热');
  expect(lastCommand()).toEqual({ id: 12, pattern: 8 });
  expect(told()).toBe('操作成功');
  // The unit is reported off before the pump's tab is opened, so the last command shows that the
  // pump isn't held back by it.
  push(12, { externalUnitStatus: 0 });
  await act(async () => screen.getByText('水泵').click());
  expect(text()).toMatch(/^外机水泵42Hz频率-KW功率开启关闭/);
  await press('水泵 关闭');
  expect(lastCommand()).toEqual({ id: 12, waterPumpStatus: 0 });
});
