/*
 * Checks the commands that the lift and drawer panels send and what the drawer shows afterwards.
 * Both run against a played cloud that records each call.
 */
import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, openDevice, playCloud, press, push, told } from '../../../components/testScreen';
import { eventBus } from '../../../utils/eventBus';
import Cupboard from './Cupboard';
import Elevator from './Elevator';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test('a lift is called by each tap, and never asked where it is', async () => {
  await openDevice(Elevator, 'lifter', {});
  // Even word of missed pushes must not make the lift's panel ask for a status; the list below
  // holds the six commands alone.
  await act(async () => eventBus.emit('PushMissedNotification'));
  for (const key of ['关闭', '开启', '上行', '上行', '暂停', '下行']) await press(key);
  expect(cloud.sent.map(({ body }) => body)).toEqual(
    [0, 1, 2, 2, 3, 4].map((number) => ({ deviceId: 12, number })),
  );
  expect(told()).toBeUndefined();
});

test('a drawer is moved by its buttons, and only shows a position that it reports', async () => {
  const text = await openDevice(Cupboard, 'cupboard-drawer', { unwind: '37.8' });
  for (const key of ['打开', '暂停', '关闭', '位置 75']) await press(key);
  // The first call is the status request made on opening.
  expect(cloud.sent.slice(1).map(({ body }) => body)).toEqual([
    ...[1, 3, 2].map((number) => ({ id: 12, number })),
    { id: 12, unwind: 75 },
  ]);
  // A refused command leaves the 75% shown before, while a report of 120 is shown as it came.
  cloud.answers.controlCommon = '抽屉被卡住';
  await press('位置 100');
  expect(text()).toMatch(/^打开暂停关闭75%/);
  push(12, { unwind: 120 });
  expect(text()).toMatch(/^打开暂停关闭120%/);
});
