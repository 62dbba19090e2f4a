import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/** Any other name could be made to lead here by whoever owns it, and its pages would pass for ours. */
function isOwnName(host = '') {
  const name = host.replace(/:\d+$/, '');
  return name === 'localhost' || isIP(name.replace(/^\[|]$/g, '')) > 0;
}

/**
 * Who may come in: phones, and the app's own page, which `page` serves if this server doesn't. A page that wants more than
 * to show something has to say where it is from.
 */
export const doorkeeper =
  (page?: string) =>
  ({ headers: { host, origin } }: IncomingMessage) =>
    isOwnName(host) && (origin === undefined || [`http://${host}`, page].includes(origin));
