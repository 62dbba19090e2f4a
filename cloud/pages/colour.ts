/*
 * Serves a colour picker that runs entirely in the browser: the server only sends the page and
 * receives nothing back. The script keeps hue and depth in two variables and brightness in the
 * range input. Pointer, keys and slider change these and then call `show`, which redraws
 * everything from them. The result leaves through `send`, as a hex colour or as `cancel`.
 */
import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../../src/config/netUrls';
import { page } from './page';

const path: NetPath<'colorPanel'> = '/admin/api/color';

/**
 * The names match `var(--pill)` and `var(--edge)` in the styles below.
 */
const colours: Parameters<typeof page>[2] = {
  pill: ['transparent', '#fff'],
  edge: ['#18274b1f', '#ffffff33'],
};

/**
 * `colour` converts hue, depth and light to hex, one channel at a time. At the start, hue 19,
 * depth .76 and full light give shares of 1, .481 and .24, hence 255, 123 and 61: `#ff7b3d`. The
 * gradient starts at 90deg so that red lies on the right, where `atan2` gives 0. Adding 360 before
 * the remainder makes angles positive: straight up is -90, so 270. Depth is capped at 1, which
 * holds the thumb on the rim when a captured pointer leaves the wheel. Arrow keys wrap the hue, so
 * 2 minus 5 becomes 357, but clamp the depth.
 */
const content = `<style>
main { display: flex; flex-direction: column; align-items: center; gap: 20px; height: 100vh; max-width: 440px; margin: auto; padding: 14px 18px 44px; }
header { display: flex; align-items: center; justify-content: space-between; width: 100%; }
header button { height: 32px; padding: 0 14px; border-radius: 16px; background: var(--pill); color: var(--button); font-size: 16px; font-weight: 700; }
output { display: flex; align-items: center; gap: 8px; font-size: 18px; font-weight: 700; font-variant-numeric: tabular-nums; }
output::before { content: ''; width: 24px; height: 24px; border-radius: 50%; background: var(--colour); box-shadow: inset 0 0 0 1px var(--edge); }
.wheel {
  position: relative; width: min(240px, 100vh - 182px); aspect-ratio: 1; margin: auto; border-radius: 50%; touch-action: none; cursor: crosshair;
  background: radial-gradient(closest-side, #fff, #fff0), conic-gradient(from 90deg, red, #ff0, lime, aqua, blue, #f0f, red);
}
.thumb, input::-webkit-slider-thumb {
  width: 36px; height: 36px; border-radius: 50%; border: 4px solid #fff; background: var(--colour); box-shadow: 0 2px 8px rgba(24, 39, 75, .35);
}
.thumb { position: absolute; margin: -18px; }
input {
  -webkit-appearance: none; appearance: none; display: block; width: 100%; max-width: 311px; height: 36px; margin: 0; border-radius: 18px; touch-action: none; cursor: grab;
  background: linear-gradient(90deg, #000 18px, var(--bright) calc(100% - 18px)); box-shadow: inset 0 0 0 1px var(--edge);
}
input::-webkit-slider-thumb { -webkit-appearance: none; }
</style>
<main>
  <header><button class="cancel">取消</button><output></output><button class="done">确定</button></header>
  <div class="wheel" role="slider" tabindex="0" aria-label="颜色" aria-valuemin="0" aria-valuemax="360"><div class="thumb"></div></div>
  <input type="range" min="0" max="100" value="100" aria-label="明暗">
</main>
<script>
const one = (selector) => document.querySelector(selector);
const wheel = one('.wheel');
const thumb = one('.thumb');
const brightness = one('input');
// The hue in degrees clockwise from the right, and the distance from the white middle: 1 at the edge.
let hue = 19, depth = .76;

function colour(light) {
  const channel = (n) => {
    const k = (n + hue / 60) % 6;
    const share = light * (1 - depth * Math.max(0, Math.min(k, 4 - k, 1)));
    return Math.round(share * 255).toString(16).padStart(2, '0');
  };
  return '#' + channel(5) + channel(3) + channel(1);
}

function show() {
  const angle = (hue * Math.PI) / 180;
  thumb.style.left = 50 + 50 * depth * Math.cos(angle) + '%';
  thumb.style.top = 50 + 50 * depth * Math.sin(angle) + '%';
  const chosen = colour(brightness.value / 100);
  document.body.style.setProperty('--colour', chosen);
  document.body.style.setProperty('--bright', colour(1));
  one('output').textContent = chosen.toUpperCase();
  wheel.ariaValueNow = Math.round(hue);
  wheel.ariaValueText = chosen;
  return chosen;
}

function follow({ clientX, clientY }) {
  const { left, top, width } = wheel.getBoundingClientRect();
  const x = clientX - left - width / 2;
  const y = clientY - top - width / 2;
  hue = ((Math.atan2(y, x) * 180) / Math.PI + 360) % 360;
  depth = Math.min(1, Math.hypot(x, y) / (width / 2));
  show();
}

wheel.onpointerdown = (event) => {
  wheel.setPointerCapture(event.pointerId);
  follow(event);
};
wheel.onpointermove = (event) => wheel.hasPointerCapture(event.pointerId) && follow(event);
wheel.onkeydown = (event) => {
  const turn = { ArrowRight: 5, ArrowLeft: -5 }[event.key] ?? 0;
  const way = { ArrowUp: .05, ArrowDown: -.05 }[event.key] ?? 0;
  if (!turn && !way) return;
  event.preventDefault();
  hue = (hue + turn + 360) % 360;
  depth = Math.min(1, Math.max(0, depth + way));
  show();
};
brightness.oninput = show;
one('.done').onclick = () => send(show());
one('.cancel').onclick = () => send('cancel');
onkeydown = ({ key }) => {
  // In braces so that it returns nothing: returning false would block all other keys.
  if (key === 'Escape') send('cancel');
};
show();
</script>`;

export function colourPage(app: FastifyInstance) {
  // `show` returns the colour it has just displayed, so the confirm button sends exactly what is
  // on screen. Hue and depth are kept apart from brightness, so sliding to black and back restores
  // the colour.
  app.get(path, (_, reply) => reply.type('text/html').send(page('选择颜色', content, colours)));
}
