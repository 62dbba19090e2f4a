/*
 * Checks which requests a device list sends to the cloud: how filters become the body of a
 * request, and which events make it ask again. The cloud is mocked with a single page of two
 * devices, and `asked` returns every call in order, so an extra reload would fail a test as well
 * as a missing one.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import { store } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { DeviceListView, type DeviceFilters } from './DeviceListView';

vi.mock('../../navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));

/**
 * Ids start at 1, so the curtain 窗帘 has the id 2 that the star request must carry.
 */
const devices = ['灯', '窗帘'].map((deviceName, index) => ({
  deviceId: index + 1,
  deviceName,
  controllerStatus: 1,
}));
beforeEach(() => {
  // A reset also removes the implementation, so the answer is set again below.
  vi.mocked(callCloud).mockReset();
  vi.mocked(callCloud).mockResolvedValue({
    ok: true,
    result: { list: devices, totalPageNum: 1, curPage: 1 } as never,
  });
});
/**
 * The round trip through JSON drops undefined fields, which leaves the body as it would be sent.
 */
const asked = () =>
  vi.mocked(callCloud).mock.calls.map(([key, body]) => [key, JSON.parse(JSON.stringify(body))]);

const show = (list: React.ReactElement) => act(async () => render(<Provider store={store}>{list}</Provider>));

/**
 * Floor 0, an empty name and an empty list mean no filter and are left out, while floor -1 is
 * kept. Lists are joined with commas, and two keys lose their capital letter.
 */
const cases: [DeviceFilters, object][] = [
  [{ floor: 0, deviceName: '', naturalClassification: [] }, {}],
  [
    { floor: -1, naturalClassification: ['ONLINE', 'HIDDEN'] },
    { floor: -1, naturalClassification: 'ONLINE,HIDDEN' },
  ],
  [
    { roomId: 4, typeId: 2, deviceId: 9, deviceName: ' 灯' },
    { roomid: 4, typeid: 2, deviceId: 9, deviceName: ' 灯' },
  ],
];
test.each(cases)('a list is asked for by %o', async (filters, body) => {
  await show(<DeviceListView {...filters} />);
  expect(asked()).toEqual([['deviceList', { showRobot: 1, ...body }]]);
});

test('changed devices clear the filter and reload the list once; a changed star reloads no list', async () => {
  function Filtered() {
    const [chosen, setChosen] = useState(['LIGHT']);
    return <DeviceListView columns={2} naturalClassification={chosen} refreshFilter={() => setChosen([])} />;
  }
  await show(<Filtered />);
  const heard = vi.fn();
  const stop = eventBus.on(NotificationKeys.kDeviceStatusNotification, heard);
  await act(async () => screen.getByRole('button', { name: '收藏窗帘' }).click());
  expect(heard).toHaveBeenCalledWith({ isCollectChanged: true });
  expect(screen.getByRole('button', { name: '收藏窗帘' }).getAttribute('aria-pressed')).toBe('true');
  stop();

  // Without `isCollectChanged`, the event empties the filter and asks for a reload. Both together
  // must end in one request, without a classification.
  await act(async () => eventBus.emit(NotificationKeys.kDeviceStatusNotification));
  expect(asked()).toEqual([
    ['deviceList', { showRobot: 1, naturalClassification: 'LIGHT' }],
    ['collect', { ids: 2, type: 1, isAdd: true }],
    ['deviceList', { showRobot: 1 }],
  ]);
});
