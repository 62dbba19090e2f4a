import { act, screen } from '@testing-library/react';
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
import { eventBus } from '../../../utils/eventBus';
import Sensor from './Sensor';
import StatusPanel from './StatusPanel';
import ZigbeeAirQuality from './ZigbeeAirQuality';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test.each([
  ['iot-zigbee-water-leaching', { controllerStatus: 1 }, { Alarm: 0, BatPercentage: '20' }, '在线20%无报警'],
  ['iot-zigbee-gas-alarm', { onLine: true }, { Alarm: 2, BatPercentage: 88, PowerSource: 1 }, '在线无报警'],
  ['iot-zigbee-emergency-alarm', { controllerStatus: '0' }, {}, '离线无报警'],
])('%s', async (type, record, status, calm) => {
  const text = await openDevice(StatusPanel, type, status, record);
  expect(text()).toBe(calm);
  push('12', { Alarm: '1' });
  expect(text()).toBe('设备报警');
  push(12, { BatPercentage: 90 });
  expect(text()).toBe('设备报警');
  // The new status leaves the alarm out, since it is over.
  cloud.answers.getDeviceStatus = { deviceStatus: '{}' };
  push(12, { isRecovery: 1 });
  await act(async () => {});
  expect(text()).toMatch(/无报警$/);
  push(12, { Alarm: 1 });
  push(12, { Alarm: 0, OnLine: 0 });
  expect(text()).toMatch(/^离线(90%)?无报警$/);
});

// The text for an empty status, then after each push: values that a push leaves out stay as they are.
test.each<[type: string, empty: string, ...steps: [attributes: object, text: string][]]>([
  [
    'zigbee-smoke-alarm',
    '未检测到报警日志',
    [{ Alarm: '0', BatteryLevel: 0, BatteryStatus: 0 }, '电量正常未检测到报警日志'],
    [{ Alarm: 1 }, '电量正常检测到报警日志'],
    [{ BatteryLevel: 1 }, '电量低检测到报警日志'],
    [{ BatteryStatus: '1', Alarm: 0 }, '电池故障未检测到报警日志'],
  ],
  [
    'zigbee-human-illuminance',
    '无人移动光照度:-lx日志',
    [{ Occupancy: '1', MeasuredValue: 120, BatPercentage: 74.6 }, '74%有人移动光照度:120lx日志'],
    [{ Occupancy: 0 }, '74%无人移动光照度:120lx日志'],
  ],
  [
    'ble-door-contact',
    '-',
    [{ state: '0', batlevel: 92, time: '07-12 09:26' }, '92%07-1209:26关闭中'],
    [{ state: '1' }, '92%07-1209:26开启中'],
    [{ batlevel: 25 }, '25%07-1209:26开启中'],
  ],
  [
    'ble-door-lock',
    '-',
    [{ status: '0', batlevel: 21 }, '21%门已上锁'],
    [{ status: 1 }, '21%门已开锁'],
    [{ batlevel: 20 }, '20%门已开锁'],
  ],
  [
    'ble-human-exist',
    '当前无人',
    [{ human: true, batlevel: 15 }, '15%当前有人'],
    [{ human: 0 }, '15%当前无人'],
  ],
  [
    'iot-zigbee-human-induction',
    '当前无人',
    [{ Occupancy: 2, time: 'x' }, '当前无人'],
    [{ Occupancy: 1 }, '当前有人'],
  ],
])('%s', async (type, empty, ...steps) => {
  const text = await openDevice(StatusPanel, type, {});
  expect(text()).toBe(empty);
  push(13, steps[0][0]);
  expect(text()).toBe(empty);
  for (const [attributes, expected] of steps) {
    push('12', attributes);
    expect(text()).toBe(expected);
  }
});

test.each([
  [{ deviceStatus: '0', batteryLevel: 76.8 }, 1, '76%门已上锁'],
  [{ deviceStatus: 3, batteryLevel: 76 }, 0, '门已离线'],
  [undefined, 1, '-'],
])('a lock that only reports whether it is offline: %o', async (detail, controllerStatus, expected) => {
  cloud.answers.nbLockDetail = detail;
  const text = await openDevice(StatusPanel, 'nb-lock', {}, { controllerStatus });
  push(12, { deviceStatus: 5 });
  expect(text()).toBe(expected);
});

