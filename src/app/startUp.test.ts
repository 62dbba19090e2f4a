/*
 * Runs the real `startUp` as on an iPhone, with the network and screens replaced, and checks what
 * it leaves in storage and which server it asks. `localStorage` serves as both the ordinary and
 * the protected store here, so one object shows all that was kept or removed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CustomHostStore } from '../network/hosts';
import { startUp } from './startUp';

vi.mock('../native/platform', async (load) => ({ ...(await load<object>()), isIOS: true }));
vi.mock('../config/environment', async (load) => ({ ...(await load<object>()), CurrentEnv: 'inner_ip' }));
/** Notes to which server each request would go. */
const ask = vi.hoisted(() => vi.fn());
vi.mock('../network/callCloud', () => ({
  callCloud: async () => (ask(), { ok: false }),
  askAhead: () => ask(),
}));
vi.mock('../network/http', () => ({ getRequest: async () => (ask(), {}) }));
// `startUp` loads no screens but these two.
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
  // Clearing also removes the mark of a sign-in, so each test that needs it sets it again.
  localStorage.clear();
  Object.assign(localStorage, secrets);
});

test('an update leaves a person signed in', async () => {
  localStorage.LoginProtocolAgreement = 'true';
  expect(await startUp()).toMatchObject({ isLogin: true });
  expect(localStorage).toMatchObject(secrets);
});

// Without the mark, `beginEmpty` removes the token and the Wi-Fi passwords before the sign-in is
// read.
test('a newly installed iPhone app is signed out, though the protected store outlives the app', async () => {
  expect(await startUp()).toMatchObject({ isLogin: false });
  expect(Object.keys(localStorage)).toEqual(['DoorLockKeys']);
});

test('the first requests already go to the server chosen on this phone', async () => {
  localStorage.LoginProtocolAgreement = 'true';
  localStorage.CustomNetworkParamsInfo = '{"host":"https://test.example"}';
  // Each request records the host at the moment it is made, so one sent before the stored host was
  // read would add a second value to the set. With no request at all the set would be empty, and
  // the test would fail too.
  ask.mockReset().mockImplementation(() => CustomHostStore.host);
  await startUp();
  expect(new Set(ask.mock.results.map(({ value }) => value))).toEqual(new Set(['https://test.example']));
});
