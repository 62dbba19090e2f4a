import { connect, type Socket } from 'node:net';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { vi } from 'vitest';

const sockets = new Map<number, Socket>();

/** The native side of the TCP package, as it behaves on Android. */
NativeModules.TcpSockets = {
  connect(id: number, host: string, port: number) {
    const emit = (name: string, event?: object) => DeviceEventEmitter.emit(name, { id, ...event });
    // The gateway can be reached only over the house's Wi-Fi.
    if (!route.isWifi) return queueMicrotask(() => emit('error', { error: 'unreachable' }));
    const socket = connect({ host, port, allowHalfOpen: true });
    sockets.set(id, socket);
    socket.on('connect', () => emit('connect', { connection: {} }));
    socket.on('data', (bytes) => emit('data', { data: bytes.toString('base64') }));
    socket.on('end', () => emit('end'));
    socket.on('error', ({ message }) => emit('error', { error: message }));
    socket.on('close', (hadError) => emit('close', { hadError }));
  },
  write: (id: number, base64: string) => sockets.get(id)!.write(Buffer.from(base64, 'base64')),
  end: (id: number) => sockets.get(id)!.destroy(),
  destroy: (id: number) => sockets.get(id)?.destroy(),
};

/** Which network the phone uses for new connections. */
export const route = { isWifi: false };
NativeModules.WifiManager = {
  forceWifiUsageWithOptions: async (isBound: boolean) => void (route.isWifi = isBound),
};

/** The code for phones: a plain import would resolve to the browser's. */
export const { openTcpSocket } = await vi.importActual<typeof import('./tcpSocket')>('./tcpSocket.ts');
