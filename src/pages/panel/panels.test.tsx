import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, openDevice, playCloud, press, push } from '../../components/panel/testPanel';
import { KEY_PAUSE } from '../../components/useDrag';
import FloorHeating from './climate/FloorHeating';
import SolarEnergy from './power/SolarEnergy';
import Sensor from './sensors/Sensor';
import ZigBeeWarning from './sensors/ZigBeeWarning';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

test('a heated floor is set within its limits, and only while it is on', async () => {
  vi.useFakeTimers();
  const text = await openDevice(FloorHeating, 'underfloor-heating', { status: 0, temperature: 34 });
  const bar = screen.getByRole('slider', { name: '温度' });
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  const slide = async (key: string) => {
    fireEvent.keyDown(bar, { key });
    await pass(KEY_PAUSE + 300);
  };
  expect(text()).toMatch(/^34℃当前室温:-℃/);
  await press('升高温度');
  expect(text()).toContain('设备关闭中，无法调温');
  await slide('ArrowDown');
  expect([bar.getAttribute('aria-valuenow'), cloud.sent.length]).toEqual(['34', 1]);

  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  await slide('ArrowUp');
  expect(lastCommand()).toEqual({ id: 12, temperature: 35 });
  await press('升高温度');
  expect(text()).toContain('温度已达到最大值');
  push(12, { temperature: 0, RoomTemperature: 21 });
  expect(text()).toMatch(/^35℃当前室温:21℃/);
  // The toast is gone for the next test.
  await pass(2000);
  vi.useRealTimers();
});

test.each([
  ['iot-zigbee-water-leaching', { Alarm: 0, BatPercentage: '20', PowerSource: 0 }, '在线20%无报警'],
  ['iot-zigbee-gas-alarm', { Alarm: 2, BatPercentage: 88, PowerSource: 1 }, '在线无报警'],
  ['iot-zigbee-emergency-alarm', {}, '在线-'],
])('%s', async (type, status, calm) => {
  const text = await openDevice(ZigBeeWarning, type, status, { controllerStatus: 1 });
  expect(text()).toBe(calm);
  push('12', { Alarm: '1' });
  expect(text()).toBe('设备报警');
  push(12, { BatPercentage: 90 });
  expect(text()).toBe('设备报警');
  push(12, { Alarm: 0, OnLine: 0 });
  expect(text()).toMatch(/^离线(90%)?无报警$/);
});

test('an air sensor shows what the cloud makes of it, and says when that is old', async () => {
  const reading = { name: '温度', value: 24.6, unit: '℃', desc: '舒适' };
  cloud.answers.getMergeDeviceStatus = {
    airQualityList: [reading],
    isOnline: true,
    timestamp: '07-12 09:26',
  };
  const text = await openDevice(Sensor, 'air-quality', {});
  expect(text()).toBe('当前环境07-1209:26温度舒适24.6℃');
  cloud.answers.getMergeDeviceStatus = { advise: ['开窗通风'] };
  push(12, { temperature: 30 });
  await act(async () => {});
  expect(text()).toMatch(/^该设备已离线.*24\.6℃建议措施开窗通风$/);
});

test('a solar charger is told by its other id, and asked what came of it', async () => {
  const text = await openDevice(SolarEnergy, 'MPPT-solar', { wPvVolt: '36.8V', wLoadCurr: 0 });
  expect(text()).toMatch(/^充电模式:-输入电压:36\.8V.*实时Load电流:-/);
  await act(async () => screen.getByText('停止充电').click());
  expect(cloud.sent.slice(1)).toEqual([
    { key: 'controlCommon', body: { deviceId: 12, status: 0 } },
    { key: 'getDeviceStatus', body: { deviceId: 12 } },
  ]);
  expect(text()).toContain('操作成功');
});
