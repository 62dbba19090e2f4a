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

test('coming back from the other app without a decision ends the waiting', async () => {
  const settled = vi.fn();
  void UMShareModule.auth(2).then(settled);
  go(true);
  await vi.advanceTimersByTimeAsync(60_000);
  go(false);
  await vi.advanceTimersByTimeAsync(1000);
  // The person goes to the other app again.
  go(true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(settled).not.toHaveBeenCalled();
  go(false);
  await vi.advanceTimersByTimeAsync(10_000);
  answer(200, { uid: 'late' });
  expect(settled.mock.calls).toEqual([[{ message: '已取消授权' }]]);

  const sent = UMShareModule.shareToMinProgram({});
  go(true);
  go(false);
  await vi.advanceTimersByTimeAsync(10_000);
  answer(-1);
  expect(await sent).toBe(true);
});

test('an answer may come a moment after the person is back', async () => {
  const asked = UMShareModule.auth(0);
  go(true);
  go(false);
  await vi.advanceTimersByTimeAsync(2000);
  answer(200, { uid: '7' });
  expect(await asked).toEqual({ account: { uid: '7' } });
});
