/*
 * Drives a running cloud over real TCP and WebSocket connections and checks the local gateway from
 * outside. One cloud is started for the whole file and reset before each test, so the tests share
 * a server but not its state. A raw client asks the gateway in its text protocol, and expected
 * answers are compared with reports heard by a second client and with the cloud's HTTP API. The
 * later tests check which connections are refused, and that refused orders leave the devices as
 * they were.
 */
import { createHash } from 'node:crypto';
import { connect, type Socket } from 'node:net';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { demoPassword } from '../accounts/demo';
import { startCloud, type Cloud } from '../server';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/** Where the app is served from while it is developed. */
const page = 'http://localhost:2';
let cloud: Cloud;
beforeEach(async () => {
  // Started on the first test and kept afterwards; `page` is handed over so that the bridge
  // accepts it as a second origin beside the cloud's own.
  cloud ??= await startCloud({ quiet: true, page });
  cloud.reset();
});
afterAll(() => cloud.close());

/** A client of the gateway; `heard` are its decoded answers. */
async function client() {
  const heard: string[] = [];
  const socket: Socket = connect(cloud.gateway.getPort(), '127.0.0.1');
  socket.on('data', (digits) => {
    const text = Buffer.from(String(digits), 'hex').toString();
    // The gateway sends hex without line ends, so two answers can arrive in one chunk. The
    // lookahead cuts before each message's prefix and keeps it: `dstatus:a` and `dstatus:b` sent
    // together become two entries.
    heard.push(...text.split(/(?=[rswd]list:|dstatus:)/));
  });
  await new Promise((resolve) => socket.once('connect', resolve));
  // Resolves with the first message that arrives after the request, whether a direct reply or a
  // report sent to every client. So ask one thing at a time, and use a bare `write` for requests
  // that may bring no answer.
  const ask = async (request: string) => {
    const before = heard.length;
    socket.write(request);
    await vi.waitFor(() => expect(heard.length).toBeGreaterThan(before));
    return heard[before]!;
  };
  return { ask, heard, socket };
}

test('the local gateway shows the cloud’s rooms, scenes and devices, and every change', async () => {
  const one = await client();
  const other = await client();

  const rooms = await one.ask('request-4-0-');
  expect(rooms).toMatch(/^rlist:0\*1\.全屋场景,-1\*\d+\.影音室/);
  const living = /(\d+)\.客厅/.exec(rooms)![1];
  const scene = /(\d+)-观影时光/.exec(await one.ask(`request-4-${living}-`))![1];

  // An entry reads id, order, type, here `24_4_4_灯光控制器`. The id opens the device list, while the
  // key for orders needs type, device and order, as in `4-<lamp>-4`.
  const [, id, order, type] = /(\d+)_(\d+)_(\d+)_灯光控制器/.exec(await one.ask('request-5-0-'))!;
  const lamp = /(\d+)_客厅主灯/.exec(await one.ask(`request-5-${id}-`))![1];
  const key = `${type}-${lamp}-${order}`;
  // Code `a` reads the status without changing the device.
  expect(await one.ask(`request-2-${key}-a-a`)).toBe(`dstatus:${key}*light_80`);

  // The gateway replies directly to an order only if the device is in motion. Otherwise `ask` gets
  // the report that goes to every client, which is why `other` hears the same text.
  expect(await one.ask(`request-2-${key}-0-55`)).toBe(`dstatus:${key}*light_55`);
  await vi.waitFor(() => expect(other.heard).toContain(`dstatus:${key}*light_55`));
  other.socket.write(`request-3-${scene}-`);
  await vi.waitFor(() => expect(one.heard).toContain(`dstatus:${key}*light_30`));

  const blind = /(\d+)_餐厅卷帘/.exec(await one.ask('request-5-21-'))![1];
  const moving = `1-${blind}-1`;
  // 100 is sent on as a motion, not as a position, so the reply gives the place where the blind is
  // now, 30, and later reports follow it on its way, 40 among them.
  expect(await one.ask(`request-2-${moving}-0-100`)).toBe(`dstatus:${moving}*unwind_30`);
  await vi.waitFor(() => expect(one.heard).toContain(`dstatus:${moving}*unwind_40`));

  const api = async (path: string, body: object) => {
    const request = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    };
    return (await (await fetch(`${cloud.url}/api${path}`, request)).json()).result;
  };
  const phone = { phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' };
  const { token } = await api('/public/login', { phone: '13800138000', pwd: md5(demoPassword), ...phone });
  const { deviceStatus } = await api('/device/getDeviceStatus', { token, deviceId: lamp });
  // The 30 was set by the scene through the gateway; reading it here shows that both ways work on
  // the same device. The next order goes the opposite way.
  expect(JSON.parse(deviceStatus)).toMatchObject({ light: 30 });
  await api('/device/controlCommon', { token, id: lamp, light: 44 });
  await vi.waitFor(() => expect(one.heard).toContain(`dstatus:${key}*light_44`));
  expect(cloud.faults()).toEqual([]);

  // `order` is text from the regular expression, so `'4' + 1` gives `41`, which matches no
  // controller. The request gets no reply and shows up only as a fault.
  one.socket.write(`request-2-${type}-${lamp}-${order + 1}-0-10`);
  await vi.waitFor(() => expect(cloud.faults()).toHaveLength(1));
  one.socket.destroy();
  other.socket.destroy();
});

