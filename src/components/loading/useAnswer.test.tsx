/*
 * Tests `useAnswer` together with the real event bus, a fake screen and fake timers. The mocked
 * `callCloud` leaves its promises open and records them in `asked`, so a test counts the requests
 * there and answers them by index, in whatever order it needs. `screen` is one object for the
 * whole file, and what a test changes on it stays for the next one.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { useAnswer } from './useAnswer';

vi.mock('../../network/callCloud');

let asked: { body: object; answer: (quantity?: number) => Promise<void> }[];
// The fake clock must run before a hook is rendered, because `useRepeat` reads both `Date.now` and
// `setTimeout`. A fresh `asked` lets the indexes start at 0 in each test.
beforeEach(() => {
  vi.useFakeTimers();
  asked = [];
  vi.mocked(callCloud).mockImplementation(
    (_, body) =>
      new Promise((resolve) =>
        asked.push({
          body,
          // Without a quantity, or with 0, the request fails. `act` lets the hook take in the
          // answer before the test goes on.
          answer: (quantity) =>
            act(async () =>
              resolve(quantity ? { ok: true, result: { quantity } as never } : { ok: false, msg: '忙' }),
            ),
        }),
      ),
  );
});
afterEach(() => void vi.useRealTimers());

/** Stands for the screen around the hook, which asks it whether it is in front. */
const screen = Object.assign(new EventTarget(), {
  inFront: true,
  isFocused: () => screen.inFront,
  /** Without a route of its own, the screen under test has no key. */
  routes: [{ key: undefined }],
  // Reads `routes` at the time of the call, so a test can close the screen by replacing the array
  // after the hook was rendered.
  getState: () => ({ routes: screen.routes }),
  addListener(event: string, listener: () => void) {
    screen.addEventListener(event, listener);
    return () => screen.removeEventListener(event, listener);
  },
  // `inFront` changes before the event goes out, so a listener that asks `isFocused` already gets
  // the new state.
  turn(inFront: boolean) {
    screen.inFront = inFront;
    screen.dispatchEvent(new Event(inFront ? 'focus' : 'blur'));
  },
});

/**
 * The body is a new object in each render. The hook compares its JSON, so only another `id` counts
 * as another request. The options stay fixed for the life of the hook.
 */
const show = (options?: { every?: number; isEdited?: boolean }) =>
  renderHook(({ id }) => useAnswer('energyTotal', { type: 1, id }, options), {
    initialProps: { id: 1 },
    wrapper: ({ children }) => (
      <NavigationContext.Provider value={screen as never}>{children}</NavigationContext.Provider>
    ),
  });

test('an unchanged request is sent once, a changed one anew, and the old result stays until its answer', async () => {
  const { result, rerender } = show();
  rerender({ id: 1 });
  expect(asked).toHaveLength(1);
  await asked[0].answer();
  expect(result.current.status).toBe('failed');
  act(() => result.current.reload());
  expect(result.current.status).toBe('loading');
  await asked[1].answer(5);

  // This reload sends `asked[2]` for id 1, and the new id then sends `asked[3]` and aborts the
  // former. The answers arrive in reverse order, so the 6 comes last but must not replace the 7.
  act(() => result.current.reload());
  expect(result.current).toMatchObject({ status: 'ready', result: { quantity: 5 } });
  rerender({ id: 2 });
  expect(result.current).toMatchObject({ status: 'loading', result: { quantity: 5 }, answered: { id: 1 } });
  await asked[3].answer(7);
  await asked[2].answer(6);
  expect(result.current).toMatchObject({ status: 'ready', result: { quantity: 7 }, answered: { id: 2 } });
});

test.each([
  ['设备已被移除', 500, '设备已被移除'],
  ['网络超时', 15, undefined],
  ['请求失败，请稍后重试', undefined, undefined],
])('of "%s" with code %s, the reason of the cloud is %s', async (msg, code, reason) => {
  // This single reply goes before the recording mock, so `asked` stays empty here. The empty `act`
  // below lets the resolved promise reach the hook.
  vi.mocked(callCloud).mockResolvedValueOnce({ ok: false, code, msg });
  const { result } = show();
  await act(async () => {});
  expect(result.current).toMatchObject({ status: 'failed', reason });
});

