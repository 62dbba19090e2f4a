/*
 * Checks what the two favourite lists ask of the cloud when they open and when a notification
 * arrives, and what the scenes show while a house is awaited. `callCloud` is mocked, so the
 * request bodies it received serve as the evidence.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import { store } from '../../store';
import { eventBus } from '../../utils/eventBus';
import { FavoriteDeviceList } from './FavoriteDeviceList';
import { FavoriteSceneList } from './FavoriteSceneList';

vi.mock('../../navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(async () => ({ ok: true, result: [] })) }));

// `void` matters: `mockClear` returns the mock, and Vitest would call a returned function as
// cleanup. The calls are cleared but the mocked answer stays, so one set with `mockResolvedValue`
// carries over into later tests.
beforeEach(() => void vi.mocked(callCloud).mockClear());
const asked = () => vi.mocked(callCloud).mock.calls.map(([, body]) => body);
const emit = (name: 'DeviceStatusChangeNotification' | 'SceneInfoChangeNotification') =>
  act(async () => eventBus.emit(name));

/**
 * Plays the parent that owns the filter: the list gets the choice as a property and can clear it
 * through `refreshFilter`.
 */
function FilteredDevices() {
  const [chosen, setChosen] = useState(['light', 'ONLINE']);
  return (
    <FavoriteDeviceList numColumns={2} naturalClassification={chosen} refreshFilter={() => setChosen([])} />
  );
}

test('a change of the devices clears the filter and reloads the list once', async () => {
  await act(async () => render(<FilteredDevices />, { wrapper: Store }));
  await emit(NotificationKeys.kDeviceStatusNotification);
  await emit(NotificationKeys.kDeviceStatusNotification);
  const all = { type: 1, isSort: 1, showRobot: 1 };
  // Opening asks with the filter. The first event clears it and reloads, which must make one
  // request and not two; the second finds no filter and reloads again.
  expect(asked()).toEqual([{ ...all, naturalClassification: 'light,ONLINE' }, all, all]);
});

test('scenes are sorted once, then keep their places', async () => {
  await act(async () => render(<FavoriteSceneList numColumns={2} existScene />, { wrapper: Store }));
  await emit(NotificationKeys.kSceneInfoNotification);
  // Opening asks with `isSort` 1 and the reload with 0, so scenes do not jump about under the
  // person's finger.
  expect(asked()).toEqual([
    { type: 2, isSort: 1 },
    { type: 2, isSort: 0 },
  ]);
});

test('while there is no house, the scenes show no error', async () => {
  // The message contains 房屋, the word that the queries below look for.
  vi.mocked(callCloud).mockResolvedValue({ ok: false, code: 1, msg: '您还没有房屋，请先添加房屋' });
  const draw = (isHouseAwaited: boolean) => (
    <FavoriteSceneList numColumns={2} existScene isHouseAwaited={isHouseAwaited} />
  );
  const { rerender } = await act(async () => render(draw(true), { wrapper: Store }));
  expect(screen.queryByText(/房屋/)).toBeNull();
  // The same failure must appear once no house is awaited any more.
  rerender(draw(false));
  expect(screen.queryByText(/房屋/)).not.toBeNull();
});

function Store({ children }: { children: React.ReactNode }) {
  return <Provider store={store}>{children}</Provider>;
}
