import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocketServer, type WebSocket as Peer } from 'ws';
import { eventBus } from '../utils/eventBus';
import { CustomHostStore } from './hosts';
import { UserTokenStore } from './userTokenStore';
import { WebsocketClient } from './websocketClient';

vi.mock('../config/environment', async (original) => ({
  ...(await original<object>()),
  CurrentEnv: 'inner_ip',
}));

let server: WebSocketServer;
let peers: Peer[];
let paths: (string | undefined)[];
let client: WebsocketClient;

async function serve(port = 0): Promise<number> {
  server = new WebSocketServer({ port, host: '127.0.0.1' });
  server.on('connection', (peer, request) => {
    peers.push(peer);
    paths.push(request.url);
  });
  await new Promise((resolve) => server.once('listening', resolve));
  return (server.address() as AddressInfo).port;
}

async function stopServing() {
  peers.forEach((peer) => peer.terminate());
  await new Promise((resolve) => server.close(resolve));
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  [peers, paths] = [[], []];
  CustomHostStore.init({ wsHost: `ws://127.0.0.1:${await serve()}` });
  await UserTokenStore.save({ token: 'a/b', id: 1 });
  client = new WebsocketClient();
});
afterEach(async () => {
  client.shutDownWebsocket();
  await stopServing();
  vi.useRealTimers();
});

test('comes back by itself after the server was away, with the token of then and without a second connection', async () => {
  const { port } = server.address() as AddressInfo;
  const messages: unknown[] = [];
  const missed = vi.fn();
  eventBus.on('kWebsocketReconnectNotification', missed);
  await client.openWebSocket(({ data }) => messages.push(data));
  await vi.waitFor(() => expect(paths).toEqual(['/websocketNotify/a%2Fb']));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(missed).not.toHaveBeenCalled();

  await stopServing();
  vi.advanceTimersByTime(20_000);
  await new Promise((resolve) => setTimeout(resolve, 50));
  await UserTokenStore.save({ token: 'new', id: 1 });
  await serve(port);
  vi.advanceTimersByTime(20_000);
  await vi.waitFor(() => expect(paths.slice(1)).toEqual(['/websocketNotify/new']));

  const alive = vi.fn();
  peers[1].on('message', (text) => alive(String(text)));
  await vi.waitFor(() => {
    vi.advanceTimersByTime(20_000);
    expect(alive).toHaveBeenCalledWith('connect');
  });
  expect(server.clients.size).toBe(1);
  expect(missed.mock.calls).toEqual([[{ isOpen: true }]]);
  peers[1].send('{"type":"refresh_floor"}');
  await vi.waitFor(() => expect(messages).toEqual(['{"type":"refresh_floor"}']));
});

test('a first connection that fails is tried again', async () => {
  const { port } = server.address() as AddressInfo;
  await stopServing();
  await client.openWebSocket(() => {});
  await new Promise((resolve) => setTimeout(resolve, 50));
  await serve(port);
  vi.advanceTimersByTime(20_000);
  await vi.waitFor(() => expect(paths).toHaveLength(1));
});

test('shut down while it opens, it leaves neither connection nor timer behind', async () => {
  const opening = client.openWebSocket(() => {});
  client.shutDownWebsocket();
  await opening;
  expect(vi.getTimerCount()).toBe(0);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(server.clients.size).toBe(0);
});
