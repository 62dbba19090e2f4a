import { randomBytes } from 'node:crypto';
import type { Account } from './accounts/accounts';
import { demoAccounts } from './accounts/demo';
import { startClock } from './world/time/clock';
import type { Alteration, ReceivedRequest } from './garble';
import { notifications } from './notifications';
import { Refusal } from './accounts/refusal';
import type { State } from './accounts/state';
import { wholeOf } from './world/part';
import { isBarred } from './accounts/membership';
import { phoneLike, phonesOf } from './accounts/phones';
import { pushSockets } from './push';
import type { PushMessage, House } from './world/house';
import { uploads } from './accounts/uploads';
import { verification, type Sms } from './accounts/verification';
import { demoHouses, type WorldOptions } from './world/demo';
import { emptyHouse } from './world/emptyHouse';
import { live } from './world/live';

/** Creates the state for the handlers, within a `core` that only the server and the test controls use. */
export function createState(
  options: WorldOptions & { phones?: boolean },
  print: { sms(sms: Sms): void; fault(text: string): void },
) {
  const clock = startClock((error) => core.fault(`clock: ${error instanceof Error ? error.stack : error}`));
  let lastId = 100;
  let printed = { minute: 0, count: 0 };

  const core = {
    /** Account ids by token. A reset keeps them, so that phones stay signed in. */
    tokens: new Map<string, number>(),
    expired: new Set<string>(),
    alterations: [] as Alteration[],
    requests: [] as ReceivedRequest[],
    faults: [] as string[],

    /** Gets every message that is pushed to the apps; the server sets it. */
    onPush: (_to: Account | House, _message: PushMessage) => {},

    /**
     * Tokens begin with their account's id, so phones stay signed in when the cloud restarts. Such a token is easily
     * forged, so phones must sign in again when the cloud serves the whole network (`phones`).
     */
    accountOf(token: string) {
      const told = options.phones || core.expired.has(token) ? undefined : Number(token.split('-')[0]);
      const known = core.tokens.get(token) ?? told;
      return state.accounts.find((account) => account.id === known && !isBarred(state.houses, account));
    },

    /** Keeps the latest for tests, but nothing that the whole network could fill the memory with. */
    note<Row>(rows: Row[], row: Row) {
      if (options.phones) return;
      rows.push(row);
      if (rows.length > 1000) rows.shift();
    },

    /** Notes a request that broke the contract, or another error. */
    fault(text: string) {
      core.note(core.faults, text);
      const minute = Math.floor(Date.now() / 60_000);
      printed = printed.minute === minute ? printed : { minute, count: 0 };
      // Strangers can cause faults, and must neither command the terminal nor fill the disc that it's kept on.
      if (++printed.count <= 100) print.fault(text.slice(0, 1000).replace(/(?!\n {4}at )\p{C}/gu, '?'));
    },

    clock,

    reset() {
      clock.reset();
      core.alterations = [];
      core.requests = [];
      core.faults = [];
      state.verification = verification(print.sms, clock.now);
      state.uploads = uploads();
      state.houses = demoHouses(state, options);
      state.accounts = demoAccounts(state.houses);
    },
  };
  const sockets = pushSockets(core.accountOf, core.fault);

  const state: State = {
    ...clock,
    accounts: [],
    houses: [],
    verification: verification(print.sms, clock.now),
    uploads: uploads(),
    addresses: new Map(),
    register(phone) {
      const account: Account = { id: ++lastId, phone, username: `用户${phone.slice(-4)}`, outside: [] };
      state.accounts.push(account);
      return account;
    },
    signIn(account, on) {
      if (isBarred(state.houses, account)) throw new Refusal('该账号已停用，请联系房屋的管理员');
      const phone = phoneLike(account, on);
      state.signOut(phone);
      const token = `${account.id}-${randomBytes(16).toString('hex')}`;
      core.tokens.set(token, account.id);
      Object.assign(phone, { token, signedInAt: clock.now(), usedAt: clock.now() });
      return { token, id: account.id, phone: account.phone };
    },
    signOut(phone) {
      if (!phone.token) return;
      core.tokens.delete(phone.token);
      core.expired.add(phone.token);
      phone.token = undefined;
    },
    switchAccount(account, isOn) {
      for (const member of state.houses.flatMap(({ members }) => members))
        if (member.accountId === account.id) member.isBarred = !isOn;
      if (!isOn) phonesOf(account).forEach(state.signOut);
    },
    build(name) {
      const house = emptyHouse(state, { id: ++lastId, name });
      state.houses.push(house);
      if (options.live) live(house);
      return house;
    },
    push(to, message, by) {
      sockets.send(JSON.stringify(message), wholeOf(to), message.deviceId, by);
      core.onPush(wholeOf(to), message);
      phones.look();
    },
  };

  const phones = notifications(state, core.accountOf);
  core.reset();
  return Object.assign(core, { state, sockets, phones });
}

export type Core = ReturnType<typeof createState>;
