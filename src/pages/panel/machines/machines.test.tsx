import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, openDevice, playCloud, press, told } from '../../../components/panel/testPanel';
import { eventBus } from '../../../utils/eventBus';
import Elevator from './Elevator';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

test('a lift is called by each tap, and never asked where it is', async () => {
  await openDevice(Elevator, 'lifter', {});
  await act(async () => eventBus.emit('PushMissedNotification'));
  for (const key of ['关闭', '开启', '上行', '上行', '暂停', '下行']) await press(key);
  expect(cloud.sent.map(({ body }) => body)).toEqual(
    [0, 1, 2, 2, 3, 4].map((number) => ({ deviceId: 12, number })),
  );
  expect(told()).toBeUndefined();
});
