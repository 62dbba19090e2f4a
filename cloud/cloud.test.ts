/*
 * Tests the cloud from outside, over HTTP and WebSocket, and uses its controls to read SMS codes,
 * move the clock, expire tokens and count faults. Most tests share one cloud, which is reset
 * before each of them. Tests of what changes when the cloud serves a whole network start a second
 * one with `phones` and close it themselves. The helpers build on each other: `sendCode` needs a
 * solved captcha, and a sign-in by SMS needs a sent code.
 */
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { request } from 'node:http';
import { connect } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { demoPassword } from './accounts/demo';
import { startCloud, type Cloud } from './server';

let cloud: Cloud;
beforeAll(async () => void (cloud = await startCloud({ quiet: true, controls: true })));
// A reset empties the lists of requests and faults, so a test can count from zero. It keeps the
// sign-in tokens.
beforeEach(() => cloud.reset());
afterAll(() => cloud.close());

const mobile = '13800138000';
const phone = { phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' };
/**
 * The login takes the MD5 hash of the password in hex, not the password.
 */
const pwd = createHash('md5').update(demoPassword).digest('hex');

/**
 * Parses the body whatever the HTTP status is, so it suits only addresses that answer with JSON.
 */
async function post(path: string, body: object = {}) {
  const response = await fetch(cloud.url + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  return response.json();
}
const api = (path: string, body?: object) => post(`/api${path}`, body);

/**
 * A refused login has no `result`, so the test fails right here.
 */
const signIn = async (): Promise<string> =>
  (await api('/public/login', { phone: mobile, pwd, ...phone })).result.token;

/** Solves the captcha as its page does: the challenge says where the window is. */
async function solveCaptcha(error = 0): Promise<string | undefined> {
  // Each call asks for a new challenge, since dropping the light uses one up. With the tolerance
  // of 2 steps, an `error` of 1 passes and 5 fails.
  const { id, target } = await post('/openApi/captcha/index');
  return (await post('/openApi/captcha/index', { id, position: target + error })).uuid;
}
/**
 * Type 6 is the one that `loginByMsg` accepts. Pass a `uuid` to try one that has been used;
 * otherwise a new captcha is solved.
 */
const sendCode = async (type = 6, uuid?: string) =>
  api('/public/validate/sendMsg/v2', { mobile, type, uuid: uuid ?? (await solveCaptcha()) });

test('a request that breaks the contract is refused and remembered', async () => {
  expect(await api('/public/login', { phone: mobile })).toMatchObject({
    code: 400,
    msg: expect.stringContaining('pwd'),
  });
  expect(await api('/public/logon')).toMatchObject({ code: 400 });
  // One for the missing field and one for the unknown path: neither may be counted twice.
  expect(cloud.faults()).toHaveLength(2);
});

test('strangers can neither fill the memory nor command the terminal', async () => {
  // This cloud isn't quiet, so its output is caught, both to keep it off the terminal and to
  // examine it below.
  const print = vi.spyOn(console, 'log').mockImplementation(() => {});
  const open = await startCloud({ phones: true });
  const send = async (path: string, body: BodyInit, headers?: HeadersInit) =>
    (await fetch(`${open.url}/api/${path}`, { method: 'POST', headers, body })).json();
  const json = { 'Content-Type': 'application/json' };
  const tooLarge = { msg: '上传的内容过大' };
  expect(await send('public/login', `{"phone":"${'1'.repeat(600_000)}"}`, json)).toMatchObject(tooLarge);
  const photos = new FormData();
  // One megabyte above the 30 that an upload may have.
  photos.append('file', new Blob([new Uint8Array(31 * 1024 * 1024)]));
  expect(await send('account/updatePhoto', photos)).toMatchObject(tooLarge);

  const socket = new WebSocket(`${open.url.replace('http', 'ws')}/notifications/x`);
  await once(socket, 'open');
  socket.send('x'.repeat(20_000));
  // 1009 is the WebSocket close code for a message that is too big.
  expect((await once(socket, 'close'))[0]).toBe(1009);

  // The path decodes to an escape character and a line break, which must both be printed as
  // question marks. The 5000 letters must be cut: a fault is printed with at most 1000 characters,
  // and the limit of 1100 leaves room for what is printed around it.
  await send(`%1b[2J%0a${'x'.repeat(5000)}`, '{}', json);
  const printed = String(print.mock.lastCall);
  expect(printed).toContain('/?[2J?xxx');
  expect(printed.length).toBeLessThan(1100);
  await open.close();
  print.mockRestore();
});

test('an expired token is answered with 300, also after another sign-in', async () => {
  const token = await signIn();
  expect(await api('/account/homePage', { token })).toMatchObject({
    code: 0,
    result: { phone: mobile, memberType: 1 },
  });
  cloud.expireTokens();
  // The new sign-in must not revive the old token, although both begin with the same account id.
  await signIn();
  expect(await api('/account/homePage', { token })).toMatchObject({ code: '300' });
});

test('an unknown token is accepted only while the cloud serves this machine alone', async () => {
  const ask = async ({ url }: Cloud) => {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: '{"token":"1-x"}',
    };
    return (await (await fetch(`${url}/api/account/homePage`, request)).json()).code;
  };
  const open = await startCloud({ quiet: true, phones: true });
  expect([await ask(cloud), await ask(open)]).toEqual([0, '300']);
  await open.close();
});

test('a captcha can be used once, and only when the light is in the window', async () => {
  expect(await solveCaptcha(5)).toBeUndefined();
  const uuid = await solveCaptcha(1);
  expect(await sendCode(6, uuid)).toMatchObject({ code: 0 });
  // The first code request took the pass, so the same uuid is worth nothing now.
  expect(await sendCode(6, uuid)).toMatchObject({ msg: '安全验证已失效，请重新验证' });
});

test('an SMS code holds for its purpose, once, for five minutes', async () => {
  const enter = (code: string) => api('/public/loginByMsg', { phone: mobile, pwd: code });
  const lastCode = () => cloud.smsCodes({ mobile })[0]!.code;

  // Codes are kept by number and type, so this one is not found under type 6 even though its
  // digits are right.
  await sendCode(1);
  expect(await enter(lastCode())).toMatchObject({ msg: '验证码已失效，请重新获取' });
  await sendCode();
  expect(await enter('x')).toMatchObject({ msg: '验证码错误，请重新输入' });
  expect(await enter(lastCode())).toMatchObject({ code: 0, result: { id: 1 } });
  expect(await enter(lastCode())).toMatchObject({ msg: '验证码已失效，请重新获取' });

  await sendCode();
  // The first four wrong entries leave the code in place; the fifth removes it, so even the right
  // code fails afterwards.
  for (const rest of ['，请重新输入', '，请重新输入', '，请重新输入', '，请重新输入', '次数过多，请重新获取'])
    expect(await enter('x')).toMatchObject({ msg: `验证码错误${rest}` });
  expect(await enter(lastCode())).toMatchObject({ msg: '验证码已失效，请重新获取' });

  await sendCode();
  // Exactly the lifetime: a code is valid only before its end, not at it.
  cloud.pass({ ms: 5 * 60_000 });
  expect(await enter(lastCode())).toMatchObject({ msg: '验证码已失效，请重新获取' });
});

test('an account that is bound to a phone signs in with it from then on', async () => {
  const outside = { type: 2, ...phone };
  const jsonString = JSON.stringify({ uid: 'new' });
  // Code -2 tells the app that this outside account is not bound yet. The same request succeeds
  // after the binding below.
  expect(await api('/account/thirdLogin', { ...outside, jsonString })).toMatchObject({ code: -2 });
  await sendCode(5);
  const code = cloud.smsCodes()[0]!.code;
  await api('/account/thirdLoginBind', { ...outside, uid: 'new', phone: mobile, code });
  expect(await api('/account/thirdLogin', { ...outside, jsonString })).toMatchObject({
    code: 0,
    result: { id: 1 },
  });
});

test('pushes reach all who are signed in, and nobody once the sockets are dropped', async () => {
  const open = (token: string) =>
    new WebSocket(`${cloud.url.replace('http', 'ws')}/websocketNotify/${token}`);
  // Starts listening at once, so call it before whatever causes the event and await it later;
  // otherwise the event can be missed.
  const event = (socket: WebSocket, name: string) => new Promise((resolve) => socket.once(name, resolve));

  const token = await signIn();
  const socket = open(token);
  await event(socket, 'open');
  socket.send('connect');
  const message = event(socket, 'message');
  cloud.push({ phone: mobile, message: { type: 'refresh_floor' } });
  expect(JSON.parse(String(await message))).toEqual({ type: 'refresh_floor' });

  const closed = event(socket, 'close');
  // For the given time new sockets are refused as well. The call without `ms` further down lets
  // them in again at once.
  cloud.dropSockets({ ms: 60_000 });
  await closed;
  expect(await event(open(token), 'error')).toMatchObject({ message: expect.stringContaining('403') });
  cloud.dropSockets();
  await event(open(token), 'open');
  expect(cloud.faults()).toEqual([]);
});

test('phones and the app’s own page are served, other pages and host names are not', async () => {
  const ask = (path: string, headers: Record<string, string>, body = '{}', method = 'POST') =>
    new Promise((resolve) => {
      // `node:http` sends the host and origin as they are given here, which this test depends on.
      const options = { method, headers: { 'content-type': 'application/json', ...headers } };
      request(cloud.url + path, options, ({ statusCode }) => resolve(statusCode)).end(body);
    });
  const foreign = { origin: 'http://elsewhere.example' };
  const sound = '/gateway/BM_20260631_7F21/sound';
  // An empty login is refused in its envelope, yet its HTTP status is 200. So 200 here only means
  // that the request got past the check of origin and host.
  for (const [path, body, done] of [
    ['/api/public/login', '{}', 200],
    ['/share', '{}', 200],
    [sound, '{"choice":"关闭"}', 204],
  ] as const) {
    // The four cases are no origin, as from the phone app, the cloud's own page, a foreign page,
    // and a foreign host name without an origin.
    expect(await ask(path, {}, body), path).toBe(done);
    expect(await ask(path, { origin: cloud.url }, body), path).toBe(done);
    expect(await ask(path, foreign, body), path).toBe(403);
    expect(await ask(path, { host: 'elsewhere.example' }, body), path).toBe(403);
  }
  expect(await ask('/wifi', foreign)).toBe(403);
  expect(await ask('/_test/faults', {})).toBe(200);
  // The controls refuse every request with an origin, even from the cloud's own page.
  expect(await ask('/_test/faults', { origin: cloud.url })).toBe(403);
  // A GET request, such as that for a picture, doesn't say which page it comes from.
  const login = `/api/public/login?phone=${mobile}&pwd=${pwd}`;
  // The credentials are right, so only the method can be the reason for the refusal.
  expect(await ask(login, {}, '', 'GET')).toBe(405);
});

test('no request for a socket can stop the server', async () => {
  // Resolves with the socket or with the error's text and doesn't reject, so refusals can be
  // compared like other values.
  const open = (path: string, origin = cloud.url) =>
    new Promise<WebSocket | string>((resolve) => {
      const socket = new WebSocket(cloud.url.replace('http', 'ws') + path, { origin });
      socket.once('open', () => resolve(socket)).once('error', ({ message }) => resolve(message));
    });
  const token = await signIn();
  expect(await open(`/websocketNotify/${token}`, 'http://elsewhere.example')).toContain('403');
  // `%ff` is not valid UTF-8 once decoded, so the path can't be read.
  expect(await open('/notifications/%ff')).toContain('400');
  expect(await open('/tcp?host=192.168.1.100&port=1235&encoding=x')).toContain('502');

  const device = (await open('/udp?wifi=APQZ_240117')) as WebSocket;
  const answer = new Promise((resolve) => device.once('message', (data) => resolve(String(data))));
  // Not valid JSON, because x and y have no quotes. The device must answer all the same.
  const text = `{"cmdType":1,"ssid":x,"password":y,"token":"${'0'.repeat(32)}","topic":""}`;
  device.send(JSON.stringify({ text, host: '192.168.4.1', port: 8266 }));
  expect(await answer).toContain('192.168.4.1');

  const { port } = new URL(cloud.url);
  const hasty = connect(Number(port), 'localhost');
  await once(hasty, 'connect');
  // Asks for an upgrade by hand and then resets the connection without waiting for the answer, so
  // the server may be left writing to a dead socket.
  hasty.write(
    `GET /websocketNotify/x HTTP/1.1\r\nHost: localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`,
  );
  hasty.resetAndDestroy();
  // An ordinary request still gets its answer, so the server has survived all of the above.
  expect(await api('/account/homePage', { token })).toMatchObject({ code: 0 });
  device.terminate();
});
