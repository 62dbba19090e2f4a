import UdpSockets from 'react-native-udp';
import { stayOnWifi } from './stayOnWifi';

/** No event comes before `openUdpSocket` has returned, nor after `close`. */
export interface UdpEvents {
  listening(): void;
  message(text: string, from: string): void;
  /** A datagram was not sent; others may still be. */
  unsent(problem: string): void;
  /** The socket is unusable, for example because another app has the port. The listener must then close it. */
  error(problem: string): void;
}

export interface UdpSocket {
  /** Sends a text as one datagram in UTF-8. */
  send(text: string, host: string, port: number): void;
  close(): void;
}

/** Listens on a port of the phone, on all its addresses. */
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
      // Without an offset and a length, which count characters instead of bytes and would cut long names.
      socket.send(text, undefined, undefined, port, host, (error) => {
        if (error && !isClosed) events.unsent(error.message);
      });
    },
    close() {
      if (isClosed) return;
      isClosed = true;
      // The 'error' listener stays, since without one a late error would crash the app.
      socket.removeAllListeners('listening');
      socket.removeAllListeners('message');
      socket.close();
      wifi.release();
    },
  };
}
