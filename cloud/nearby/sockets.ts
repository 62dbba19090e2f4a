import { WebSocketServer, type WebSocket } from 'ws';

/** Takes WebSockets for one service. The app sends only short messages, and others must not fill the memory. */
export const socketServer = () => new WebSocketServer({ noServer: true, maxPayload: 10_000 });

/** Nothing is kept for those who never read. */
export function tellSocket(client: WebSocket, text: string) {
  if (client.bufferedAmount > 1_000_000) client.terminate();
  else client.send(text);
}
