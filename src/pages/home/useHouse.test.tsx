/*
 * Runs `useHouse` in a screen that draws nothing, against a cloud whose `houseInfo` answer the
 * test replaces. Events on the bus make the hook ask again, and the test then looks for the
 * report's dialog by its title. It is one long sequence: every step relies on the dialog being
 * closed and on the report that the step before left as the last one opened.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, press } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { OVERLAY_EXIT } from '../../utils/overlays';
import { createHouseAlerts } from './houseAlerts';
import { useHouse } from './useHouse';

vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));
beforeEach(playCloud);

const { kHouseInfoNotification, kPushMissedNotification, kRefusedNotification } = NotificationKeys;
const nothing = () => {};
const ways = { navigate: vi.fn(), switchTab: nothing, startAnew: nothing } as never;
const alerts = createHouseAlerts({ openHouses: nothing, openMembers: nothing, startAnew: nothing });
function Dashboard() {
  useHouse(alerts, ways);
  return null;
}

test('a closed report comes back only when the person pulls the page down; another one opens by itself', async () => {
  const house = { id: 1, name: '云栖花园', hasEnergyPush: true, energyPushTitle: '8月用电报告出来啦' };
  cloud.answers.houseInfo = house;
  await open(Dashboard, {});
  const isOpened = async () => {
    // The hook itself waits `OVERLAY_EXIT` before it opens the report, so a shorter wait could
    // miss the dialog.
    await act(() => new Promise((resolve) => setTimeout(resolve, 2 * OVERLAY_EXIT)));
    const isOpen = screen.queryByText(/月用电报告出来啦$/) !== null;
    if (isOpen) await press('关闭');
    return isOpen;
  };
  expect(await isOpened()).toBe(true);
  for (const event of [kRefusedNotification, kPushMissedNotification, kHouseInfoNotification]) {
    await act(async () => eventBus.emit(event));
    expect(await isOpened(), event).toBe(false);
  }
  await act(async () => eventBus.emit(kHouseInfoNotification, { isPulled: true }));
  expect(await isOpened()).toBe(true);
  // Each change is laid over the first house, not over the one before. A report counts as new when
  // id plus title differ: house 2 with the same title opens, and so does house 1 with another
  // title. The answer without a report forgets the last one, so the first report opens again at
  // the end.
  const later = [{ id: 2 }, { energyPushTitle: '9月用电报告出来啦' }, { hasEnergyPush: false }, {}];
  for (const change of later) {
    cloud.answers.houseInfo = { ...house, ...change };
    await act(async () => eventBus.emit(kHouseInfoNotification));
    expect(await isOpened(), JSON.stringify(change)).toBe(change.hasEnergyPush !== false);
  }
});
