import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, openDevice, playCloud, told } from '../../../components/panel/testPanel';
import SolarEnergy from './SolarEnergy';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test('a solar charger is told by its other id, and asked what came of it', async () => {
  const text = await openDevice(SolarEnergy, 'MPPT-solar', { wPvVolt: '36.8V', wLoadCurr: 0 });
  expect(text()).toMatch(/^充电模式:-输入电压:36\.8V.*实时Load电流:-/);
  await act(async () => screen.getByText('停止充电').click());
  expect(cloud.sent.slice(1)).toEqual([
    { key: 'controlCommon', body: { deviceId: 12, status: 0 } },
    { key: 'getDeviceStatus', body: { deviceId: 12 } },
  ]);
  expect(told()).toBe('操作成功');
});
