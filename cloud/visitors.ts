import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/** Anybody can make their own host name lead here, so only "localhost" and IP addresses are trusted. */
function isOwnName(host = '') {
  const name = host.replace(/:\d+$/, '');
  return name === 'localhost' || isIP(name.replace(/^\[|]$/g, '')) > 0;
}

/**
 * Lets in phones, which send no origin, and the app's own page, served from here or from `page`. Other web pages can
 * only send requests without an origin, such as those for pictures.
 */
export const doorkeeper =
  (page?: string) =>
  ({ headers: { host, origin } }: IncomingMessage) =>
    isOwnName(host) && (origin === undefined || [`http://${host}`, page].includes(origin));
