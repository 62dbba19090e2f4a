/*
 * Serves a control page for an aquarium, with an animated tank, two readings, two switches and a
 * feeding button. Clicks call `ask` from `deviceScript`, which posts the change to this page's own
 * path, where `answerDevicePage` handles it. Each reply, also those of the regular polling, goes
 * to the page's `show`, which updates buttons, tank and readings together. The page thus displays
 * the state the server reports and doesn't assume that a click has worked.
 */
import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts/accounts';
import { symbolPath } from '../../tools/pictures/draw';
import { answerDevicePage, deviceScript } from './devicePage';
import { page } from './page';

const path = '/admin/control';

/** Colour, height, size, and the seconds that a fish takes to swim across and back. */
const fish = [
  ['#ff9a3d', 70, 1, 15],
  ['#ffd66e', 118, 0.7, 21],
  ['#fd6b7a', 154, 0.85, 18],
];

/**
 * The icon takes its colour from the button through `currentColor`, so the styles can turn it
 * white while the switch is on or pressed.
 */
const sign = (name: string) =>
  `<svg viewBox="0 -960 960 960" fill="currentColor" aria-hidden="true"><path d="${symbolPath(name, 400)}"/></svg>`;

/**
 * `data-of` names the attribute in the device's state, in the change sent and on the tank, where
 * the styles react to it: `light` at 1 sends 0 when clicked, and `data-light="0"` dims the water.
 * Buttons start disabled and are disabled again by a reply without `result`, while the last
 * readings stay. Negative delays start the fish midway: 70 s into a 15 s cycle is 10 s, or 67%, so
 * the first one begins on its way back. `deviceScript` can come last because the click handlers
 * look up `ask` only when clicked.
 */
const content = `<style>
body { background: var(--base); }
main { display: grid; gap: 16px; max-width: 480px; margin: auto; padding: 16px; }
.tank { border-radius: 16px; overflow: hidden; transition: filter .4s; }
.tank[data-light="0"] { filter: brightness(.45) saturate(.7); }
.tank[data-oxygen="0"] .air { visibility: hidden; }
.tank > svg { width: 100%; height: auto; }
.fish { animation: swim linear infinite; }
.air { animation: rise 3s linear infinite; }
@keyframes swim {
  0% { transform: translateX(30px); } 47% { transform: translateX(300px); }
  50% { transform: translateX(300px) scaleX(-1); } 97% { transform: translateX(30px) scaleX(-1); }
}
@keyframes rise { from { transform: translateY(0); } to { transform: translateY(-170px); opacity: .2; } }
@media (prefers-reduced-motion: reduce) { .fish, .air { animation-play-state: paused; } }
.card { display: grid; grid-template-columns: 1fr 1fr; border-radius: 12px; background: var(--surface); padding: 18px; text-align: center; color: var(--text-light); }
.card b { display: block; color: var(--text); font-size: 28px; line-height: 36px; }
.keys { grid-template-columns: repeat(3, 1fr); }
.keys svg { width: 60px; height: 60px; margin: 0 auto 8px; padding: 17px; border-radius: 50%; background: var(--well); color: var(--text); transition: background .2s; }
.keys [aria-checked=true] svg, .keys :active svg { background: var(--button); color: #fff; }
button:disabled { opacity: .4; }
output { min-height: 20px; color: var(--text-light); text-align: center; }
</style>
<main>
  <div class="tank">
    <svg viewBox="0 0 343 220" aria-hidden="true">
      <linearGradient id="water" x2="0" y2="1"><stop stop-color="#8fe3ea"/><stop offset="1" stop-color="#2f7fd0"/></linearGradient>
      <rect width="343" height="220" fill="url(#water)"/>
      <path d="M0 14Q43 6 86 14T172 14T258 14T343 14V0H0Z" fill="#fff" opacity=".4"/>
      <path d="M0 196Q90 180 180 194T343 188V220H0Z" fill="#e8cf9d"/>
      <path d="M40 196q-10-30 2-54t-2-44M58 196q12-26 0-48t4-34M292 192q-12-34 0-62t-2-38" fill="none" stroke="#1d9a78" stroke-width="7" stroke-linecap="round"/>
      ${[238, 247, 241].map((x, index) => `<circle class="air" cx="${x}" cy="188" r="${4 - index}" fill="#fff" opacity=".7" style="animation-delay:-${index}s"/>`).join('')}
      ${fish
        .map(
          ([colour, y, size, seconds]) =>
            `<g class="fish" style="animation-duration:${seconds}s;animation-delay:-${y}s"><g fill="${colour}" transform="translate(0 ${y}) scale(${size})"><ellipse rx="19" ry="11"/><path d="M-15 0L-30-11V11Z"/><circle cx="10" cy="-3" r="2.4" fill="#1e1e1e"/></g></g>`,
        )
        .join('')}
    </svg>
  </div>
  <div class="card">
    <div><b id="temperature">—</b>水温</div>
    <div><b id="feedings">—</b>喂食次数</div>
  </div>
  <div class="card keys">
    <button role="switch" data-of="light" disabled>${sign('light_mode-fill')}照明</button>
    <button role="switch" data-of="oxygen" disabled>${sign('bubble_chart-fill')}增氧</button>
    <button id="feed" disabled>${sign('set_meal-fill')}喂食</button>
  </div>
  <output></output>
</main>
<script>
const tank = document.querySelector('.tank');
const feed = document.querySelector('#feed');
const switches = [...document.querySelectorAll('[role=switch]')];
let state = {};

function show({ msg = '', result }) {
  document.querySelector('output').textContent = msg;
  for (const button of [feed, ...switches]) button.disabled = !result;
  if (!result) return;
  state = result;
  for (const button of switches) {
    button.ariaChecked = Boolean(state[button.dataset.of]);
    tank.dataset[button.dataset.of] = state[button.dataset.of];
  }
  document.querySelector('#temperature').textContent = state.temperature + '℃';
  document.querySelector('#feedings').textContent = state.feedings + '次';
}

feed.onclick = () => ask({ feed: 1 });
for (const button of switches) button.onclick = () => ask({ [button.dataset.of]: state[button.dataset.of] ? 0 : 1 });
${deviceScript}
</script>`;

/** Controls an aquarium, for which the app has no panel of its own. */
export function fishTank(app: FastifyInstance, accountOf: (token: string) => Account | undefined) {
  // Only the exact value `1` selects the dark theme. A missing parameter or another value gives
  // the light one.
  app.get<{ Querystring: { isDark?: string } }>(path, ({ query: { isDark } }, reply) =>
    reply
      .type('text/html')
      .send(page('鱼缸', content, { base: ['#f6f6f6', '#111'] }, isDark === '1' ? 'dark' : 'light')),
  );
  // The path has to equal that of the page, because the script posts to `location.pathname`.
  // Removing the token from the address leaves this part unchanged.
  answerDevicePage(app, path, accountOf);
}
