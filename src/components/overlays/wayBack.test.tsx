/*
 * Checks what the way back does while a spinner waits, with `fetch` replaced by a promise that the
 * test settles itself. The table covers requests that block the way back, that are given up, and
 * that go on after the person has left; the last test covers a spinner with nothing left to go
 * back to.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, onTestFinished, test, vi } from 'vitest';
import { backButton } from '../../native/touch/backButton';
import { callCloud, upload } from '../../network/callCloud';
import { UserTokenStore } from '../../network/userTokenStore';
import { store } from '../../store';
import { Spinner } from '../../utils/overlays';
import { OverlayHost } from './OverlayHost';

/**
 * Returns a function, so that the request starts inside the test and not while the table is built.
 */
const call = (whenLeft?: 'end' | 'goOn') => () => callCloud('homeExtend', {}, { spinner: true, whenLeft });

test.each([
  ['a change', call(), [], { ok: true }],
  ['a question', call('end'), ['back'], { ok: false, code: -1010 }],
  ['a change that takes long', call('goOn'), ['back'], { ok: true }],
  ['a photo', () => upload('updateUserThumb', {}, undefined, { spinner: true }), ['back'], { ok: true }],
] as const)('under the spinner of %s the way back is free, or not', async (_, ask, ways, answer) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await UserTokenStore.save({ token: 'mine', id: 1 });
  let arrive = () => {};
  vi.spyOn(globalThis, 'fetch').mockImplementation(
    (_, init) =>
      new Promise((resolve, reject) => {
        // Can be called in each case: if the signal has already aborted the request, resolving has
        // no effect any more.
        arrive = () => resolve(new Response('{"code":0}'));
        init?.signal?.addEventListener('abort', () => reject(new DOMException('', 'AbortError')));
      }),
  );
  const went: string[] = [];
  const stop = backButton.on(() => went.push('back') > 0);
  render(
    <Provider store={store}>
      <OverlayHost>screens</OverlayHost>
    </Provider>,
  );
  const asked = ask();
  await act(() => vi.waitFor(() => expect(fetch).toHaveBeenCalled()));
  expect(screen.queryAllByLabelText('返回')).toHaveLength(ways.length);
  // Where an arrow is expected, only the arrow is tapped. Without one, `ways.length` is 0 and back
  // is pressed directly, and `went` must stay empty.
  await act(async () => (screen.queryByLabelText('返回')?.click(), ways.length || backButton.press()));
  expect(went).toEqual(ways);
  arrive();
  expect(await act(() => asked)).toMatchObject(answer);
  stop();
});

test("on a tab's first screen only the waiting ends", async () => {
  const [giveUp, leaveApp] = [vi.fn(), vi.fn()];
  onTestFinished(backButton.onLast(leaveApp));
  render(
    <Provider store={store}>
      <OverlayHost>screens</OverlayHost>
    </Provider>,
  );
  const pressBack = () => act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));
  await act(async () => void Spinner.show(undefined, giveUp));
  await pressBack();
  expect([giveUp.mock.calls.length, leaveApp.mock.calls.length]).toEqual([1, 0]);
  await pressBack();
  expect(leaveApp).toHaveBeenCalledOnce();
});
