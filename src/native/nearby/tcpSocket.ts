import TcpSockets from 'react-native-tcp-socket';
import { stayOnWifi } from './stayOnWifi';

export interface TcpAddress {
  host: string;
  port: number;
}

/** How received bytes are handed over: as text, or as their hex digits. */
export type TcpEncoding = 'utf-8' | 'hex';

/** Never called before `openTcpSocket` returned, nor after `destroy`. */
export interface TcpEvents {
  connect(): void;
  data(chunk: string): void;
  /** The end of it, also of an attempt; `problem` says what went wrong. Its owner then destroys it. */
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
    // Without a local address, as the system knows best which of its own leads there. Without `interface: 'wifi'`, which
    // ties the whole app to the Wi-Fi for good. Android tries two addresses at a time, so none may keep it busy for
    // minutes.
    const options = { ...address, connectTimeout: 10_000 };
    socket = TcpSockets.createConnection(options, () => {
      // The connection stays on the Wi-Fi; the cloud may have the mobile data back.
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