// The change to 6 is noted while `asked[1]` is open and applied again to its answer of 5. The next
// request starts without notes, so its 7 counts. After the switch to id 2, the shown result still
// belongs to id 1: the 8 changes that one and isn't carried over to the answer for id 2.
test('a change outweighs an answer that is under way, unless that belongs to another request', async () => {
  const { result, rerender } = show();
  const change = (to: number) => act(() => result.current.change((now) => ({ ...now, quantity: to })));
  await asked[0].answer(5);
  act(() => result.current.reload());
  change(6);
  await asked[1].answer(5);
  expect(result.current.result).toEqual({ quantity: 6 });
  act(() => result.current.reload());
  await asked[2].answer(7);
  expect(result.current.result).toEqual({ quantity: 7 });
  rerender({ id: 2 });
  change(8);
  expect(result.current.result).toEqual({ quantity: 8 });
  await asked[3].answer(1);
  expect(result.current.result).toEqual({ quantity: 1 });
});

test('nothing is asked without a request body', async () => {
  const { result, rerender } = renderHook(
    ({ id }) => useAnswer('energyTotal', id ? { type: 1, id } : undefined, { every: 5 }),
    { initialProps: { id: 0 } },
  );
  // A reload raises the attempt, but without a body no request goes out. Nothing is ever settled
  // then, so the status stays `loading` and the repetition doesn't start its timer.
  act(() => result.current.reload());
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(asked).toEqual([]);
  expect(result.current).toMatchObject({ status: 'loading', isAsking: false });
  rerender({ id: 1 });
  expect(asked).toHaveLength(1);
});

// Two hooks run here, the second one as a form being edited. They send `asked[0]` and `asked[1]`,
// and from then on each further request comes from the first hook.
test('missed pushes and refusals reload every answer except one that is being edited', async () => {
  show();
  show({ isEdited: true });
  act(() => eventBus.emit('PushMissedNotification'));
  expect(asked).toHaveLength(3);
  act(() => eventBus.emit('RefusedNotification'));
  expect(asked, 'it is on its way for the first time').toHaveLength(3);
  await asked[2].answer(5);
  act(() => eventBus.emit('RefusedNotification'));
  expect(asked).toHaveLength(4);
  // The third argument of the last `callCloud` holds its options.
  const isQuiet = () => vi.mocked(callCloud).mock.lastCall?.[2]?.quiet;
  expect(isQuiet(), 'the reason of the refusal stays to be read').toBe(true);
  act(() => eventBus.emit('PushMissedNotification'));
  expect(isQuiet()).toBe(false);
  await asked[4].answer(5);

  // Both refusals happen in the background and leave a single mark, so the return sends one
  // request. That clears the mark, and a second return sends none.
  screen.turn(false);
  act(() => eventBus.emit('RefusedNotification'));
  act(() => eventBus.emit('RefusedNotification'));
  expect(asked, 'it lies behind another screen').toHaveLength(5);
  act(() => screen.turn(true));
  expect(asked).toHaveLength(6);
  act(() => screen.turn(true));
  expect(asked).toHaveLength(6);
});

// The five seconds count from an answer, not from the request: after 4.9 seconds nothing is sent,
// after 5.1 the second request is. Behind another screen the timer is cleared but the due time is
// kept, so after 60 seconds the return sends at once.
test('a repeated reading waits for its answer, survives a failure, and rests behind other screens', async () => {
  const { result } = show({ every: 5 });
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(asked).toHaveLength(1);
  await asked[0].answer(5);
  await act(() => vi.advanceTimersByTimeAsync(4_900));
  expect(asked).toHaveLength(1);
  await act(() => vi.advanceTimersByTimeAsync(200));
  await asked[1].answer();
  expect(result.current).toMatchObject({ status: 'ready', result: { quantity: 5 } });
  await act(() => vi.advanceTimersByTimeAsync(5_000));
  expect(asked).toHaveLength(3);
  await asked[2].answer(6);
  screen.turn(false);
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(asked).toHaveLength(3);
  screen.turn(true);
  await act(() => vi.advanceTimersByTimeAsync(0));
  expect(asked).toHaveLength(4);
});

// With no routes left, the hook finds its own one missing and ignores the event. Only the first
// request remains.
test('a closed screen asks no more while it slides away', () => {
  show();
  screen.routes = [];
  act(() => eventBus.emit('PushMissedNotification'));
  expect(asked).toHaveLength(1);
});