test('a tap never opens a lock of unknown state: it locks it, so that the state is known', async () => {
  const text = await openDevice(StatusPanel, 'ble-door-lock', { batlevel: 21 });
  for (const [status, shown] of [
    [0, '21%门已上锁'],
    [1, '21%门已开锁'],
  ]) {
    await press('开关');
    expect(lastCommand()).toEqual({ id: 12, status });
    expect(text()).toBe(shown);
  }
});

test.each([{}, { status: 1 }])(
  'a lock whose status cannot be loaded can be locked after %o',
  async (pushed) => {
    cloud.answers.getDeviceStatus = '网络错误';
    await open(StatusPanel, { deviceData: { deviceId: 12, attributeTypeName: 'ble-door-lock' } });
    push(12, pushed);
    await press('开关');
    expect(lastCommand()).toEqual({ id: 12, status: 0 });
  },
);

test('an air sensor shows the readings and advice of the cloud, and says when they are old', async () => {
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
  await act(async () => screen.getByText('设备忙').click());
  expect(text()).toBe('当前环境07-1209:26温度舒适24.6℃');
  cloud.answers.getMergeDeviceStatus = { advise: ['开窗通风'] };
  push(12, { temperature: 30 });
  await act(async () => {});
  expect(text(), 'all its values were switched off').toMatch(/^该设备已离线.*参考建议措施开窗通风$/);
  // Two sensors that were merged may measure the same.
  const both = [reading, { ...reading, value: 25 }];
  for (const airQualityList of [both, [{ name: '湿度', value: 51 }]]) {
    cloud.answers.getMergeDeviceStatus = { airQualityList, isOnline: 1 };
    push(12, {});
    await act(async () => {});
  }
  expect(text()).toBe('当前环境湿度51');
});

test('a card switch is on once the cloud has taken it, and never before its status came', async () => {
  cloud.answers.getDeviceStatus = '设备忙';
  const text = await open(StatusPanel, {
    deviceData: { deviceId: 12, deviceName: '', attributeTypeName: 'ble-smartplug-card' },
  });
  cloud.answers.getDeviceStatus = { deviceStatus: '{"status":1,"state":"1"}' };
  await press('开关');
  expect(told()).toBe('正在请求数据，请稍后再试');
  expect(text()).toMatch(/^卡已插上/);
  const isOn = () => screen.getByRole('switch').getAttribute('aria-checked');
  cloud.answers.controlCommon = '设备忙';
  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 0 });
  expect(isOn()).toBe('true');
  let accept: (answer?: object) => void = () => {};
  cloud.answers.controlCommon = new Promise((resolve) => (accept = resolve));
  await press('开关');
  expect(isOn()).toBe('true');
  await act(async () => accept());
  expect(isOn()).toBe('false');
});

test('a card switch can be used when its status cannot be loaded a second time either', async () => {
  cloud.answers.getDeviceStatus = '设备忙';
  await open(StatusPanel, { deviceData: { deviceId: 12, attributeTypeName: 'ble-smartplug-card' } });
  await press('开关');
  expect(cloud.sent.map(({ key }) => key)).toEqual(['getDeviceStatus', 'getDeviceStatus']);
  // It is shown as off, so the first tap must not cut the power.
  for (const status of [1, 0]) {
    await press('开关');
    expect(lastCommand()).toEqual({ id: 12, status });
  }
});

test('each chart of the air has its own period, and says when there is nothing to draw', async () => {
  const text = await openDevice(ZigbeeAirQuality, 'zigbee-air-quality', {
    zigbeeAirQualityData: [{ name: '温度', value: 24.6, unit: '℃', desc: '舒适' }],
    proposedMeasures: ['开窗通风'],
    airQualityZigbeeListOuts30: [{ timeX: '1日', humidity: 51 }],
  });
  expect(text()).toMatch(/^当前环境温度舒适24\.6℃建议措施开窗通风PM2\.5ug\/m³24小时30日暂无数据温度°C/);
  expect(screen.getAllByText('暂无数据')).toHaveLength(5);
  await act(async () => screen.getAllByText('30日')[2].click());
  expect(text()).toMatch(/°C24小时30日暂无数据湿度%24小时30日TVOC/);
  expect(screen.getAllByText('暂无数据')).toHaveLength(4);

  cloud.answers.getDeviceStatus = {};
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect(text(), 'all its values were switched off').toMatch(/^PM2\.5/);
  expect(screen.getAllByText('暂无数据')).toHaveLength(5);
});
