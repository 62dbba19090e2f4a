/*
 * Sends an account's new inbox messages to the phones connected by WebSocket. A phone connects
 * under its address, and the account is looked up at each delivery, so a newly bound account takes
 * effect without reconnecting. `look` may be called many times in a row; `isDue` gathers these
 * calls into one `deliver`.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { WebSocket } from 'ws';
import type { Account } from './accounts/accounts';
import { inbox, isWanted } from './accounts/inbox';
import type { State } from './accounts/state';
import { socketServer, tellSocket } from './nearby/sockets';

const path = '/notifications/';

/** Plays the push service of the phones' makers, which reaches apps that sleep. Each phone has an address there. */
export function notifications(cloud: State, accountOf: (token: string) => Account | undefined) {
  const server = socketServer();
  const phones = new Map<WebSocket, { address: string; known: number; sent: Set<string> }>();
  let isDue = false;

  const ownerOf = (address: string) => {
    for (const [token, each] of cloud.addresses) if (each === address) return accountOf(token);
  };
  function deliver() {
    isDue = false;
    for (const [client, phone] of phones) {
      const { address, known, sent } = phone;
      // Moved on even when no account is found, so that messages from that time aren't sent later.
      phone.known = cloud.now();
      const account = ownerOf(address);
      if (!account) continue;
      const messages = inbox(cloud, account).map(({ message }) => message);
      // `>=` catches a message noted in the same millisecond as the last look, and `sent` stops
      // repeats: if A and B both carry time 1000 and A has gone out, only B follows.
      for (const message of messages.filter(({ id, at }) => at >= known && !sent.has(id)).reverse()) {
        // Marked before the check, so a message muted now stays unsent after unmuting.
        sent.add(message.id);
        const { title, content } = message;
        if (isWanted(account, message)) tellSocket(client, JSON.stringify({ title, content }));
      }
    }
  }
  return {
    serves: ({ url }: IncomingMessage) => url!.startsWith(path),

    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const address = decodeURIComponent(request.url!.slice(path.length));
      server.handleUpgrade(request, socket, head, (client) => {
        phones.set(client, { address, known: cloud.now(), sent: new Set() });
        client.on('close', () => phones.delete(client));
        client.on('error', () => client.terminate());
      });
    },

    /** Called whenever something happens; notifications go out once all of it is noted. */
    look() {
      if (isDue || !phones.size) return;
      isDue = true;
      setImmediate(deliver);
    },

    close: () => phones.forEach((_, client) => client.terminate()),
  };
}
