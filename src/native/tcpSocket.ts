import { NativeEventEmitter, NativeModules } from 'react-native';
import { PhoneInfo } from './phoneInfo';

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

/**
 * The module keeps several connections, by the number that the app gives each: `connect(id, options)`,
 * `write(id, text)`, `destroy(id)`. Its events `connect`, `data`, `error` and `close` carry that `id`.
 */
const module = NativeModules.TcpSockets;
let lastId = 0;

function missing(events: TcpEvents): TcpSocket {
  const answer = setTimeout(() => events.close('当前版本不支持TCP连接'));
  return { write() {}, destroy: () => clearTimeout(answer) };
}

export function openTcpSocket(
  { host, port }: TcpAddress,
  encoding: TcpEncoding,
  events: TcpEvents,
): TcpSocket {
  if (!module) return missing(events);
  const id = ++lastId;
  const emitter = new NativeEventEmitter(module);
  const listen = (name: string, listener: (event: { data: string }) => void) =>
    emitter.addListener(
      name,
      (event) => (event as { id: number }).id === id && listener(event as { data: string }),
    );
  const subscriptions = [
    listen('connect', events.connect),
    listen('data', ({ data }) => events.data(data)),
    listen('error', () => events.close('连接错误')),
    listen('close', () => events.close()),
  ];
  module.connect(id, {
    host,
    port,
    localAddress: PhoneInfo.getLocalAddress(),
    reuseAddress: true,
    encoding,
  });
  return {
    write: (text) => module.write(id, text),
    destroy() {
      subscriptions.forEach((subscription) => subscription.remove());
      module.destroy(id);
    },
  };
}
