import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/** Who may come in. `page` is where the app's page is served from, if not from here. */
export function visitors(page?: string) {
  /** Any other name could be made to lead here by whoever owns it, and its pages would pass for ours. */
  const isOwnName = ({ headers }: IncomingMessage) => {
    const name = headers.host?.replace(/:\d+$/, '') ?? '';
    return name === 'localhost' || isIP(name.replace(/^\[|]$/g, '')) > 0;
  };
  return {
    isOwnName,
    isOwnPage: (request: IncomingMessage) =>
      isOwnName(request) && [`http://${request.headers.host}`, page].includes(request.headers.origin ?? ''),
  };
}
