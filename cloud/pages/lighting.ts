import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../../src/config/netUrls';
import { Refusal } from '../accounts/refusal';
import { seenBy, controlled, deviceOf } from '../accounts/membership';
import type { Account } from '../accounts/accounts';
import { command } from '../world/control';
import { byApp } from '../world/journal';
import type { Attributes } from '../world/kinds';
import { page } from './page';

const path: NetPath<'lightingControl'> = '/admin/api/lighting/control';

interface LampRequest {
  token: string;
  id: string;
  /** What to change, if anything. */
  set?: Attributes;
}

const content = `<style>
body { background: var(--base); }
main { display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 64px; height: 100vh; padding: 16px; }
.power { width: 160px; height: 160px; border-radius: 50%; background: var(--surface); box-shadow: 0 0 0 20px var(--ring); font-size: 24px; font-weight: 700; }
.modes { display: grid; grid-template-columns: repeat(4, 1fr); gap: 8px; width: 100%; max-width: 400px; }
.modes button { height: 48px; border-radius: 24px; background: var(--surface); }
[aria-checked=true] { background: var(--button) !important; color: #fff; font-weight: 700; }
button:disabled { opacity: .4; }
output { height: 20px; color: var(--text-light); }
</style>
<main>
  <button class="power" role="switch" disabled>关</button>
  <div class="modes" role="radiogroup" aria-label="闪烁">
    ${['常亮', '慢闪', '快闪', '频闪'].map((name) => `<button role="radio" disabled>${name}</button>`).join('')}
  </div>
  <output></output>
</main>
<script>
const { token, id } = Object.fromEntries(new URLSearchParams(location.search));
// Nobody finds the token in an address that is kept or passed on.
history.replaceState(null, '', location.pathname);
const power = document.querySelector('.power');
const modes = [...document.querySelectorAll('.modes button')];
let state = {};

function show({ msg = '', result }) {
  document.querySelector('output').textContent = msg;
  if (result) state = result;
  power.textContent = state.status ? '开' : '关';
  power.ariaChecked = Boolean(state.status);
  modes.forEach((mode, index) => (mode.ariaChecked = index === state.mode));
  for (const button of [power, ...modes]) button.disabled = !result;
}

const ask = (set) =>
  fetch(location.pathname, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ token, id, set }),
  }).then((response) => response.json()).then(show, () => show({ msg: '网络错误' }));

power.onclick = () => ask({ status: state.status ? 0 : 1 });
modes.forEach((button, mode) => (button.onclick = () => ask({ mode })));
ask();
setInterval(ask, 2000);
</script>`;

/** The controls of a lamp that the app has no panel for. */
export function lightingPage(app: FastifyInstance, accountOf: (token: string) => Account | undefined) {
  app.get(path, (_, reply) =>
    reply
      .type('text/html')
      .send(page('灯光控制', content, { base: ['#f6f6f6', '#111'], ring: ['#2650d71f', '#ffffff14'] })),
  );
  app.post<{ Body: LampRequest }>(path, ({ body: { token, id, set } }) => {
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
