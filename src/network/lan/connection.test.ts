import { connect, createServer, type AddressInfo, type Server, type Socket } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { openTcpSocket } from '../../native/tcpSocket';
import { createLanClient } from './connection';
import { lanStatusRequest } from './protocol';

/** What a phone's module does. */
const openNodeSocket: typeof openTcpSocket = (address, encoding, events) => {
  const socket = connect(address, events.connect);
  let problem: string | undefined;
  socket.on('data', (chunk) => events.data(chunk.toString(encoding)));
  socket.on('error', () => (problem = '连接错误'));
  socket.on('close', () => events.close(problem));
  return {
    write: (text) => void socket.write(text),
    destroy: () => void socket.removeAllListeners('data').removeAllListeners('close').destroy(),
  };
};

let gateway: Server;
/** The connections that it accepted, the closed ones too. */
let peers: Socket[];
let requests: string[];
let client: ReturnType<typeof createLanClient>;
let notices: string[];
let states: string[];

async function serve(port = 0): Promise<number> {
  gateway = createServer((peer) => {
    peers.push(peer);
    peer.on('data', (text) => requests.push(String(text)));
    peer.on('error', () => {});
  });
  await new Promise((resolve) => gateway.listen(port, '127.0.0.1', () => resolve(undefined)));
  return (gateway.address() as AddressInfo).port;
}
async function stopServing() {
  const stopped = new Promise((resolve) => gateway.close(resolve));
  peers.forEach((peer) => peer.destroy());
  await stopped;
}

const address = () => ({ host: '127.0.0.1', port: (gateway.address() as AddressInfo).port });
const alive = () => peers.filter((peer) => !peer.destroyed).length;
const say = (text: string, peer = peers.at(-1)!) => peer.write(Buffer.from(text).toString('hex'));
/** A message is read when nothing more comes. */
const understood = (check: () => void) =>
  vi.waitFor(() => {
    vi.advanceTimersByTime(400);
    check();
  });
const realTimeout = setTimeout;
/** Until what was written has arrived; for what must not happen, too. */
const settle = () => new Promise((resolve) => realTimeout(resolve, 30));

async function connected() {
  client.connect(address());
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
}

beforeEach(async () => {
  // The network itself keeps its time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  [peers, requests, notices, states] = [[], [], [], []];
  await serve();
  client = createLanClient(openNodeSocket);
  client.onNotice((text) => notices.push(text));
  client.onState((state) => states.push(state));
});
afterEach(async () => {
  client.disconnect();
  expect(vi.getTimerCount()).toBe(0);
  await vi.waitFor(() => expect(alive()).toBe(0));
  await stopServing();
  vi.useRealTimers();
});

test('a first attempt that fails says so and is not repeated', async () => {
  const nobody = address();
  await stopServing();
  client.connect(nobody);
  await vi.waitFor(() => expect(notices).toEqual(['连接错误']));
  expect(states).toEqual(['connecting', 'off']);
  expect(client.write('x')).toBe(false);
  expect(vi.getTimerCount()).toBe(0);
  await serve();
});

test('comes back to a gateway that restarts, however often it refuses, and stays with it', async () => {
  await connected();
  const { port } = address();
  await stopServing();
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  expect(client.write('x')).toBe(false);

  for (let attempts = 1; attempts <= 3; attempts += 1) {
    const before = notices.length;
    vi.advanceTimersByTime(5000);
    await vi.waitFor(() => expect(notices.length).toBe(before + 1));
    expect(notices.at(-1)).toBe('连接错误');
  }
  await serve(port);
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
  expect(states).toEqual(['connecting', 'connected', 'lost', 'connected']);
  vi.advanceTimersByTime(60_000);
  await settle();
  expect(alive()).toBe(1);
});

test('a wrong address typed meanwhile does not stop the way back', async () => {
  await connected();
  const right = address();
  peers[0].destroy();
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  const before = notices.length;
  client.connect({ host: '127.0.0.1', port: 1 });
  await vi.waitFor(() => expect(notices.length).toBe(before + 1));
  expect(client.getState()).toBe('lost');
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
  expect(client.getGateway()).toEqual(right);
});

