/*
 * Runs the client from createLanClient against a real TCP server on loopback that plays the
 * gateway. The server collects its sockets and the plain requests it receives, while the client's
 * states and notices land in arrays of their own; all of these are reset before each test. Answers
 * travel back as hex digits. Sockets run in real time but the client's timers are fake, so tests
 * advance the clock by hand and then poll with vi.waitFor, which itself moves the fake clock a
 * little at each check.
 */
import { createServer, type AddressInfo, type Server, type Socket } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openTcpSocket } from '../../native/nearby/testTcpModule';
import { createLanClient } from './connection';
import { lanStatusRequest } from './protocol';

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
    // Without a listener, an 'error' event on a socket, such as a reset by the other side, would
    // be thrown and end the run.
    peer.on('error', () => {});
  });
  // The port is known only once the server listens. Port 0 lets the system pick a free one.
  await new Promise((resolve) => gateway.listen(port, '127.0.0.1', () => resolve(undefined)));
  return (gateway.address() as AddressInfo).port;
}
async function stopServing() {
  // close() stops accepting at once but calls back only when the last connection has ended, so the
  // peers are destroyed before the wait.
  const stopped = new Promise((resolve) => gateway.close(resolve));
  peers.forEach((peer) => peer.destroy());
  await stopped;
}

/**
 * Must be read while the server listens: after close, gateway.address() is null.
 */
const address = () => ({ host: '127.0.0.1', port: (gateway.address() as AddressInfo).port });
const alive = () => peers.filter((peer) => !peer.destroyed).length;
/**
 * Answers as a gateway does, in hex digits, by default on the newest connection.
 */
const say = (text: string, peer = peers.at(-1)!) => peer.write(Buffer.from(text).toString('hex'));
/**
 * Kept before beforeEach replaces the global one, so that settle() waits in real time and leaves
 * the fake clock where it is.
 */
const realTimeout = setTimeout;
/** Waits until written data has arrived, or would have. */
const settle = () => new Promise((resolve) => realTimeout(resolve, 30));

async function connected() {
  client.connect(address());
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
}

beforeEach(async () => {
  // Sockets still run in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  [peers, requests, notices, states] = [[], [], [], []];
  await serve();
  client = createLanClient(openTcpSocket);
  client.onNotice((text) => notices.push(text));
  client.onState((state) => states.push(state));
});
// disconnect() must clear the retry, silence and reader timers and close the socket. Both are
// checked before stopServing(), which destroys the peers itself and would hide one left open.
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
  // No gateway has answered yet, so the client has none to go back to: it sets no retry timer and
  // ends in 'off' instead of 'lost'.
  await vi.waitFor(() => expect(notices).toEqual(['连接错误']));
  expect(states).toEqual(['connecting', 'off']);
  expect(client.write('x')).toBe(false);
  expect(vi.getTimerCount()).toBe(0);
  await serve();
});

test('reconnects to a restarting gateway, however often it refuses, and stays connected', async () => {
  await connected();
  const { port } = address();
  await stopServing();
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  expect(client.write('x')).toBe(false);

  for (let attempts = 1; attempts <= 3; attempts += 1) {
    const before = notices.length;
    // One RETRY period. Each refusal sets the next timer, and because the state is already 'lost',
    // it adds a notice but no state.
    vi.advanceTimersByTime(5000);
    await vi.waitFor(() => expect(notices.length).toBe(before + 1));
    expect(notices.at(-1)).toBe('连接错误');
  }
  await serve(port);
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
  expect(states).toEqual(['connecting', 'connected', 'lost', 'connected']);
  // Twelve retry periods. The timer that attempt() sets as a fallback must have been cleared on
  // connecting.
  vi.advanceTimersByTime(60_000);
  await settle();
  expect(alive()).toBe(1);
});

test('a wrong address typed meanwhile does not stop the reconnecting', async () => {
  await connected();
  const right = address();
  peers[0].destroy();
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  const before = notices.length;
  // The client remembers an address only once it has connected, so this failure leaves the old
  // gateway as the target of the next retry.
  client.connect({ host: '127.0.0.1', port: 1 });
  await vi.waitFor(() => expect(notices.length).toBe(before + 1));
  expect(client.getState()).toBe('lost');
  vi.advanceTimersByTime(5000);
  await vi.waitFor(() => expect(client.getState()).toBe('connected'));
  expect(client.getGateway()).toEqual(right);
});

