/*
 * Runs the screens of this folder against a played cloud and checks what they show and send. A
 * test sets `cloud.answers`, opens a screen, then presses something or pushes a new status, and
 * compares the whole text of the screen, `cloud.sent` or the last message. An answer that is a
 * plain string stands for a refusal, and a promise holds the answer back until the test resolves
 * it. The order of requests matters: opening a device asks for its status first.
 */
import { act, cleanup, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../../components/testScreen';
import { NetParams } from '../../../config/environment';
import { callCloud } from '../../../network/callCloud';
import { overlayStack } from '../../../utils/overlays';
import AirOutdoorUnit from './AirOutdoorUnit';
import AirSwitch from './AirSwitch';
import Coulometer from './Coulometer';
import Healthy from './Healthy';
import Invertor from './Invertor';
import OnePRelay from './OnePRelay';
import SolarEnergy from './SolarEnergy';
import ZigbeeSocket from './ZigbeeSocket';

// Vitest moves these calls above the imports, so the screens get the mocks although they are
// imported earlier in the text.
vi.mock('../../../network/callCloud');
// Nothing is drawn on a canvas here; the chart test reads the chart's label instead.
vi.mock('../../../components/charts/ChartCanvas', () => ({ default: () => null }));
beforeEach(playCloud);

/**
 * The async `act` lets the promises that a press starts settle before the next expectation.
 */
const tap = (text: string) => act(async () => screen.getByText(text).click());
/**
 * A function, so that the switch is looked up anew after every render.
 */
const power = () => screen.getByRole('switch');

test('commands to a solar charger carry its id as `deviceId`, and load its status anew', async () => {
  const text = await openDevice(SolarEnergy, 'MPPT-solar', { wPvVolt: '36.8V', wLoadCurr: 0 });
  expect(text()).toMatch(/^充电模式:-输入电压:36\.8V.*实时Load电流:-/);
  await tap('停止充电');
  // The first request, from opening the screen, is cut off. The rest must be in this order, since
  // a status loaded before the command would be out of date.
  expect(cloud.sent.slice(1)).toEqual([
    { key: 'controlCommon', body: { deviceId: 12, status: 0 } },
    { key: 'getDeviceStatus', body: { deviceId: 12 } },
  ]);
  expect(told()).toBe('操作成功');
});

test('an outdoor unit is locked as soon as it reports so, and its status is polled while it is not off', async () => {
  vi.useFakeTimers();
  const text = await openDevice(AirOutdoorUnit, 'out-air-condition', { status: '2', settem: 0 });
  expect(text()).toMatch(/^运行状态:-设置温度:-.*锁定/);
  await act(async () => power().click());
  expect(told()).toBe('设备锁定，不可控制');
  // Counts the requests of 30 seconds. Time moves in three steps of 10 seconds, so that each
  // answer is handled before the next poll is due.
  const asked = async () => {
    const before = cloud.sent.length;
    for (let wait = 0; wait < 3; wait++) await act(() => vi.advanceTimersByTimeAsync(10_000));
    return cloud.sent.length - before;
  };
  expect(await asked()).toBe(3);
  // Status 0 means off, which ends both the lock and the polling.
  push(12, { status: 0 });
  expect(await asked()).toBe(0);
  expect(text()).not.toContain('锁定');
  // The cloud sends a status as JSON text within `deviceStatus`, not as an object.
  cloud.answers.getDeviceStatus = { deviceStatus: '{"status":1,"ErrorCode":"正常"}' };
  await act(async () => power().click());
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  expect(await asked()).toBe(3);
  expect(text()).toMatch(/^运行状态:正常/);
  // Otherwise the tests that follow would run on the fake clock.
  vi.useRealTimers();
});

test('an air switch cannot be switched while its status is loading, but after that has failed', async () => {
  let refuse = (_reason: string) => {};
  // The promise stays open, which keeps the status loading. Resolving it with a text later makes
  // the request fail.
  cloud.answers.getDeviceStatus = new Promise<string>((resolve) => (refuse = resolve));
  await open(AirSwitch, { deviceData: { deviceId: 12, status: 1 } });
  await press('开关');
  // The one request is the status itself, so the press has sent nothing.
  expect([told(), cloud.sent.length]).toEqual(['正在请求数据，请稍后再试', 1]);
  await act(async () => refuse('网络错误'));
  await press('开关');
  // With no status loaded, the screen goes by the 1 it was opened with, and the press asks for 0.
  expect(lastCommand()).toEqual({ id: 12, status: 0 });
});

test.each([
  ['relay-1p', OnePRelay, { electricity: 2.4 }],
  ['air-switch', AirSwitch, {}],
  ['out-air-condition', AirOutdoorUnit, {}],
])('a circuit counts as live until the cloud has switched it off: %s', async (type, Screen, readings) => {
  const text = await openDevice(Screen, type, { status: 1, ...readings });
  const before = text();
  let answer = (_refusal?: string) => {};
  cloud.answers.controlCommon = new Promise((resolve) => (answer = resolve));
  await act(async () => power().click());
  // The command is under way but not answered, so the switch and every reading must still be as
  // before.
  expect([power().ariaChecked, text()]).toEqual(['true', before]);
  expect(vi.mocked(callCloud).mock.lastCall?.[2]?.spinner, 'covers the way back').toBeFalsy();
  // An answer without a text means that the cloud has accepted.
  await act(async () => answer());
  expect(power().ariaChecked).toBe('false');
});

test('a circuit of unknown state is not shown as off', async () => {
  cloud.answers.getDeviceStatus = '网络错误';
  expect((await open(AirSwitch, { deviceData: { deviceId: 12 } }))()).not.toContain('OFF');
  // Removes the first screen, or the next queries would find both.
  cleanup();
  expect((await open(OnePRelay, { deviceData: { deviceId: 12 } }))()).toMatch(/点击重试-℃-A-V-W/);
  cleanup();
  const text = await open(ZigbeeSocket, { deviceData: { deviceId: 12 } });
  // One value is pushed after a failed load. The others are still unknown and must show "-", not
  // 0.
  push(12, { online: 1, Current: 0.6 });
  expect(text()).toBe('在线电流0.6A电压-V用电累计-kWh');
});

test.each([
  [
    'relay-1p',
    OnePRelay,
    { alertStatus: '过温报警', electricityStatus: '过载', temperature: 81 },
    /过温报警|过载|81℃/,
  ],
  ['out-air-condition', AirOutdoorUnit, { ErrorCode: '高压保护' }, /高压保护/],
  ['MPPT-solar', SolarEnergy, { wFault: '电池过压' }, /电池过压/],
  ['iot-zigbee-socket-fivehole', ZigbeeSocket, { online: 1, Current: 0.6 }, /0\.6A/],
])(
  'what a new status leaves out is over, unless it says nothing at all: %s',
  async (type, Screen, status, shown) => {
    const text = await openDevice(Screen, type, status);
    expect(text()).toMatch(shown);
    // An answer without `deviceStatus` says nothing, so the old values stay. An empty status does
    // say something: all that it leaves out is over.
    for (const [answer, isOver] of [
      [{}, false],
      [{ deviceStatus: '{}' }, true],
    ] as const) {
      cloud.answers.getDeviceStatus = answer;
      // The push makes the screen ask for its status again, and the empty `act` after it gives the
      // answer time to arrive.
      push(12, { isRecovery: 1 });
      await act(async () => {});
      // A pattern with alternatives matches while any of them is left, so for the relay "over"
      // means that both warnings and the 81℃ are gone.
      expect(!shown.test(text())).toBe(isOver);
    }
  },
);

test('a relay is locked, and then says why it cannot be switched', async () => {
  const state = {
    status: 1,
    electricity: 2.4,
    voltage: 223,
    alertStatus: '过温报警',
    lock: -1,
    powerOnReset: 2,
  };
  const text = await openDevice(OnePRelay, 'relay-1p', { ...state, version: '2.1' });
  await act(async () => power().click());
  expect(lastCommand()).toEqual({ id: 12, type: 0, value: 0 });
  // Once the relay is off, current, voltage and power read 0. The temperature was never reported
  // and stays "-".
  expect(text()).toMatch(/^-℃0A0V0W/);
  await tap('清除报警状态');
  expect(lastCommand()).toEqual({ id: 12, type: 9, value: 0 });
  expect(told()).toBe('报警已清除');
  push(12, { alertStatus: 0 });
  expect(text()).not.toContain('清除报警');

  await press('锁定和上电');
  // Finds the radio button around a label, since the checked state is on the button and not on its
  // text.
  const isChosen = (mode: string) => screen.getByText(mode).closest('[role=radio]')?.ariaChecked;
  // Comes while the choices are open, which must follow the device and not only the user's own
  // presses.
  push(12, { lock: 0 });
  expect(isChosen('锁定关'), 'by somebody else, meanwhile').toBe('true');
  push(12, { lock: -1 });
  await tap('上电开');
  expect(lastCommand()).toEqual({ id: 12, type: 0, value: 15 });
  await tap('锁定开');
  expect(lastCommand()).toEqual({ id: 12, type: 0, value: 11 });
  // The measured 2.4A and 223V are back, where 0 was shown after switching off.
  expect(text()).toMatch(/^-℃2\.4A223V/);
  const sent = cloud.sent.length;
  await act(async () => power().click());
  expect([told(), cloud.sent.length]).toEqual(['设备锁定，不可控制', sent]);

  // A refused lock command opens an alert, and the choice stays where it was.
  cloud.answers.controlCommon = '设备忙';
  await tap('解除锁定');
  const alerts = () => overlayStack.get().filter(({ kind }) => kind === 'alert');
  expect(alerts()).toMatchObject([{ options: { message: '设备忙' } }]);
  expect(isChosen('锁定开')).toBe('true');
  // Applies to the next call only. This failure must add no alert, so the count stays at the one
  // from before.
  vi.mocked(callCloud).mockResolvedValueOnce({ ok: false, code: NetParams.networkBreak, msg: '请求中止' });
  await tap('解除锁定');
  expect(alerts(), 'signed out meanwhile').toHaveLength(1);
});

// The second row reports the same `statusArun` as the first, but as a text and with a voltage of
// 0, and then neither label may appear.
test.each([
  [{ statusArun: 1, inacAvol: '226V' }, '市电正常', '市电输出'],
  [{ statusArun: '1', inacAvol: 0 }, '', ''],
  [{ statusArun: 3, inacAvol: 226, mode: 1 }, '', '逆变运行'],
  [{ mode: 3 }, '', ''],
])('an inverter that says %o', async (status, mains, output) => {
  const text = await openDevice(Invertor, 'trailer', status);
  // The neighbours on screen are part of the text, so an empty `mains` proves that nothing stands
  // between "Hz" and "电池".
  expect(text()).toContain(`Hz${mains}电池`);
  expect(text()).toContain(`Hz${output}市电模式电池模式节能模式无人值守`);
});

test('an inverter reloads its status after a new mode', async () => {
  const text = await openDevice(Invertor, 'trailer', { mode: 0 });
  // The reload answers 4 although 2 is sent, which proves that the shown mode comes from the
  // status and not from the command.
  cloud.answers.getDeviceStatus = { deviceStatus: '{"mode":4}' };
  await press('模式 节能模式');
  expect(cloud.sent[1]).toEqual({ key: 'controlCommon', body: { deviceId: 12, mode: 2 } });
  expect(text()).toMatch(/^当前模式无人模式/);
});

test('a heart rate of 0 is not shown before the monitor has answered', async () => {
  cloud.answers.getDeviceStatus = '网络错误';
  const text = await open(Healthy, { deviceData: { deviceId: 12, heartRateMax: 92 } });
  expect(text()).toMatch(/点击重试心率-BPM最高心率92BPM最低心率-BPM-呼吸/);
  push(12, { heartRate: 68 });
  expect(text()).toMatch(/^心率68BPM/);
});

test('a heart rate that is too high is shown as a warning', async () => {
  const text = await openDevice(Healthy, 'health', { status: 1, heartRate: 100, heartRateMax: 120 });
  expect(text()).toMatch(/^心率100BPM最高心率120BPM最低心率0BPM/);
  // A text is read as a number and cut to 101, which counts as too high, while 100 above did not.
  // The "--" below is no number and shows as 0.
  push(12, { heartRate: '101.9' });
  expect(text()).toMatch(/^心率过高101BPM/);
  push(12, { heartRate: '--' });
  expect(text()).toMatch(/^心率0BPM/);
});

// The percentage is rounded down and capped: 19.5 of 20 is 97.5 and gives 97, and 25 of 20 would
// be 125 and gives 100.
test.each([
  ['10Ah', '20Ah', 50],
  ['19.5Ah', '20Ah', 97],
  ['25Ah', '20Ah', 100],
  ['0.4Ah', '0.5Ah', 0],
  ['', undefined, 0],
])('a battery with %s of %s', async (capacityAreamin, capacityAset, percent) => {
  const text = await openDevice(Coulometer, 'coulometer', { capacityAreamin, capacityAset });
  expect(text()).toMatch(new RegExp(`^容量:${capacityAreamin || '0Ah'}/${capacityAset ?? '0Ah'}${percent}%`));
  expect(text()).toContain('暂无数据');
});

// With either half unknown there is no percentage, so "-%" is shown and not 0%.
test.each([
  [{ capacityAset: '20Ah' }, '-/20Ah'],
  [{ capacityAreamin: '10Ah' }, '10Ah/-'],
])('a battery that has told only %o is not shown as empty', async (status, capacity) => {
  cloud.answers.getDeviceStatus = '网络错误';
  const text = await open(Coulometer, { deviceData: { deviceId: 12, deviceStatus: JSON.stringify(status) } });
  expect(text()).toContain(`容量:${capacity}-%`);
});

test('the chart of a battery can be reloaded, and draws values that are not numbers at 0', async () => {
  cloud.answers.getDeviceStatus = '网络错误';
  await open(Coulometer, { deviceData: { deviceId: 12, deviceStatus: '{"voltage":"26.4V"}' } });
  // `getByText` throws if the text is missing, so this line is a check in itself.
  screen.getByText('26.4V');
  cloud.answers.getDeviceStatus = {
    deviceStatus: '{}',
    coulombKGFChart: {
      list: [
        { timeX: '9:00', dateTime: '01-02 09:00', electricity: 6, voltage: 26.5 },
        { timeX: '10:00', dateTime: '01-02 10:00', electricity: 6, voltage: '26.5' },
      ],
    },
  };
  await tap('网络错误,刷新重试');
  const chart = await screen.findByRole('img', { name: /电压/ });
  expect(chart.ariaLabel?.match(/[\d.]+[VA]/g)).toEqual(['26.5V', '6A', '0V', '0A']);
});

test('a socket is shown as on once the cloud has accepted that, and cannot be switched while it is offline', async () => {
  const text = await openDevice(ZigbeeSocket, 'iot-zigbee-socket-fivehole', { online: 1, Current: 0.6 });
  expect(text()).toBe('在线电流0.6A电压0V用电累计0kWh');
  const isOn = () => power().ariaChecked;
  let answer = (_refusal?: string) => {};
  // The refusal comes first and leaves the socket off, so both rounds start from off and send
  // `State: 1`.
  for (const [refusal, expected] of [
    ['设备忙', 'false'],
    [undefined, 'true'],
  ] as const) {
    cloud.answers.controlCommon = new Promise((resolve) => (answer = resolve));
    await press('开关');
    expect(lastCommand()).toEqual({ id: 12, State: 1 });
    expect(isOn()).toBe('false');
    await act(async () => answer(refusal));
    expect(isOn()).toBe(expected);
  }
  push(12, { Voltage: 224 });
  expect(text()).toMatch(/^在线电流0\.6A电压224V/);
  // The id is a text this time, and the push must still reach the screen opened for the number 12.
  push('12', { online: 0 });
  const sent = cloud.sent.length;
  await press('开关');
  expect([told(), cloud.sent.length]).toEqual(['设备离线', sent]);
  expect(text()).toMatch(/^离线/);
});
