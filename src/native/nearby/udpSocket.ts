import UdpSockets from 'react-native-udp';
import { stayOnWifi } from './stayOnWifi';

/** Never called before `openUdpSocket` returned, nor after `close`. */
export interface UdpEvents {
  listening(): void;
  message(text: string, from: string): void;
  /** A datagram did not go out; others still may. */
  unsent(problem: string): void;
  /** It cannot be used, for example because another app has the port. Its owner then closes it. */
  error(problem: string): void;
}

export interface UdpSocket {
  /** One datagram of UTF-8. */
  send(text: string, host: string, port: number): void;
  close(): void;
}

/** At a port of the phone, on all its addresses. */
export function openUdpSocket(localPort: number, events: UdpEvents): UdpSocket {
  const wifi = stayOnWifi();
  const socket = UdpSockets.createSocket({ type: 'udp4' });
  let isClosed = false;
  socket.on('listening', () => events.listening());
  socket.on('message', (bytes: Uint8Array, { address }: { address: string }) =>
    events.message(bytes.toString(), address),
  );
  socket.on('error', (error?: Error) => isClosed || events.error(String(error?.message)));
  void wifi.ready.then(() => isClosed || socket.bind(localPort));
  return {
    send(text, host, port) {
      // Text alone: with an offset and a length, long names would be cut by characters instead of bytes.
      socket.send(text, undefined, undefined, port, host, (error) => {
        if (error && !isClosed) events.unsent(error.message);
      });
    },
    close() {
      if (isClosed) return;
      isClosed = true;
      // The listener for errors stays: without one, a late error would end the app.
      socket.removeAllListeners('listening');
      socket.removeAllListeners('message');
      socket.close();
      wifi.release();
    },
  };
}
