import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../src/config/netUrls';
import type { CloudKey, ResultOf } from '../src/contract';
import type { garbled } from './garble';
import type { PushMessage } from './push';
import type { Core } from './state';
import type { Weather } from './world/measures/outdoors';
import { dayFrom } from './world/time/periods';
import { changeWeather } from './world/smart/rules';

export type ApiPath = NetPath<CloudKey>;

/** What happens to the next answers of a path. */
export type Alteration = {
  [Key in CloudKey]: {
    path: NetPath<Key>;
    /** How many answers: 1 unless told otherwise. */
    times?: number;
    /** Milliseconds between the request's effect and its answer. */
    delay?: number;
    /** Refuses with this text, and the request has no effect. */
    refuse?: string;
    /** Goes with `refuse`. */
    code?: number | string;
    /** Fields laid over the real result. */
    result?: Partial<ResultOf<Key>>;
    /** A page instead of JSON, no answer at all, or a result of another form. */
    garble?: 'page' | 'reset' | keyof typeof garbled;
  };
}[CloudKey];

export interface ReceivedRequest {
  path: string;
  /** Passwords and tokens are blanked out. */
  body: Record<string, unknown>;
}

/** What tests do to the cloud: methods in the same process, `POST /_test/<method>` with the argument as body outside. */
export function testControls(core: Core) {
  return {
    alter: (alteration: Alteration) => void core.alterations.push({ times: 1, ...alteration }),

    /** The furnished house, its people and undisturbed answers again; who is signed in stays so. */
    reset: () => core.reset(),

    /**
     * Motors arrive, delays end, timers and automations run without anybody waiting for them. `until`: the next time
     * that the clock shows "HH:mm".
     */
    pass({ ms = 0, until }: { ms?: number; until?: string }) {
      const now = core.clock.now();
      const [hour, minute] = until?.split(':').map(Number) ?? [];
      const time = until ? new Date(now).setHours(hour, minute, 0, 0) : now + ms;
      core.clock.pass((time < now ? dayFrom(time, 1) + (time - dayFrom(time)) : time) - now);
    },

    /** Over all houses. */
    weather: (changes: Partial<Weather>) =>
      core.state.houses.forEach((house) => changeWeather(house, changes)),

    /** Everybody's next request is answered with code 300. */
    expireTokens() {
      for (const token of core.tokens.keys()) core.expired.add(token);
      core.tokens.clear();
    },

    /** Accepts no new ones for `ms`. */
    dropSockets: ({ ms }: { ms?: number } = {}) => core.sockets.drop(ms),

    /** To the account with that phone, else to everybody; a text goes out as it is. */
    push({ message, phone }: { message: PushMessage | string; phone?: string }) {
      const account = core.state.accounts.find((one) => one.phone === phone);
      if (phone && !account) throw new Error(`no account with phone ${phone}`);
      core.sockets.send(typeof message === 'string' ? message : JSON.stringify(message), account);
    },

    /** Newest first. */
    smsCodes: ({ mobile }: { mobile?: string } = {}) =>
      core.state.verification.sent.filter((sms) => !mobile || sms.mobile === mobile),

    /** Oldest first, since the last reset. */
    requests: ({ path }: { path?: ApiPath } = {}) =>
      core.requests.filter((request) => !path || request.path === path),

    /** Requests that broke the contract: none in a sound test. */
    faults: () => core.faults,
  };
}

export type Controls = ReturnType<typeof testControls>;

/** For this machine alone, and for no page that happens to be open on it. */
export function serveControls(app: FastifyInstance, controls: Controls) {
  for (const [name, control] of Object.entries<(argument: any) => unknown>(controls)) {
    app.post(`/_test/${name}`, async ({ body, ip, headers }, reply) =>
      ip === '127.0.0.1' && !headers.origin ? { result: control(body ?? undefined) } : reply.code(403).send(),
    );
  }
}

export function takeAlteration({ alterations }: Core, path: string): Alteration | undefined {
  const alteration = alterations.find((one) => one.path === path && one.times! > 0);
  if (alteration) alteration.times! -= 1;
  return alteration;
}
