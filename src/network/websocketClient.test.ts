/*
 * Runs the client against a real WebSocket server on this machine, which records each peer and the
 * path it asked for. Intervals are faked, so the tests jump to the client's next check, while the
 * sockets work in real time. The client reads its token from `UserTokenStore`, hands pushes to
 * `messages`, and reports possible gaps through the event bus to `missed`. Each test gets a fresh
 * server and client, but shares those two recorders.
 */
import type { AddressInfo } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocketServer, type WebSocket as Peer } from 'ws';
import { eventBus } from '../utils/eventBus';
import { CustomHostStore } from './hosts';
import { UserTokenStore } from './userTokenStore';
import { WebsocketClient } from './websocketClient';

// Vitest hoists this above the imports, so the modules under test see the replaced `CurrentEnv`;
// all other settings stay real.
vi.mock('../config/environment', async (original) => ({
  ...(await original<object>()),
  CurrentEnv: 'inner_ip',
}));

let server: WebSocketServer;
let peers: Peer[];
let paths: (string | undefined)[];
let client: WebsocketClient;
const messages: unknown[] = [];
const missed = vi.fn();
eventBus.on('PushMissedNotification', missed);

/**
 * Port 0 lets the system pick a free port. A test that restarts the server passes the old port,
 * since the client's address was set before.
 */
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
  // `close` on the server doesn't end connections that are already open, so its callback would
  // wait for them.
  peers.forEach((peer) => peer.terminate());
  await new Promise((resolve) => server.close(resolve));
}

beforeEach(async () => {
  // `setTimeout` stays real because `pause` needs it to let network events arrive.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  [peers, paths] = [[], []];
  // Emptied in place, since the constant array is shared by all tests.
  messages.length = 0;
  missed.mockClear();
  CustomHostStore.init({ wsHost: `ws://127.0.0.1:${await serve()}` });
  await UserTokenStore.save({ token: 'a/b', id: 1 });
  client = new WebsocketClient((data) => messages.push(data));
});
afterEach(async () => {
  client.close();
  await stopServing();
  vi.useRealTimers();
});

const pause = () => new Promise((resolve) => setTimeout(resolve, 50));

test('reconnects after the server was away, with the current token and on a single connection', async () => {
  const { port } = server.address() as AddressInfo;
  client.open();
  await vi.waitFor(() => expect(paths).toEqual(['/websocketNotify/a%2Fb']));
  await pause();
  expect(missed).not.toHaveBeenCalled();

  await stopServing();
  // The check finds the state 'lost' and tries the absent server. The pause lets that attempt fail
  // before a new server listens.
  vi.advanceTimersByTime(20_000);
  await pause();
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
  // The second server has seen one connection, so the repeated attempts left no extra socket
  // behind.
  expect(server.clients.size).toBe(1);
  expect(missed).toHaveBeenCalledOnce();
  peers[1].send('{"type":"refresh_floor"}');
  await vi.waitFor(() => expect(messages).toEqual(['{"type":"refresh_floor"}']));
});

test('after reopening, it announces missed pushes only once it is connected', async () => {
  client.open();
  await vi.waitFor(() => expect(peers).toHaveLength(1));
  // Holds the answers to handshakes, so that the test decides when a connection opens.
  const knocks: ((isAdmitted: boolean) => void)[] = [];
  server.options.verifyClient = (_: unknown, answer: (isAdmitted: boolean) => void) =>
    void knocks.push(answer);
  client.open();
  // Both calls run before the first has its token. The first attempt then sees that `openings` has
  // moved on and creates no socket, hence a single knock.
  client.open();
  await vi.waitFor(() => expect(knocks).toHaveLength(1));
  expect(missed).not.toHaveBeenCalled();
  knocks[0](true);
  await vi.waitFor(() => expect(missed).toHaveBeenCalledOnce());
  peers.at(-1)?.send('news');
  await vi.waitFor(() => expect(messages).toEqual(['news']));
});

test('a first connection that fails is tried again', async () => {
  const { port } = server.address() as AddressInfo;
  await stopServing();
  client.open();
  await pause();
  await serve(port);
  vi.advanceTimersByTime(20_000);
  // The failed attempt counted as opening 1, so the successful one is opening 2 and announces
  // missed pushes.
  await vi.waitFor(() => expect(missed).toHaveBeenCalledOnce());
});

test('a connection attempt that the server never answers is repeated', async () => {
  const answers: ((admitted: boolean) => void)[] = [];
  server.options.verifyClient = (_: unknown, answer: (admitted: boolean) => void) => answers.push(answer);
  client.open();
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  // The state is still 'opening' at the check, which drops the pending socket and starts another.
  vi.advanceTimersByTime(20_000);
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  // The late refusal belongs to the dropped socket, whose `onclose` is detached, so it can't mark
  // the new connection as lost.
  answers[0](false);
  answers[1](true);
  await vi.waitFor(() => expect(missed).toHaveBeenCalledOnce());
  peers.at(-1)?.send('news');
  await vi.waitFor(() => expect(messages).toEqual(['news']));
});

test('closed while it opens, it leaves neither connection nor timer behind', async () => {
  client.open();
  // `connect` is still waiting for the token here; when it resumes, the state is 'closed' and it
  // returns without a socket.
  client.close();
  expect(vi.getTimerCount()).toBe(0);
  await pause();
  expect(server.clients.size).toBe(0);
});
