import UdpSockets from 'react-native-udp';
import WifiManager from 'react-native-wifi-reborn';
import { isIOS } from '../platform';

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

/**
 * Android avoids a Wi-Fi without internet, such as a device's own: this leads the app there, for all sockets opened
 * after `ready`, until `release`.
 */
function stayOnWifi(): { ready: Promise<unknown>; release: () => void } {
  if (isIOS) return { ready: Promise.resolve(), release: () => {} };
  const bind = (isBound: boolean) =>
    WifiManager.forceWifiUsageWithOptions(isBound, { noInternet: isBound }).catch(() => {});
  let isReleased = false;
  // It never answers while there is no Wi-Fi at all, and may do so when nobody wants it any more.
  const bound = bind(true).then(() => (isReleased ? bind(false) : undefined));
  const patience = new Promise((resolve) => setTimeout(resolve, 3000));
  return {
    ready: Promise.race([bound, patience]),
    release() {
      isReleased = true;
      void bind(false);
    },
  };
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
