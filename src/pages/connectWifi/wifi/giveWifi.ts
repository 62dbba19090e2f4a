import { WifiToken } from '../../../config/environment';
import { openUdpSocket } from '../../../native/nearby/udpSocket';
import { parseJson } from '../../../utils/json';
import { waitFor } from '../../../utils/waitFor';

/** Address of a device on its own hotspot. The phone listens on the same port. */
const device = { host: '192.168.4.1', port: 8266 };

interface Options {
  signal: AbortSignal;
  onListening: () => void;
  onMessage?: (text: string) => void;
  /** Only to see the replies: accepts them from any address, and without the `Mac` that binding needs. */
  isTrial?: boolean;
  /** Runs when a datagram couldn't be sent or read. The attempt goes on. */
  onProblem: (kind: 'unsent' | 'failed' | 'unreadable', problem?: string) => void;
}

/** `mac`: the device has joined the network. `silent`: it never answered. `broken`: the phone's port is in use. */
export type Outcome = { mac: string } | 'refused' | 'silent' | 'broken';

function read(text: string, isTrial?: boolean): Outcome | 'unreadable' | undefined {
  const reply = parseJson<{ result?: unknown; Mac?: unknown } | undefined>(text, undefined);
  if (typeof reply !== 'object') return 'unreadable';
  const result = String(reply.result);
  if (result === '0') return 'refused';
  return ['2', '3'].includes(result) && (reply.Mac || isTrial) ? { mac: String(reply.Mac) } : undefined;
}

/**
 * Tells a device on its own hotspot which network to join, up to twenty times in a minute, until it accepts or refuses.
 * Undefined once `signal` is aborted.
 */
export async function giveWifi(
  network: { ssid?: string; password?: string },
  { signal, onListening, onMessage, isTrial, onProblem }: Options,
): Promise<Outcome | undefined> {
  const { ssid, password } = network;
  // The firmware expects the members in this order.
  const message = JSON.stringify({ cmdType: 1, ssid, password, token: WifiToken, topic: '' });
  const over = new AbortController();
  const outcome = await new Promise<Outcome | undefined>((resolve) => {
    signal.addEventListener('abort', () => resolve(undefined));
    const socket = openUdpSocket(device.port, {
      listening() {
        const send = async () => {
          try {
            socket.send(message, device.host, device.port);
          } catch (error) {
            onProblem('failed', String(error));
          }
          return undefined;
        };
        onListening();
        void waitFor(send, { every: 3, seconds: 63, signal: over.signal }).then(() => resolve('silent'));
      },
      message(text, from) {
        if (from !== device.host && !isTrial) return;
        console.log('datagram', from, text);
        onMessage?.(text);
        const answer = read(text, isTrial);
        if (answer === 'unreadable') onProblem(answer);
        else if (answer) resolve(answer);
      },
      unsent: (problem) => onProblem('unsent', problem),
      error: () => resolve('broken'),
    });
    over.signal.addEventListener('abort', () => socket.close());
  });
  over.abort();
  return outcome;
}