test('of several attempts only the last one lives, and none after the end', async () => {
  client.connect(address());
  client.connect(address());
  await connected();
  client.connect(address());
  await vi.waitFor(() => expect(alive()).toBe(1));

  client.disconnect();
  client.connect(address());
  client.disconnect();
  await settle();
  vi.advanceTimersByTime(60_000);
  await vi.waitFor(() => expect(alive()).toBe(0));
  expect(client.getState()).toBe('off');
  expect(notices).toEqual(['连接成功']);
});

test('garbage changes nothing, and a message may come in parts', async () => {
  await connected();
  peers[0].write('<html>');
  await understood(() => expect(notices.at(-1)).toBe('数据解析错误'));
  const heard = vi.fn();
  client.onStatus('4-7-2', heard);
  say('dstatus:4-7-3*light_10dstatus:4-7');
  await settle();
  say('-2*light_80');
  await settle();
  await understood(() => expect(heard.mock.calls).toEqual([['light_80']]));
  expect(client.getState()).toBe('connected');
});

const devices = (name: string) => `dlist:5_${name}`;
const rows = (name: string) => [[{ id: '5', name }]];

test.each([['12'], ['112'], ['121'], ['1212'], ['2']])(
  'devices never count as those of another gateway: asked for %s, answered late',
  async (questions) => {
    await connected();
    say(devices('没人问'));
    await settle();
    const heard = { 1: vi.fn(), 2: vi.fn() };
    client.onList('dlist', '1', heard[1]);
    client.onList('dlist', '2', heard[2]);

    const asked: { of: string; peer: Socket }[] = [];
    for (const of of questions) {
      client.ask('dlist', of);
      await vi.waitFor(() => expect(requests).toHaveLength(asked.length + 1));
      asked.push({ of, peer: peers.at(-1)! });
    }
    asked.forEach(({ of, peer }) => say(devices(of), peer));
    const last = questions.at(-1) as '1' | '2';
    await understood(() => expect(heard[last].mock.calls).toEqual([rows(last)]));
    expect(heard[last === '1' ? 2 : 1]).not.toHaveBeenCalled();
    expect(alive()).toBe(1);
    expect(states).toEqual(['connecting', 'connected']);
  },
);

test('the late rest of a list belongs to its own gateway', async () => {
  await connected();
  const [first, second] = [vi.fn(), vi.fn()];
  client.onList('dlist', '1', first);
  client.onList('dlist', '2', second);
  client.ask('dlist', '1');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  say(devices('灯'));
  await understood(() => expect(first.mock.calls).toEqual([rows('灯')]));
  client.ask('dlist', '2');
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  say('带');
  await settle();
  say(devices('窗帘'));
  await understood(() => expect(second.mock.calls).toEqual([rows('窗帘')]));
  expect(first.mock.calls).toEqual([rows('灯'), rows('灯带')]);
  expect(alive()).toBe(1);
});

test.each<[string, () => void]>([
  ['a list', () => client.ask('dlist', '1')],
  ['a status', () => client.write(lanStatusRequest('4-7-2'))],
])('leaves a connection on which %s is asked for twice in vain', async (_, ask) => {
  await connected();
  ask();
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  ask();
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  expect(peers).toHaveLength(2);
  expect(alive()).toBe(1);
});

test('what could not be asked is asked when the gateway is back', async () => {
  await connected();
  const { port } = address();
  // Without power it neither closes the connection nor takes another.
  gateway.close();
  client.ask('wlist');
  client.ask('wlist');
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  client.onState((state) => state === 'connected' && client.write(lanStatusRequest('4-7-2')));
  expect(client.ask('dlist', '1')).toBe(false);

  await serve(port);
  requests = [];
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(requests.join('')).toBe('request-5-0-request-5-1-request-2-4-7-2-a-a'));
});
