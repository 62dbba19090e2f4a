/*
 * Runs the request functions against a real local HTTP server, so that `fetch`, JSON parsing,
 * timeouts and aborts take part instead of mocks. Each test sets `answer`, which the server calls
 * once a request's body is complete, and then checks what the caller receives. The sign-in is
 * shared state, in `UserTokenStore` and `localStorage`, and is saved anew before each test because
 * several tests end it.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { secureStore } from '../native/secureStore';
import { eventBus } from '../utils/eventBus';
import { overlayStack } from '../utils/overlays';
import { getRequest, postJson, postPicture } from './http';
import { UserTokenStore } from './userTokenStore';

let answer: (request: IncomingMessage, response: ServerResponse, body: string) => void;
const server = createServer((request, response) => {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', '*');
  // Preflights are answered here, so `answer` sees only the requests that a test means to send.
  if (request.method === 'OPTIONS') return void response.end();
  let body = '';
  request.on('data', (chunk) => (body += chunk)).on('end', () => answer(request, response, body));
});
let host: string;
const json = (value: unknown) => (_: IncomingMessage, response: ServerResponse) =>
  void response.end(JSON.stringify(value));

beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is known only after listening has begun.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterAll(() => void server.close());
beforeEach(() => UserTokenStore.save({ token: 'mine', id: 1 }));

const ask = (options = {}) => postJson({ url: `${host}/any`, ...options });

// The code may be a number or text. Code 15 gets a fixed message in place of the server's, an
// answer without a code keeps its result, and a body of null is treated as an empty object.
test.each([
  [
    { code: 0, result: 1 },
    { isSuccess: true, result: 1 },
  ],
  [{ code: '0' }, { isSuccess: true }],
  [
    { code: 15, msg: '慢' },
    { isSuccess: false, msg: '网络超时' },
  ],
  [{ result: 1 }, { msg: '请求错误，请稍后重试', result: 1 }],
  [
    { code: 1001, msg: '设备忙' },
    { code: 1001, msg: '设备忙' },
  ],
  [null, { msg: '请求错误，请稍后重试' }],
])('the answer %j', async (given, mapped) => {
  answer = json(given);
  expect(await ask()).toMatchObject(mapped);
});

test('requests carry the token, and pictures go as a form', async () => {
  let sent = '';
  answer = (_, response, body) => {
    sent = body;
    response.end('{"code":0}');
  };
  await ask({ params: { id: 5 } });
  expect(JSON.parse(sent)).toEqual({ id: 5, token: 'mine', sourceType: 1 });
  await ask({ useToken: false });
  expect(JSON.parse(sent)).toEqual({ sourceType: 1 });
  await postPicture({ url: `${host}/any`, params: { type: 2 } });
  expect(sent).toMatch(/name="type"\r\n\r\n2[^]*name="token"\r\n\r\nmine/);
});

test('typed text cannot change a query', async () => {
  let url: string | undefined;
  answer = (request, response) => {
    url = request.url;
    response.end('{"code":0}');
  };
  // The address already has a "?", so the parameters are joined with "&". Encoded as %26 and %23,
  // the typed "&" and "#" remain part of `keywords`.
  await getRequest(`${host}/tips?b=1`, { keywords: '西湖&token=x#' });
  expect(url).toBe('/tips?b=1&keywords=%E8%A5%BF%E6%B9%96%26token%3Dx%23&sourceType=1');
});

test('every failure is an answer', async () => {
  // The HTTP status plays no part: the message comes from "<html>" failing to parse as JSON.
  answer = (_, response) => void response.writeHead(500).end('<html>');
  expect(await ask()).toEqual({ msg: '服务异常，请稍后重试' });
  answer = (request) => void request.socket.destroy();
  expect(await ask()).toEqual({ msg: '请求失败，请稍后重试' });

  // The server never replies, so the 0.05 s timer wins the race. This answer bypasses `mapAnswer`,
  // hence no `isSuccess`.
  answer = () => {};
  expect(await ask({ timeout: 0.05 })).toEqual({ code: 15, msg: '网络超时,请稍后重试' });
  const controller = new AbortController();
  const aborted = ask({ signal: controller.signal });
  setTimeout(() => controller.abort(), 20);
  expect(await aborted).toMatchObject({ code: -1010, isSuccess: false });

  await UserTokenStore.remove();
  // The one failure that rejects: the token is fetched before `exchange`, outside its `try`.
  await expect(ask()).rejects.toEqual({ code: -1001, msg: 'token不存在' });
});

test.each([300, '300'])(
  'code %j ends the sign-in that was sent, once, however slow the store is',
  async (code) => {
    // Removal takes 100 ms, so the refusals of the three requests below, all sent with the same
    // token, arrive while the first is still being handled. Only one may emit the event.
    vi.spyOn(secureStore, 'removeItem').mockImplementationOnce(async (key) => {
      await new Promise((resolve) => setTimeout(resolve, 100));
      localStorage.removeItem(key);
    });
    const signedOut = vi.fn();
    const stop = eventBus.on('logoutNotification', signedOut);
    answer = json({ code, msg: '登录已过期' });
    for (const refused of await Promise.all([ask(), ask(), ask()]))
      expect(refused).toMatchObject({ code, isSuccess: false });
    expect(localStorage.getItem(UserTokenStore.UserToken)).toBeNull();
    expect(signedOut).toHaveBeenCalledOnce();
    expect(overlayStack.get().at(-1)).toMatchObject({ kind: 'toast', options: { text: '登录已过期' } });
    stop();
  },
);

test('a store that fails or is still writing doesn’t bring an ended sign-in back', async () => {
  const signedOut = vi.fn();
  const stop = eventBus.on('logoutNotification', signedOut);
  answer = json({ code: 300 });
  // The sign-out must be announced even though the stored record could not be removed.
  vi.spyOn(secureStore, 'removeItem').mockRejectedValueOnce(new Error('locked'));
  await ask();
  expect(signedOut).toHaveBeenCalledOnce();

  await UserTokenStore.save({ token: 'mine', id: 1 });
  let written = () => {};
  // Keeps the write pending until `written` is called, so that the refusal arrives between the
  // start and the end of `save`.
  vi.spyOn(secureStore, 'setItem').mockReturnValueOnce(new Promise((resolve) => (written = resolve)));
  const late = UserTokenStore.save({ token: 'mine', id: 1, isNewHouse: false });
  await ask();
  written();
  await late;
  expect(await UserTokenStore.get()).toBeNull();
  stop();
});

test('a late refusal of an old token leaves the new sign-in alone', async () => {
  let late: ServerResponse | undefined;
  // Holds the response back. The caller gives up after 50 ms, but the request itself stays open.
  answer = (_, response) => void (late = response);
  expect(await ask({ timeout: 0.05 })).toMatchObject({ code: 15 });
  await UserTokenStore.save({ token: 'newer', id: 1 });
  // Refuses "mine" when "newer" is already saved. `signOut` passes on the token that was sent, so
  // the newer one doesn't match.
  late?.end('{"code":"300","msg":"登录已过期"}');
  // Nobody awaits the late answer any more, so this leaves time for it to be processed before the
  // check.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await UserTokenStore.get()).toMatchObject({ token: 'newer' });
});

test('a token record that cannot be read counts as none', async () => {
  localStorage.setItem(UserTokenStore.UserToken, '{"token":');
  // Makes the import below evaluate the store's module again, without anything the earlier tests
  // left in its memory, so it has to read the broken record.
  vi.resetModules();
  const fresh = await import('./userTokenStore');
  expect(await fresh.UserTokenStore.get()).toBeNull();
  expect(localStorage.getItem(UserTokenStore.UserToken)).toBeNull();
});
