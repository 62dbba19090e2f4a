import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, openDevice, playCloud, push } from '../../../components/panel/testPanel';
import Sensor from './Sensor';
import ZigBeeWarning from './ZigBeeWarning';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test.each([
  ['iot-zigbee-water-leaching', { controllerStatus: 1 }, { Alarm: 0, BatPercentage: '20' }, '在线20%无报警'],
  ['iot-zigbee-gas-alarm', { onLine: true }, { Alarm: 2, BatPercentage: 88, PowerSource: 1 }, '在线无报警'],
  ['iot-zigbee-emergency-alarm', { controllerStatus: '0' }, {}, '离线-'],
])('%s', async (type, record, status, calm) => {
  const text = await openDevice(ZigBeeWarning, type, status, record);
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
  const { getMergeDeviceStatus } = cloud.answers;
  cloud.answers.getMergeDeviceStatus = '设备忙';
  const text = await openDevice(Sensor, 'air-quality', {});
  cloud.answers.getMergeDeviceStatus = getMergeDeviceStatus;
  await act(async () => screen.getByText('网络错误,刷新重试').click());
  expect(text()).toBe('当前环境07-1209:26温度舒适24.6℃');
  cloud.answers.getMergeDeviceStatus = { advise: ['开窗通风'] };
  push(12, { temperature: 30 });
  await act(async () => {});
  expect(text()).toMatch(/^该设备已离线.*24\.6℃建议措施开窗通风$/);
  // Two sensors that were merged may measure the same.
  const both = [reading, { ...reading, value: 25 }];
  for (const airQualityList of [both, [{ name: '湿度', value: 51 }]]) {
    cloud.answers.getMergeDeviceStatus = { airQualityList, isOnline: 1 };
    push(12, {});
    await act(async () => {});
  }
  expect(text()).toBe('当前环境07-1209:26湿度51');
});
