import TcpSockets from 'react-native-tcp-socket';
import { stayOnWifi } from './stayOnWifi';

export interface TcpAddress {
  host: string;
  port: number;
}

/** How received bytes are handed over: as text, or as their hex digits. */
export type TcpEncoding = 'utf-8' | 'hex';

/** No event comes before `openTcpSocket` has returned, nor after `destroy`. */
export interface TcpEvents {
  connect(): void;
  data(chunk: string): void;
  /** The connection ended or couldn't be opened; `problem` says why. The listener must then call `destroy`. */
  close(problem?: string): void;
}

export interface TcpSocket {
  write(text: string): void;
  destroy(): void;
}

export function openTcpSocket(address: TcpAddress, encoding: TcpEncoding, events: TcpEvents): TcpSocket {
  const wifi = stayOnWifi();
  let socket: TcpSockets.Socket | undefined;
  let isDestroyed = false;
  void wifi.ready.then(() => {
    if (isDestroyed) return;
    // No local address: the system knows best which of its own leads to the host. No `interface: 'wifi'`: that binds
    // the whole app to the Wi-Fi for good. A short timeout: Android tries only two addresses at a time, so a wrong one
    // must not take minutes.
    const options = { ...address, connectTimeout: 10_000 };
    socket = TcpSockets.createConnection(options, () => {
      // This connection stays on the Wi-Fi, while requests to the cloud may use mobile data again.
      wifi.release();
      events.connect();
    });
    socket.setEncoding(encoding);
    socket.on('data', (chunk) => events.data(String(chunk)));
    socket.on('error', () => events.close('连接错误'));
    socket.on('close', () => events.close());
  });
  return {
    write: (text) => void socket?.write(text),
    destroy() {
      isDestroyed = true;
      wifi.release();
      socket?.removeAllListeners();
      socket?.destroy();
    },
  };
}
