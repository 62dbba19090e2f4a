import TcpSockets from 'react-native-tcp-socket';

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
  // Without a local address, as the system knows best which of its own leads there. Without `interface: 'wifi'`, which
  // on Android ties the whole app to the Wi-Fi, also when that is gone. Android tries two addresses at a time, so none
  // may keep it busy for minutes.
  const options = { ...address, connectTimeout: 10_000 };
  const socket = TcpSockets.createConnection(options, events.connect);
  socket.setEncoding(encoding);
  socket.on('data', (chunk) => events.data(String(chunk)));
  socket.on('error', () => events.close('连接错误'));
  socket.on('close', () => events.close());
  return {
    write: (text) => void socket.write(text),
    destroy() {
      socket.removeAllListeners();
      socket.destroy();
    },
  };
}
