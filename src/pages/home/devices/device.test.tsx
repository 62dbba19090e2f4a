/*
 * Runs the device screen against a played cloud, whose answers are set in `cloud.answers` and
 * whose requests are read from `cloud.sent`. The tests check that floors, filter and list stay in
 * step after a failure, after changes made by others, and when the filter is reopened.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { act, screen } from '@testing-library/react';
import { cloud, open, playCloud, press, tap } from '../../../components/testScreen';
import { NotificationKeys } from '../../../config/constants';
import { eventBus } from '../../../utils/eventBus';
import { dispatchPush, type Dashboard } from '../pushDispatch';
import Device from './Device';

// Vitest lifts this above the imports, so the screen and its components get the mocked module.
vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));
beforeEach(playCloud);

test('retrying the devices also reloads the floors and filters that failed', async () => {
  // A text in place of an answer plays a failed call, and the text is the message that the screen
  // shows.
  Object.assign(cloud.answers, { deviceList: '忙', deviceFloor: '忙', natural_classification: '忙' });
  const text = await open(Device, {});
  expect(screen.queryByLabelText('筛选')).toBeNull();
  Object.assign(cloud.answers, {
    deviceList: { list: [] },
    deviceFloor: [{ floor: -1, floorText: 'B1' }],
    natural_classification: { categoryList: [{ name: '灯光', nameEn: 'LIGHT' }] },
  });
  // Tapping the message retries the list, and through `onRefresh` the floors and the filter as
  // well.
  await tap('忙');
  expect(text()).toContain('B1');
  expect(screen.queryByLabelText('筛选')).not.toBeNull();
});

test('when others change the rooms, the floors follow and the filter stays', async () => {
  Object.assign(cloud.answers, {
    deviceList: { list: [] },
    deviceFloor: [{ floor: 2, floorText: '2F' }],
    natural_classification: { categoryList: [{ name: '灯光', nameEn: 'LIGHT' }] },
  });
  const text = await open(Device, {});
  // The body of the latest request for the list, or undefined if there was none.
  const asked = () => cloud.sent.findLast(({ key }) => key === 'deviceList')?.body;
  const change = async (floor: number, floorText: string) => {
    cloud.answers.deviceFloor = [{ floor, floorText }];
    // Forgets the earlier requests, so `asked` can find just those that the change causes.
    cloud.sent = [];
    await act(async () => dispatchPush('{"type":"refresh_floor"}', {} as Dashboard));
    expect(text()).toContain(`整屋${floorText}`);
  };
  await tap('2F');
  await press('筛选');
  await tap('灯光()');
  await tap('查看');
  // The floor keeps its number 2 and gets a new name, so it stays chosen together with the lamps.
  await change(2, '二楼');
  expect(asked()).toMatchObject({ floor: 2, naturalClassification: 'LIGHT' });
  // The last lamp is gone, and with it the choice.
  cloud.answers.natural_classification = { categoryList: [{ name: '窗帘', nameEn: 'CURTAIN' }] };
  await act(async () => eventBus.emit(NotificationKeys.kRefusedNotification));
  expect(asked()).toMatchObject({ floor: 2, naturalClassification: undefined });
  // Floor 2 is gone now, so the screen returns to the whole house, whose 0 reaches the cloud as an
  // undefined floor.
  await change(-1, 'B1');
  expect(asked()).toMatchObject({ floor: undefined });
});

test('a filter that opens anew while it folds up has forgotten what was not confirmed', async () => {
  Object.assign(cloud.answers, {
    deviceList: { list: [] },
    deviceFloor: [],
    natural_classification: { categoryList: [{ name: '灯光', nameEn: 'LIGHT' }] },
  });
  await open(Device, {});
  // The button is held on to, so that it can be clicked again straight after closing.
  const filter = screen.getByLabelText('筛选');
  await act(async () => filter.click());
  await tap('灯光()');
  // Closes the filter without the confirming 查看, so the lamps must not count as chosen.
  await press('关闭筛选');
  await act(async () => filter.click());
  await tap('查看');
  const asked = cloud.sent.findLast(({ key }) => key === 'deviceList')?.body;
  expect(asked).toMatchObject({ naturalClassification: undefined });
});
