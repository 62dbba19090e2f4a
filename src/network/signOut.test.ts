/*
 * Plays a sign-out while the network is down, then a restart with a new sign-in, and checks what
 * the cloud is told. Only the stored list of ended tokens links the two halves, since the modules
 * are loaded afresh in between.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LocalStorageKeys } from '../config/constants';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  ['reaches the cloud after a restart', 'new'],
  ['says nothing about a token that the next sign-in got again', 'mine'],
])('a sign-out without a network %s', async (_, next) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const fetch = vi.fn<typeof globalThis.fetch>().mockRejectedValue(new TypeError('no network'));
  vi.stubGlobal('fetch', fetch);
  // Imported inside the test, so that the imports after `resetModules` give new module instances
  // with empty caches.
  const { UserTokenStore } = await import('./userTokenStore');
  await UserTokenStore.save({ id: 1, token: 'mine' });
  await (await import('./signOut')).signOut();
  expect(await UserTokenStore.get()).toBeNull();

  vi.resetModules();
  await (await import('./userTokenStore')).UserTokenStore.save({ id: 1, token: next });
  fetch.mockReset().mockImplementation(async () => Response.json({ code: 0 }));
  await (await import('./signOut')).tellSignOuts();
  const sent = fetch.mock.calls.map(([url, init]) => `${url} ${init!.body}`);
  const logout = expect.stringMatching(/\/account\/logout {"token":"mine","sourceType":1}$/);
  // With 'new', the stored 'mine' still needs its logout. With 'mine', the token is in use again,
  // so it is dropped from the list unsent.
  expect(sent).toEqual(next === 'mine' ? [] : [logout]);
  expect(localStorage.getItem(LocalStorageKeys.kEndedTokens)).toBeNull();
});