test('only the app can send requests to the gateway, not a web page through its browser', async () => {
  const app = await client();
  const [, blind] = /(\d+)_餐厅卷帘/.exec(await app.ask('request-5-21-'))!;
  const order = `request-2-1-${blind}-1-0-`;
  // Each case ends with a valid order to move the blind to 60, behind a beginning that isn't the
  // app's. The lone `H` could still become the console's greeting, so the connection must survive
  // it and be closed at `EAD`.
  for (const parts of [
    [`POST / HTTP/1.1\r\nContent-Length: 99\r\n\r\n${order}60`],
    ['POST / HTTP/1.1\r\nContent-Length: 99\r\n\r\n', `${order}60`],
    ['H', `EAD / HTTP/1.1\r\n\r\n${order}60`],
    [`\x16\x03\x01 encrypted ${order}60`],
  ]) {
    const { socket } = await client();
    const closed = new Promise((resolve) => socket.once('close', resolve));
    // Being cut off can raise an error, which would end the test run if nobody listened. Without
    // delay, the parts are likelier to arrive as separate chunks.
    socket.on('error', () => {}).setNoDelay();
    // The callback also comes when a write fails, so a connection closed after the first part
    // doesn't leave the loop waiting.
    for (const part of parts) await new Promise((resolve) => socket.write(part, resolve));
    await closed;
  }
  // Still at its first position of 30, so none of the orders above was carried out.
  expect(await app.ask(`request-2-1-${blind}-1-a-a`)).toMatch(/unwind_30$/);

  const console = await client();
  // The greeting holds no request and gets no answer, but it settles the connection's beginning,
  // so the order after it is accepted.
  console.socket.write('Hello, server! Love, Client.');
  expect(await console.ask(`${order}60`)).toMatch(/unwind_60$/);
  expect(cloud.faults()).toEqual([]);
  [app, console].forEach(({ socket }) => socket.destroy());
});

test('the bridge connects only the app’s own page, and only to local addresses', async () => {
  const open = (host: string, headers: Record<string, string> = { origin: cloud.url }) => {
    const query = new URLSearchParams({ host, port: '1235', encoding: 'utf-8' });
    const socket = new WebSocket(`${cloud.url.replace('http', 'ws')}/tcp?${query}`, { headers });
    // Failures resolve with their message instead of rejecting; for a refused upgrade, it contains
    // the HTTP status that the checks below look for.
    const outcome = new Promise((resolve) =>
      socket.once('open', () => resolve('open')).once('error', ({ message }) => resolve(message)),
    );
    return { socket, outcome };
  };
  const played = '192.168.1.100';
  const { socket, outcome } = open(played);
  expect(await outcome).toBe('open');
  const answer = new Promise((resolve) => socket.once('message', (data) => resolve(String(data))));
  socket.send('request-5-0-');
  expect(Buffer.from((await answer) as string, 'hex').toString()).toMatch(/^wlist:/);

  const closed = new Promise((resolve) => socket.once('close', resolve));
  await cloud.gateway.stop();
  // Stopping the gateway destroys its TCP connections, and the bridge must pass that on as a
  // normal closure. While the gateway is down, a new attempt gets 502.
  expect(await closed).toBe(1000);
  expect(await open(played).outcome).toContain('502');
  await cloud.gateway.start();
  for (const host of ['8.8.8.8', '127.0.0.1']) expect(await open(host).outcome).toContain('502');
  expect(await open(played, {}).outcome).toContain('502');
  expect(await open(played, { origin: 'http://localhost:1' }).outcome).toContain('403');
  expect(await open(played, { origin: page }).outcome).toBe('open');
  // An attacker can make their own host name lead to this machine; its pages then have a matching origin.
  const rebound = { origin: 'http://elsewhere.example', host: 'elsewhere.example' };
  // Origin and host agree here, so comparing them with each other isn't enough to refuse this
  // connection. The check leaves the kind of refusal open.
  expect(await open(played, rebound).outcome).not.toBe('open');
});
