import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { WebSocket } from 'ws';
import type { Account } from './accounts/accounts';
import { seesDevice } from './accounts/membership';
import type { State } from './accounts/state';
import { socketServer, tellSocket } from './nearby/sockets';
import type { House, PushMessage } from './world/house';

const path = '/websocketNotify/';

/** The push sockets of open apps. Accounts are looked up for each message, since they may have signed out. */
export function pushSockets(
  accountOf: (token: string) => Account | undefined,
  fault: (text: string) => void,
) {
  const server = socketServer();
  const tokens = new Map<WebSocket, string>();
  let closedUntil = 0;

  return {
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const token = request.url!.startsWith(path) ? request.url!.slice(path.length) : '';
      if (!accountOf(token) || Date.now() < closedUntil) {
        socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
        return;
      }
      server.handleUpgrade(request, socket, head, (client) => {
        tokens.set(client, token);
        client.on('close', () => tokens.delete(client));
        client.on('error', () => client.terminate());
        client.on('message', (data) => {
          if (data.toString() !== 'connect') fault(`push socket: "connect" expected, got ${data}`);
        });
      });
    },

    /** To everybody without `to`, except the phone `by` that caused it, and nobody who may not see `device`. */
    send(text: string, to?: Account | House, device?: unknown, by?: string) {
      for (const [client, token] of tokens) {
        const account = accountOf(token);
        if (token === by || !account || !seesDevice(account, device)) continue;
        if (!to || to === account || to === account.house) tellSocket(client, text);
      }
    },

    /** Closes all sockets, and accepts no new ones for `ms`. */
    drop(ms = 0) {
      closedUntil = Date.now() + ms;
      for (const client of tokens.keys()) client.terminate();
    },
  };
}

interface Pushing {
  sockets: ReturnType<typeof pushSockets>;
  state: State;
}

export const pushControls = ({ sockets, state }: Pushing) => ({
  /** Closes all sockets, and accepts no new ones for `ms`. */
  dropSockets: ({ ms }: { ms?: number } = {}) => sockets.drop(ms),

  /** To the account with this phone number, else to everybody. A text is sent as it is, valid message or not. */
  push({ message, phone }: { message: PushMessage | string; phone?: string }) {
    const account = state.accounts.find((one) => one.phone === phone);
    if (phone && !account) throw new Error(`no account with phone ${phone}`);
    sockets.send(typeof message === 'string' ? message : JSON.stringify(message), account);
  },
});
