import { beforeEach, expect, test, vi } from 'vitest';
import { startUp } from './startUp';

vi.mock('../native/platform', async (load) => ({ ...(await load<object>()), isIOS: true }));
vi.mock('../network/callCloud', () => ({ callCloud: async () => ({ ok: false }), askAhead: () => {} }));
vi.mock('../network/http', () => ({ getRequest: async () => ({}) }));
vi.mock('./screens', () => {
  const screen = { load: async () => ({ default: () => null }) };
  return { screens: { Home: screen, Login: screen } };
});

const secrets = {
  kuserTokens: JSON.stringify({ token: 'key' }),
  WifiSsidAndPassWord: JSON.stringify({ 云栖花园: 'home1234' }),
  // Kept in every case: the keys in this list may be the only ones that open a lock.
  DoorLockKeys: '[]',
};

beforeEach(() => {
  // The push service of the browser version connects through it.
  vi.stubGlobal('WebSocket', class {});
  localStorage.clear();
  Object.assign(localStorage, secrets);
});

test('an update leaves a person signed in', async () => {
  localStorage.LoginProtocolAgreement = 'true';
  expect(await startUp()).toMatchObject({ isLogin: true });
  expect(localStorage).toMatchObject(secrets);
});

test('a newly installed iPhone app is signed out, though the protected store outlives the app', async () => {
  expect(await startUp()).toMatchObject({ isLogin: false });
  expect(Object.keys(localStorage)).toEqual(['DoorLockKeys']);
});
