import { beforeEach, expect, test, vi } from 'vitest';
import { act, screen } from '@testing-library/react';
import { cloud, open, playCloud, tap } from '../../../components/testScreen';
import { refreshLists } from '../../../utils/refreshAllInfos';
import Device from './Device';

vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));
beforeEach(playCloud);

test('retrying the devices also reloads the floors and filters that failed', async () => {
  Object.assign(cloud.answers, { deviceList: '忙', deviceFloor: '忙', natural_classification: '忙' });
  const text = await open(Device, {});
  expect(screen.queryByLabelText('筛选')).toBeNull();
  Object.assign(cloud.answers, {
    deviceList: { list: [] },
    deviceFloor: [{ floor: -1, floorText: 'B1' }],
    natural_classification: { categoryList: [{ name: '灯光', nameEn: 'LIGHT' }] },
  });
  await tap('忙');
  expect(text()).toContain('B1');
  expect(screen.queryByLabelText('筛选')).not.toBeNull();
});

test('floors come and go with what somebody may use', async () => {
  Object.assign(cloud.answers, { deviceList: { list: [] }, deviceFloor: [{ floor: 2, floorText: '2F' }] });
  const text = await open(Device, {});
  await tap('2F');
  cloud.answers.deviceFloor = [{ floor: -1, floorText: 'B1' }];
  await act(async () => refreshLists());
  expect(text()).toMatch(/整屋B1/);
  expect(cloud.sent.findLast(({ key }) => key === 'deviceList')?.body).not.toHaveProperty('floor', 2);
});
