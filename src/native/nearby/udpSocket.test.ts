/*
 * Runs the phone's UDP code over real datagram sockets on this computer, behind played native
 * modules. Socket events and Wi-Fi bindings go into the same `told` list, so `hear` checks what
 * happened and in which order. `device` plays the other side and echoes what it receives.
 */
import { createSocket, type Socket } from 'node:dgram';
import { once } from 'node:events';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

/**
 * Sockets by the id that the package gives them; the same id is part of the name of the event that
 * brings their data.
 */
const sockets = new Map<number, Socket>();
let told: string[];

type Done = (problem?: string | null, address?: object) => void;

/** The native sides of both packages, as they behave on Android. */
NativeModules.UdpSockets = {
  createSocket: (id: number) => sockets.set(id, createSocket('udp4')),
  bind(id: number, port: number, address: string, _options: object, done: Done) {
    const socket = sockets.get(id)!;
    socket.on('message', (bytes, from) =>
      DeviceEventEmitter.emit(`udp-${id}-data`, { ...from, data: bytes.toString('base64') }),
    );
    // Set before binding, so a taken port reaches `done` as a message instead of an uncaught
    // error.
    socket.once('error', ({ message }) => done(message));
    socket.bind(port, address, () => done(null, socket.address()));
  },
  send: (id: number, base64: string, port: number, address: string, done: Done) =>
    sockets.get(id)!.send(Buffer.from(base64, 'base64'), port, address, (error) => done(error?.message)),
  close(id: number, done: Done) {
    sockets.get(id)!.close();
    done();
  },
};
NativeModules.WifiManager = {
  forceWifiUsageWithOptions: async (isBound: boolean) => void told.push(isBound ? 'Wi-Fi' : 'any network'),
};
/** The code for phones: a plain import would resolve to the browser's. */
const { openUdpSocket } = await vi.importActual<typeof import('./udpSocket')>('./udpSocket.ts');

const open = (port = 0) =>
  openUdpSocket(port, {
    listening: () => told.push('listening'),
    message: (text, from) => told.push(`${from} ${text}`),
    unsent: () => told.push('unsent'),
    error: () => told.push('error'),
  });
/**
 * Compares the whole list, so an extra event or a wrong order fails too.
 */
const hear = (...events: string[]) => vi.waitFor(() => expect(told).toEqual(events));

async function device() {
  const socket = createSocket('udp4').bind(0, '0.0.0.0');
  onTestFinished(() => void socket.close());
  await once(socket, 'listening');
  socket.on('message', (bytes, { port }) => socket.send(bytes, port, '127.0.0.1'));
  return socket.address().port;
}

beforeEach(() => {
  told = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

test('binds the app to the Wi-Fi while a socket is open', async () => {
  const socket = open();
  await hear('Wi-Fi', 'listening');
  socket.send('云栖"书房"🏡', '127.0.0.1', await device());
  await hear('Wi-Fi', 'listening', '127.0.0.1 云栖"书房"🏡');
  socket.close();
  socket.close();
  // Skips the three entries heard above. The second `close` must add nothing, and the app is freed
  // without a wait.
  expect(told.slice(3)).toEqual(['any network']);
});

test('a taken port is reported, and a socket that is closed at once never listens', async () => {
  const port = await device();
  const taken = open(port);
  await hear('Wi-Fi', 'error');
  taken.close();
  // Closed before it listens: it binds and frees the Wi-Fi, but adds no 'listening'.
  open().close();
  await hear('Wi-Fi', 'error', 'any network', 'Wi-Fi', 'any network');
});
