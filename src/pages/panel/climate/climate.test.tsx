import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  lastCommand,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../../components/panel/testPanel';
import { KEY_PAUSE } from '../../../components/useDrag';
import FloorHeating from './FloorHeating';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test('a heated floor is set within its limits, and only while it is on', async () => {
  vi.useFakeTimers();
  const text = await openDevice(FloorHeating, 'underfloor-heating', { status: 0, temperature: 34 });
  const bar = screen.getByRole('slider', { name: '温度' });
  const slide = async (key: string) => {
    fireEvent.keyDown(bar, { key });
    await act(() => vi.advanceTimersByTimeAsync(KEY_PAUSE + 300));
  };
  expect(text()).toMatch(/^34℃当前室温:-℃/);
  await press('升高温度');
  expect(told()).toBe('设备关闭中，无法调温');
  await slide('ArrowDown');
  expect([bar.getAttribute('aria-valuenow'), cloud.sent.length]).toEqual(['34', 1]);

  await press('开关');
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  await slide('ArrowUp');
  expect(lastCommand()).toEqual({ id: 12, temperature: 35 });
  await press('升高温度');
  expect(told()).toBe('温度已达到最大值');
  push(12, { temperature: 0, RoomTemperature: 21 });
  expect(text()).toMatch(/^35℃当前室温:21℃/);
  vi.useRealTimers();
});
