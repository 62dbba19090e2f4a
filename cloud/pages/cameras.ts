/*
 * Serves a camera page, the live picture inside it and a page on which an account gives or
 * withdraws its consent. The camera page takes an account's token, looks up the device among those
 * the account may see, and points an image at the picture route. That route knows no account
 * tokens: its `token` parameter carries the key from `trustOf`, which leads back to the account.
 * Both routes therefore depend on `trustOf` yielding the same key for the same account.
 */
import { randomBytes } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../../src/config/netUrls';
import type { CameraRecord } from '../../src/contract/device/device';
import { cameraPicture } from '../../tools/pictures/cameras';
import type { Account } from '../accounts/accounts';
import { isBarred, seenBy } from '../accounts/membership';
import type { State } from '../accounts/state';
import { find, type Device } from '../world/house';
import { part } from '../world/part';
import { hideToken } from './devicePage';
import { page } from './page';

const path: NetPath<'qzvideo'> = '/admin/api/qzvideo';

/**
 * Whether the account's owner lets this cloud show their cameras, which belong to the maker's cloud, and the key that
 * the maker's cloud has issued for that.
 */
export const trustOf = part((_account: Account) => ({
  isGiven: true,
  key: randomBytes(12).toString('base64url'),
}));

/**
 * A device without camera data yields an empty object, so its serial number is undefined and
 * matches no requested one.
 */
const keysOf = ({ extra }: Device) => (extra.cameraInfo ?? {}) as Partial<CameraRecord>;
const liveAt = ({ serialNumber }: Partial<CameraRecord>, key: string) =>
  `/camera/${serialNumber}/live.svg?token=${key}`;

/**
 * An empty address shows the text for no picture, and an image that fails to load is replaced by
 * the same text.
 */
const video = (address: string) => `<style>
body { background: #000; }
main { display: grid; place-items: center; height: 100vh; color: #fff; }
img { width: 100%; }
</style>
<main>${address ? `<img src="${address}" alt="实时画面" onerror="this.replaceWith('暂无画面')">` : '暂无画面'}</main>
<script>${hideToken}</script>`;

/**
 * The script must read the token before `hideToken` runs, since that drops the query from the
 * address. The order of the buttons carries meaning: index 0 sends `isGiven: true`, index 1 sends
 * false. A failed request becomes an empty object without `ok`, so it shows the same error as a
 * refusal.
 */
const trust = `<style>
main { display: grid; gap: 12px; max-width: 440px; margin: auto; padding: 40px 32px; }
h1 { font-size: 24px; line-height: 32px; }
p { margin-bottom: 28px; color: var(--text-light); }
button { height: 52px; border-radius: 26px; background: var(--well); font-size: 16px; font-weight: 700; }
button:first-of-type { background: var(--button); color: #fff; }
</style>
<main>
  <h1>监控授权</h1>
  <p>同意后，小岫管家可以列出您的摄像头，并播放它们的实时画面。</p>
  <button>同意并授权</button>
  <button>取消授权</button>
  <p role="status"></p>
</main>
<script>
const { token } = Object.fromEntries(new URLSearchParams(location.search));
${hideToken}
document.querySelectorAll('button').forEach((button, index) => {
  button.onclick = async () => {
    const headers = { 'Content-Type': 'application/json' };
    const body = JSON.stringify({ token, isGiven: index === 0 });
    const answer = await fetch(location.pathname, { method: 'POST', headers, body }).catch(() => ({}));
    // The app closes the page when it turns blank.
    if (answer.ok) location.replace('about:blank');
    else document.querySelector('[role=status]').textContent = '网络错误，请稍后重试';
  };
});
</script>`;

interface Route {
  Params: { serialNumber: string };
  Querystring: { token?: string; deviceId?: string };
  Body: { token: string; isGiven: boolean };
}

/** Serves pictures to whoever may see the camera: the maker's cloud asks for a key, this cloud's page for a token. */
export function cameras(
  app: FastifyInstance,
  state: State,
  accountOf: (token: string) => Account | undefined,
) {
  const sights: Partial<Record<string, Parameters<typeof cameraPicture>[0]>> = {
    entrance: 'door',
    balcony: 'balcony',
  };
  app.get<Route>('/camera/:serialNumber/live.svg', ({ params, query }, reply) => {
    const viewer = state.accounts.find(
      (each) => !isBarred(state.houses, each) && trustOf(each).key === query.token,
    );
    // Without a viewer no house contributes devices, so an unknown key, an unknown serial number
    // and an offline camera all end in the same 404.
    const camera = state.houses
      .flatMap((house) => (viewer ? seenBy(viewer, house).devices : []))
      .find((device) => device.online && keysOf(device).serialNumber === params.serialNumber);
    if (!camera) return reply.code(404).send();
    // The hour is in the server's local time. The flag passed to the picture is true from 19:00
    // until 5:59: 18 gives false, 19 gives true, 6 gives false again.
    const hour = new Date(state.now()).getHours();
    return reply
      .header('cache-control', 'no-store')
      .type('image/svg+xml')
      .send(cameraPicture(sights[camera.room.picture] ?? 'room', hour < 6 || hour >= 19));
  });

  app.get<Route>(path, ({ query: { token = '', deviceId } }, reply) => {
    const account = accountOf(token);
    const camera = account?.house && find(seenBy(account, account.house).devices, deviceId);
    // The page is sent even when no camera is found, then with an empty address.
    return reply
      .type('text/html')
      .send(page('监控', video(camera ? liveAt(keysOf(camera), trustOf(account).key) : '')));
  });

  app.get('/camera/trust', (_, reply) => reply.type('text/html').send(page('监控授权', trust)));
  app.post<Route>('/camera/trust', ({ body: { token, isGiven } }, reply) => {
    const account = accountOf(token);
    if (account) trustOf(account).isGiven = isGiven;
    return reply.code(account ? 204 : 403).send();
  });
}
