import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../src/config/netUrls';
import type { CloudKey } from '../src/contract';
import { smsControls } from './accounts/verification';
import type { Core } from './core';
import type { Alteration } from './garble';
import { pushControls } from './push';
import { remoteControls } from './world/keys/learning';
import { panelLightControls } from './world/gateway/panelLights';
import { pressControls } from './world/keys/pressing';
import { switchControls } from './world/keys/wirelessSwitches';
import { sensingControls } from './world/sensing';
import { lockControls } from './world/doorLocks';
import { speakerControls } from './world/smartSpeakers';
import { weatherControls } from './world/smart/rules';
import { clockControls } from './world/time/clock';

/**
 * What tests do to the cloud: methods in the same process, `POST /_test/<method>` with the argument as body outside.
 * Other subjects keep their controls in their own files. All take the whole state, whose parts a reset replaces.
 */
export const testControls = (core: Core) => ({
  ...clockControls(core.clock),
  ...pushControls(core),
  ...smsControls(core.state),
  ...weatherControls(core.state),
  ...pressControls(core.state),
  ...switchControls(core.state),
  ...remoteControls(core.state),
  ...panelLightControls(core.state),
  ...sensingControls(core.state),
  ...lockControls(core.state),
  ...speakerControls(core.state),

  alter: (alteration: Alteration) => void core.alterations.push({ times: 1, ...alteration }),

  /** Restores the demo houses and accounts and ends all alterations; phones stay signed in. */
  reset: () => core.reset(),

  /** Everybody's next request is answered with code 300. */
  expireTokens() {
    for (const token of core.tokens.keys()) core.expired.add(token);
    core.tokens.clear();
  },

  /** Oldest first, since the last reset. */
  requests: ({ path }: { path?: NetPath<CloudKey> } = {}) =>
    core.requests.filter((request) => !path || request.path === path),

  /** Requests that broke the contract: none in a sound test. */
  faults: () => core.faults,
});

export type Controls = ReturnType<typeof testControls>;

/** Only programs on this machine may use the controls, not the web pages that are open on it. */
export function serveControls(app: FastifyInstance, controls: Controls) {
  for (const [name, control] of Object.entries<(argument: any) => unknown>(controls)) {
    app.post(`/_test/${name}`, async ({ body, ip, headers }, reply) =>
      ip === '127.0.0.1' && !headers.origin ? { result: control(body ?? undefined) } : reply.code(403).send(),
    );
  }
}
