import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts/accounts';
import { controlled, deviceOf, seenBy } from '../accounts/membership';
import { Refusal } from '../accounts/refusal';
import { command } from '../world/control';
import { byApp } from '../world/journal';
import type { Attributes } from '../world/kinds';

interface DeviceRequest {
  token: string;
  id: string;
  /** What to change, if anything. */
  set?: Attributes;
}

/** For a page's script: takes the token out of the address, which people may save or pass on. */
export const hideToken = `history.replaceState(null, '', location.pathname);`;

/**
 * For the script of a page that controls one device: `ask({ light: 1 })` sends a change, and the page's own `show({
 * msg, result })` gets the device's state after each change and every other second.
 */
export const deviceScript = `
const { token, id } = Object.fromEntries(new URLSearchParams(location.search));
${hideToken}
const ask = (set) =>
  fetch(location.pathname, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ token, id, set }),
  }).then((response) => response.json()).then(show, () => show({ msg: '网络错误' }));
ask();
setInterval(ask, 2000);`;

/** Answers the requests of `deviceScript`. */
export function answerDevicePage(
  app: FastifyInstance,
  path: string,
  accountOf: (token: string) => Account | undefined,
) {
  app.post<{ Body: DeviceRequest }>(path, ({ body: { token, id, set } }) => {
    try {
      const account = accountOf(token);
      if (!account?.house) throw new Refusal('登录已过期，请重新登录');
      const house = seenBy(account, account.house);
      if (set) command(house, controlled(house, id), set, byApp(account));
      return { result: deviceOf(house, id).state };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return { msg: error.message };
    }
  });
}
