import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { backButton } from '../../native/touch/backButton';
import { callCloud } from '../../network/callCloud';
import { UserTokenStore } from '../../network/userTokenStore';
import { store } from '../../store';
import { OverlayHost } from './OverlayHost';

test.each([
  [undefined, [], { ok: true }],
  ['end', ['back'], { ok: false, code: -1010 }],
  ['goOn', ['back'], { ok: true }],
] as const)(
  'where a request is to %s when left, the way back under its spinner is %j',
  async (whenLeft, ways, answer) => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    await UserTokenStore.save({ token: 'mine', id: 1 });
    let arrive = () => {};
    vi.spyOn(globalThis, 'fetch').mockImplementation(
      (_, init) =>
        new Promise((resolve, reject) => {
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
    const asked = callCloud('homeExtend', {}, { spinner: true, whenLeft });
    await act(() => vi.waitFor(() => expect(fetch).toHaveBeenCalled()));
    expect(screen.queryAllByLabelText('返回')).toHaveLength(ways.length);
    await act(async () => (screen.queryByLabelText('返回')?.click(), ways.length || backButton.press()));
    expect(went).toEqual(ways);
    arrive();
    expect(await act(() => asked)).toMatchObject(answer);
    stop();
  },
);