test('only the last of several attempts stays connected, and none after disconnecting', async () => {
  client.connect(address());
  client.connect(address());
  await connected();
  // Ignored, as the client is already connected. The two calls at the top were each replaced by
  // the next attempt, which destroys the socket before it.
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

test('garbage changes nothing, and a status goes to its own device', async () => {
  await connected();
  // Sent raw, not as hex. The length is even, so it passes the digit count and fails in decoding.
  peers[0].write('<html>');
  await vi.waitFor(() => expect(notices.at(-1)).toBe('数据解析错误'));
  const heard = vi.fn();
  client.onStatus('4-7-2', heard);
  // Two messages in one chunk: the reader must split them before the second tag, and only the
  // listener for 4-7-2 may hear its part.
  say('dstatus:4-7-3*light_10dstatus:4-7-2*light_80');
  await vi.waitFor(() => expect(heard.mock.calls).toEqual([['light_80']]));
  expect(client.getState()).toBe('connected');
});

const devices = (name: string) => `dlist:5_${name}`;
/**
 * The arguments of one listener call: a single argument, which is an array with one row.
 */
const rows = (name: string) => [[{ id: '5', name }]];

// Each digit is one question for that gateway id. For '12', the second question finds the first
// unanswered, so the client drops that socket and asks on a new one; the late answer to '1' then
// arrives on a dead connection.
test.each([['12'], ['112'], ['121'], ['1212'], ['2']])(
  'devices never count as those of another gateway: asked for %s, answered late',
  async (questions) => {
    await connected();
    // A list that nobody asked for must not count as the answer to a later question.
    say(devices('没人问'));
    await settle();
    const heard = { 1: vi.fn(), 2: vi.fn() };
    client.onList('dlist', '1', heard[1]);
    client.onList('dlist', '2', heard[2]);

    const asked: { of: string; peer: Socket }[] = [];
    for (const of of questions) {
      client.ask('dlist', of);
      // Waits for the request itself, so that the peer noted next is the one that received it.
      await vi.waitFor(() => expect(requests).toHaveLength(asked.length + 1));
      asked.push({ of, peer: peers.at(-1)! });
    }
    asked.forEach(({ of, peer }) => say(devices(of), peer));
    const last = questions.at(-1) as '1' | '2';
    await vi.waitFor(() => expect(heard[last].mock.calls).toEqual([rows(last)]));
    expect(heard[last === '1' ? 2 : 1]).not.toHaveBeenCalled();
    expect(alive()).toBe(1);
    expect(states).not.toContain('lost');
  },
);

test('a long list shows at once, and its late rest goes to the same listener', async () => {
  await connected();
  const [first, second] = [vi.fn(), vi.fn()];
  client.onList('dlist', '1', first);
  client.onList('dlist', '2', second);
  client.ask('dlist', '1');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  // 16 digits for "dlist:5_" and 600 for the name make 616, above the 500 from which the reader
  // suspects a cut. It shows the list after 100 ms and keeps it open.
  say(devices('灯'.repeat(100)));
  await settle();
  vi.advanceTimersByTime(100);
  expect(first.mock.calls).toEqual([rows('灯'.repeat(100))]);

  // The early showing already counted as the answer to '1', so this question needs no new
  // connection. The rest that follows still belongs to '1', because a longer version keeps the
  // listener of its start.
  client.ask('dlist', '2');
  say('帘');
  await vi.waitFor(() => expect(first.mock.lastCall).toEqual(rows(`${'灯'.repeat(100)}帘`)));
  say(devices('窗帘'));
  await vi.waitFor(() => expect(second.mock.calls).toEqual([rows('窗帘')]));
  expect(peers).toHaveLength(1);
});

test('the start of a list is forgotten with its connection', async () => {
  await connected();
  const [first, second] = [vi.fn(), vi.fn()];
  client.onList('dlist', '1', first);
  client.onList('dlist', '2', second);
  client.ask('dlist', '1');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  say(devices('灯'.repeat(100)));
  // settle() doesn't move the fake clock, so the reader still holds the start unshown. If it
  // survived the new connection, it would be emitted as the answer to '2'.
  await settle();
  client.ask('dlist', '2');
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  say(devices('窗帘'));
  await vi.waitFor(() => expect(second.mock.calls).toEqual([rows('窗帘')]));
  expect(first).not.toHaveBeenCalled();
});

test('asking for a list again before its answer opens a new connection', async () => {
  await connected();
  client.ask('dlist', '1');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  client.ask('dlist', '1');
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  expect(peers).toHaveLength(2);
  expect(alive()).toBe(1);
});

test('when a device says nothing, a list tells whether the gateway still answers', async () => {
  await connected();
  const askInVain = async () => {
    requests = [];
    client.write(lanStatusRequest('4-7-2'));
    vi.advanceTimersByTime(3000);
    // Joined, since TCP may deliver the two writes as one chunk or as two. The second is the
    // probe, sent after 3 seconds of silence.
    await vi.waitFor(() => expect(requests.join('')).toBe('request-2-4-7-2-a-arequest-5-0-'));
  };
  await askInVain();
  // Any data ends the wait, even a list without rows, so the minute that follows brings no new
  // connection.
  say('wlist:');
  await settle();
  vi.advanceTimersByTime(60_000);
  await settle();
  expect(peers).toHaveLength(1);

  await askInVain();
  // The probe stays unanswered for another 3 seconds, so the client replaces the connection.
  vi.advanceTimersByTime(3000);
  await vi.waitFor(() => expect(peers).toHaveLength(2));
  expect(alive()).toBe(1);
  // 'connected' is emitted again, so that open screens ask again.
  await vi.waitFor(() => expect(states).toEqual(['connecting', 'connected', 'connected']));
});

test('requests that found no connection are sent when the gateway is back', async () => {
  await connected();
  const { port } = address();
  // Like a gateway without power, which neither closes the connection nor accepts another.
  gateway.close();
  client.ask('wlist');
  // The second question finds the first unanswered and forces a new connection, which is refused.
  // That is how the client notices the loss.
  client.ask('wlist');
  await vi.waitFor(() => expect(client.getState()).toBe('lost'));
  client.onState((state) => state === 'connected' && client.write(lanStatusRequest('4-7-2')));
  expect(client.ask('dlist', '1')).toBe(false);

  await serve(port);
  requests = [];
  vi.advanceTimersByTime(5000);
  // Open lists are requested first, in the order they were first asked and 'wlist' only once; the
  // listener's status request follows, as 'connected' is emitted after them.
  await vi.waitFor(() => expect(requests.join('')).toBe('request-5-0-request-5-1-request-2-4-7-2-a-a'));
});
