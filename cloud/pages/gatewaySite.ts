/*
 * Serves a small settings site for gateways that have pages of their own: an index, two pages of
 * choices, device details and licences. One GET route finds the gateway by serial number and lets
 * `contentOf` build the rows for the page name. A click on a choice posts it to the same address,
 * and the POST route stores it in the settings from `careOf`, from which the pages are built.
 */
import type { FastifyInstance } from 'fastify';
import type { State } from '../accounts/state';
import { careOf } from '../world/gatewayCare';
import { gatewaysOf, type Gateway } from '../world/gateway/gateways';
import { page } from './page';

interface Route {
  Params: { serialNumber: string; name: string };
  Body: { choice?: string };
}

/**
 * Each key is at once the page's name in the address and the key in the gateway's settings. The
 * labels in `among` are also the stored values, so changing one affects settings already saved
 * under the old wording.
 */
const choices = {
  light: { title: '指示灯', among: ['常亮', '夜间关闭', '关闭'] },
  sound: { title: '按键音', among: ['打开', '关闭'] },
};

const colours: Parameters<typeof page>[2] = { base: ['#f6f6f6', '#111'], line: ['#eee', '#e5e5e533'] };

/**
 * The check mark is drawn by CSS and so isn't part of a button's `textContent`, which the script
 * sends as the choice.
 */
const style = `<style>
body { background: var(--base); }
main { max-width: 480px; margin: auto; padding: 12px 16px 48px; }
.card { padding: 0 16px; border-radius: 12px; background: var(--surface); }
.card > * { display: flex; align-items: center; justify-content: space-between; gap: 12px; width: 100%; min-height: 52px; color: inherit; font-size: 16px; text-decoration: none; overflow-wrap: anywhere; }
.card > * + * { border-top: 1px solid var(--line); }
small { color: var(--text-light); font-size: 14px; text-align: right; }
small { margin-left: auto; }
a::after { content: ''; width: 7px; height: 7px; margin-right: 4px; border: solid var(--text-light); border-width: 2px 2px 0 0; transform: rotate(45deg); flex-shrink: 0; }
[aria-checked=true]::after { content: '✓'; color: var(--link); font-weight: 700; }
</style>`;

/** Sends the chosen setting to the gateway, and marks it once the gateway has accepted it. */
const script = `<script>
for (const button of document.querySelectorAll('button')) {
  button.onclick = async () => {
    const body = JSON.stringify({ choice: button.textContent });
    const answer = await fetch(location.pathname, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body });
    if (answer.ok) for (const each of document.querySelectorAll('button')) each.ariaChecked = each === button;
  };
}
</script>`;

const row = (name: string, value: string) => `<div>${name}<small>${value}</small></div>`;

function contentOf(gateway: Gateway, name: string): [title: string, rows: string[]] | undefined {
  const { settings, mac, firmware } = careOf(gateway);
  if (name === 'h5Index') {
    // The links are relative: from `h5Index`, `light` leads to the page of that name under the
    // same serial number.
    const links = Object.entries(choices).map(
      ([path, { title }]) =>
        `<a href="${path}">${title}<small>${settings[path as keyof typeof choices]}</small></a>`,
    );
    return ['网关配置', [...links, '<a href="about">关于本机</a>']];
  }
  if (name === 'about') {
    const licences = '<a href="licences">开源许可</a>';
    return [
      '关于本机',
      [row('序列号', gateway.serialNumber), row('MAC', mac), row('固件', firmware), licences],
    ];
  }
  if (name === 'licences') return ['开源许可', [row('Material Symbols', 'Apache 2.0')]];
  // `hasOwn` rejects names that objects inherit, such as `constructor`, which a plain lookup would
  // find. Undefined becomes a 404 in the route.
  if (!Object.hasOwn(choices, name)) return undefined;
  const choice = name as keyof typeof choices;
  const { title, among } = choices[choice];
  // A label must stay plain text, since the server compares what comes back with the same list.
  const buttons = among.map(
    (each) => `<button role="radio" aria-checked="${each === settings[choice]}">${each}</button>`,
  );
  return [title, buttons];
}

/** Some gateways are configured on web pages of their own. */
export function gatewaySite(app: FastifyInstance, state: State) {
  // A gateway without `page` is treated as unknown, even if its serial number matches.
  const gatewayBy = (serialNumber: string) =>
    state.houses.flatMap(gatewaysOf).find((each) => each.page && each.serialNumber === serialNumber);

  app.get<Route>('/gateway/:serialNumber/:name', ({ params: { serialNumber, name } }, reply) => {
    const gateway = gatewayBy(serialNumber);
    const content = gateway && contentOf(gateway, name);
    if (!content) return reply.code(404).send();
    const [title, rows] = content;
    return reply
      .header('cache-control', 'no-store')
      .type('text/html')
      .send(page(title, `${style}<main><div class="card">${rows.join('')}</div></main>${script}`, colours));
  });
  app.post<Route>('/gateway/:serialNumber/:name', ({ params, body: { choice = '' } }, reply) => {
    const gateway = gatewayBy(params.serialNumber);
    const name = params.name as keyof typeof choices;
    // The choice must belong to this very setting: `夜间关闭` is accepted for `light` but gives 404
    // for `sound`. A missing choice becomes an empty string, which neither list contains.
    if (!gateway || !choices[name]?.among.includes(choice)) return reply.code(404).send();
    careOf(gateway).settings[name] = choice;
    // The script moves the check mark only after a successful status such as this one, so a
    // refused choice leaves the old mark in place.
    return reply.code(204).send();
  });
}
