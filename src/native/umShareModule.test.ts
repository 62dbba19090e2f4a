import { NativeModules } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

type Answer = (code: number, account?: object, message?: string) => void;

/** The kit's callback. It is never called for people who come back without a decision. */
let answer: Answer;
NativeModules.UMShareModule = { auth: (_: number, tell: Answer) => (answer = tell) };
NativeModules.TevoUMAndShareUtils = {
  shareToMinProgram: (...given: unknown[]) => (answer = given.at(-1) as Answer),
};
/** The code for phones: a plain import would resolve to the browser's. */
const { UMShareModule } = await vi.importActual<typeof import('./umShareModule')>('./umShareModule.ts');

function go(away: boolean) {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(away ? 'hidden' : 'visible');
  document.dispatchEvent(new Event('visibilitychange'));
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

test('who comes back without an answer stops waiting in sight, but the answer still counts', async () => {
  const onDoubt = vi.fn();
  const asked = UMShareModule.auth(2, onDoubt);
  go(true);
  await vi.advanceTimersByTimeAsync(60_000);
  go(false);
  await vi.advanceTimersByTimeAsync(1000);
  // The person goes to the other app again.
  go(true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onDoubt).not.toHaveBeenCalled();
  go(false);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onDoubt).toHaveBeenCalledOnce();
  answer(200, { uid: '7' });
  expect(await asked).toEqual({ account: { uid: '7' } });
});

test('a card that could not be sent counts as failed, however late that is told', async () => {
  const sent = UMShareModule.shareToMinProgram({});
  go(true);
  go(false);
  await vi.advanceTimersByTimeAsync(10_000);
  answer(-1);
  expect(await sent).toBe(false);
});
