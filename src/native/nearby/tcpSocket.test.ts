/*
 * Runs the phone's TCP code against a real server on the loopback address, with played native
 * modules between them. `open` connects one socket and returns both ends, while its events land in
 * `told`, so a test compares the whole sequence. `route` shows whether the app is bound to the
 * Wi-Fi.
 */
import { createServer, type AddressInfo, type Socket } from 'node:net';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openTcpSocket, route } from './testTcpModule';

const server = createServer();
let told: string[];

async function open(encoding: 'utf-8' | 'hex') {
  // Listens before the socket connects, so the server's end can't be missed.
  const peer = new Promise<Socket>((resolve) => server.once('connection', resolve));
  const socket = openTcpSocket(
    { host: '127.0.0.1', port: (server.address() as AddressInfo).port },
    encoding,
    {
      connect: () => told.push('connect'),
      data: (chunk) => told.push(chunk),
      close: (problem = 'close') => {
        told.push(problem);
        socket.destroy();
      },
    },
  );
  await vi.waitFor(() => expect(told).toEqual(['connect']));
  return { socket, peer: await peer };
}

beforeEach(async () => {
  told = [];
  await new Promise((resolve) => server.listen(0, '127.0.0.1', () => resolve(undefined)));
});
afterEach(() => void server.close());

test.each([
  ['utf-8', '客厅'],
  ['hex', 'e5aea2e58e85'],
] as const)('hands over bytes as %s until the other side closes', async (encoding, text) => {
  const { socket, peer } = await open(encoding);
  peer.on('data', (bytes) => peer.end(bytes));
  socket.write('客厅');
  await vi.waitFor(() => expect(told).toEqual(['connect', text, 'close']));
});

test('uses the Wi-Fi for the connection only, and frees the rest of the app', async () => {
  const { socket } = await open('hex');
  expect(route.isWifi).toBe(false);
  socket.destroy();

  const { port } = server.address() as AddressInfo;
  const given = { connect: vi.fn(), data: vi.fn(), close: vi.fn() };
  const [first, second] = [1, 2].map(() => openTcpSocket({ host: '127.0.0.1', port }, 'hex', given));
  // Destroyed before the Wi-Fi is ready, so it never connects; the second still holds the Wi-Fi
  // and yields the one `connect`.
  first.destroy();
  await vi.waitFor(() => expect(given.connect).toHaveBeenCalledOnce());
  second.destroy();
  // Released while the binding is still under way: the app is freed only once that has finished.
  openTcpSocket({ host: '127.0.0.1', port }, 'hex', given).destroy();
  await vi.waitFor(() => expect(route.isWifi).toBe(false));
  expect(given.close).not.toHaveBeenCalled();
});
