import { afterEach, expect, test, vi } from 'vitest';
import { LocalStorageKeys } from '../config/constants';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a sign-out without a network reaches the cloud after a restart', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const fetch = vi.fn<typeof globalThis.fetch>().mockRejectedValue(new TypeError('no network'));
  vi.stubGlobal('fetch', fetch);
  const { UserTokenStore } = await import('./userTokenStore');
  await UserTokenStore.save({ id: 1, token: 'mine' });
  await (await import('./signOut')).signOut();
  expect(await UserTokenStore.get()).toBeNull();

  vi.resetModules();
  fetch.mockReset().mockImplementation(async () => Response.json({ code: 0 }));
  await (await import('./signOut')).tellSignOuts();
  const [url, init] = fetch.mock.lastCall!;
  expect(url).toContain('/account/logout');
  expect(JSON.parse(init!.body as string)).toEqual({ token: 'mine', sourceType: 1 });
  expect(localStorage.getItem(LocalStorageKeys.kEndedTokens)).toBeNull();
});
