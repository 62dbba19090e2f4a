/*
 * Runs `waitFor` on a fake clock with a request that settles only when it is aborted, so `open`
 * shows whether a request that was given up has really ended.
 */
import { expect, test, vi } from 'vitest';
import { waitFor } from './waitFor';

test('a request that was given up is aborted: a slow one, the last one, and that of a closed screen', async () => {
  vi.useFakeTimers();
  let asked = 0;
  let open = 0;
  const ask = (question: AbortSignal) => {
    asked += 1;
    open += 1;
    return new Promise<undefined>((resolve) =>
      question.addEventListener('abort', () => {
        open -= 1;
        resolve(undefined);
      }),
    );
  };
  const after = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    return { asked, open };
  };
  const time = { every: 3, seconds: 9 };

  // Asks at second 3, aborts at 5, asks again at 6, aborts at 8 and gives up at 9.
  const slow = waitFor(ask, { ...time, timeout: 2 });
  expect(await after(4)).toEqual({ asked: 1, open: 1 });
  expect(await after(1)).toEqual({ asked: 1, open: 0 });
  expect(await after(1)).toEqual({ asked: 2, open: 1 });
  await after(3);
  expect(await slow).toBeUndefined();

  // Without a timeout the request from second 3 is still pending at 6, so no second one starts,
  // and the end aborts it.
  const last = waitFor(ask, time);
  expect(await after(8)).toEqual({ asked: 3, open: 1 });
  expect(await after(1)).toEqual({ asked: 3, open: 0 });
  expect(await last).toBeUndefined();

  const screen = new AbortController();
  const left = waitFor(ask, { ...time, signal: screen.signal });
  expect(await after(4)).toEqual({ asked: 4, open: 1 });
  screen.abort();
  expect(await after(0)).toEqual({ asked: 4, open: 0 });
  expect(await left).toBeUndefined();
  // A signal that is already aborted fires no event, so `waitFor` has to look at it first.
  expect(await waitFor(ask, { ...time, signal: screen.signal })).toBeUndefined();
});
