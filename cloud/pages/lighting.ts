/*
 * Serves an HTML page with a power switch and four mode buttons, and hands the same path and the
 * account lookup to `answerDevicePage`. In the browser a click passes `ask` just the field to
 * change, and `show` redraws the controls from the result it is given. `show` keeps that result in
 * `state`, which the next click on the power switch reads to send the opposite.
 */
import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../../src/config/netUrls';
import type { Account } from '../accounts/accounts';
import { answerDevicePage, deviceScript } from './devicePage';
import { page } from './page';

const path: NetPath<'lightingControl'> = '/admin/api/lighting/control';

/**
 * The position of a label is the mode's number: a click on 快闪 sends { mode: 2 }, so reordering the
 * labels changes what the buttons do. The buttons start disabled, and a message without a result
 * disables them again, so nobody switches from a state that isn't known.
 */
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

power.onclick = () => ask({ status: state.status ? 0 : 1 });
modes.forEach((button, mode) => (button.onclick = () => ask({ mode })));
${deviceScript}
</script>`;

/** Controls a lamp for which the app has no panel of its own. */
export function lightingPage(app: FastifyInstance, accountOf: (token: string) => Account | undefined) {
  // `base` and `ring` aren't among the shared colours, but the styles above use them.
  app.get(path, (_, reply) =>
    reply
      .type('text/html')
      .send(page('灯光控制', content, { base: ['#f6f6f6', '#111'], ring: ['#2650d71f', '#ffffff14'] })),
  );
  answerDevicePage(app, path, accountOf);
}
