/*
 * Carries a TCP connection over a WebSocket: the query names the target and the encoding, and each
 * message goes to `events.data` unchanged.
 */
import { Envs } from '../../config/environment';
import type { TcpAddress, TcpEncoding, TcpEvents, TcpSocket } from './tcpSocket';

/** A browser has no TCP: the stand-in cloud opens the connection and passes everything on. */
export function openTcpSocket(
  { host, port }: TcpAddress,
  encoding: TcpEncoding,
  events: TcpEvents,
): TcpSocket {
  const query = new URLSearchParams({ host, port: String(port), encoding });
  const socket = new WebSocket(`${Envs.wsHost}/tcp?${query}`);
  socket.onopen = () => events.connect();
  socket.onmessage = ({ data }) => events.data(data);
  // 1000 is a normal closure; 1006, a lost connection, counts as a problem.
  socket.onclose = ({ code }) => events.close(code === 1000 ? undefined : '连接错误');
  return {
    write: (text) => socket.send(text),
    destroy() {
      // Closing fires `onclose` later, and no event may come after `destroy`.
      socket.onopen = socket.onmessage = socket.onclose = null;
      socket.close();
    },
  };
}
