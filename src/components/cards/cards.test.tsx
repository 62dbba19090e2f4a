/*
 * Checks what a tap on a scene card or an automation card leads to: a cloud call, a question, a
 * new page or only a callback. Cards are rendered with the real app store and a real `RowStore`,
 * while navigation and the cloud are mocks, whose recorded calls are the evidence. Questions are
 * read from and answered through the overlay stack, because no dialog is rendered here.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { callCloud } from '../../network/callCloud';
import type { SceneRecord } from '../../contract/smart/scene';
import type { SmartRecord } from '../../contract/smart/smart';
import { store as appStore, userInfoUpdated } from '../../store';
import { overlayStack, type AlertOptions } from '../../utils/overlays';
import { RowStore } from '../list/rowStore';
import { SceneCard } from './SceneCard';
import { periodText, SmartCard } from './SmartCard';

const push = vi.fn();
vi.mock('../../navigation/useNavigation', () => ({ useNavigation: () => ({ push }) }));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(async () => ({ ok: true })) }));

beforeEach(() => {
  appStore.dispatch(userInfoUpdated({ memberType: 1 }));
  push.mockClear();
  // `mockClear` forgets the calls but keeps the implementation, so the cloud still answers `ok` in
  // the next test.
  vi.mocked(callCloud).mockClear();
});
const show = (card: React.ReactElement) => render(<Provider store={appStore}>{card}</Provider>);
const tap = (name: string | RegExp) => act(async () => screen.getByRole('button', { name }).click());

/**
 * `asks` is the expected question, `runs` tells whether the cloud is called in the end, and
 * `opens` is the route that is pushed.
 */
const scenes: [string, Partial<SceneRecord>, { asks?: string; runs: boolean; opens?: string }][] = [
  ['runs', { deviceCount: 2 }, { runs: true }],
  ['guarded, asks first', { deviceCount: 2, mistakeLock: 1 }, { asks: '确定要执行：晚安?', runs: true }],
  [
    'without devices, offers to add some',
    { mistakeLock: 1 },
    { asks: '该场景暂无设备，是否去设置页面添加设备组合?', runs: false, opens: 'DeviceCombination' },
  ],
];
test.each(scenes)('a scene %s', async (_, fields, { asks, runs, opens }) => {
  const rows = new RowStore<SceneRecord>(({ id }) => id);
  rows.set([{ id: 3, name: '晚安', ...fields }]);
  show(<SceneCard scene={rows.get(3)!} store={rows} columns={2} />);
  // Looked up anew at each use, because every tap may open another alert.
  const alert = () => overlayStack.get().find(({ kind, open }) => kind === 'alert' && open);

  await tap('晚安');
  expect((alert()?.options as AlertOptions | undefined)?.message).toBe(asks);
  if (asks) {
    // Choice 0 declines and must not reach the cloud. The second tap asks again, and choice 1
    // accepts.
    await act(async () => alert()!.close(0 as never));
    expect(callCloud).not.toHaveBeenCalled();
    await tap('晚安');
    await act(async () => alert()!.close(1 as never));
  }
  expect(callCloud).toHaveBeenCalledTimes(runs ? 1 : 0);
  expect(push.mock.calls.map(([route]) => route)).toEqual(opens ? [opens] : []);
});

test('an automation card for choosing or linking only reports to its list', async () => {
  const rows = new RowStore<SmartRecord>(({ intelligentId }) => intelligentId);
  rows.set([{ intelligentId: 5, intelligentName: '起风关窗', activited: 0, status: 1 }]);
  const callBack = vi.fn();
  const { rerender } = show(
    <SmartCard smart={rows.get(5)!} store={rows} isSmartChoose isStartAndStop callBack={callBack} />,
  );
  expect(screen.queryByRole('switch')).toBeNull();
  await tap(/起风关窗/);
  // The same card without `isSmartChoose` now has a switch, which also has to go through the
  // callback.
  rerender(
    <Provider store={appStore}>
      <SmartCard smart={rows.get(5)!} store={rows} isStartAndStop callBack={callBack} />
    </Provider>,
  );
  await act(async () => screen.getByRole('switch').click());
  expect(callBack.mock.calls).toEqual([[5], [0]]);
  expect(callCloud).not.toHaveBeenCalled();
  expect(push).not.toHaveBeenCalled();
});

/**
 * Months count from 0, so 2 is March and 4 is May. The end is also given as text in the first
 * case.
 */
const [start, end] = [new Date(2027, 2, 1).getTime(), new Date(2027, 4, 31).getTime()];
test.each([
  [{ startDate: start, endDate: String(end) }, '2027-03-01 至 2027-05-31'],
  [{ startDate: start }, '2027-03-01 开始 '],
  [{ endDate: end }, '2027-05-31 结束 '],
  [{}, ''],
])('a period reads %o', (period, words) => {
  expect(periodText(period)).toBe(words);
});
