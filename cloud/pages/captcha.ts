/*
 * Shows a slider puzzle, in which a light has to be dragged to a house, and checks the answer on
 * the server. The GET route puts a first challenge into the page. The page's script posts each
 * drop to the same path and gets back either a `uuid`, which means success, or a fresh challenge
 * for the next try. The script ends by passing one result to `send`: the `uuid`, an empty string
 * after three misses, or `cancel`.
 */
import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../../src/config/netUrls';
import type { State } from '../accounts/state';
import { page } from './page';

const path: NetPath<'captchah5'> = '/openApi/captcha/index';

/**
 * Both fields are optional because the button for another picture posts an empty object, which
 * asks for a new challenge without answering the old one.
 */
interface Attempt {
  id?: string;
  position?: number;
}

/**
 * The keys are the names that the scene and the slider read as `var(--sky-high)` and so on, so
 * both sides have to be renamed together.
 */
const colours: Parameters<typeof page>[2] = {
  'sky-high': ['#bfd9ff', '#0e1a34'],
  'sky-low': ['#f1f7ff', '#2a4376'],
  sun: ['#ffc857', '#f4ebcb'],
  hill: ['#a6c4f8', '#34559c'],
  meadow: ['#5cd3d8', '#1c7f8f'],
  trail: ['#d8def1', '#27386e'],
};

/**
 * The paths are drawn with negative y values, which is why the view box starts at -960.
 * `currentColor` lets each icon take the text colour of its button.
 */
const icon = (size: number, path: string) =>
  `<svg width="${size}" height="${size}" viewBox="0 -960 960 960" fill="currentColor" aria-hidden="true"><path d="${path}"/></svg>`;
const close =
  'M480-438 270-228q-9 9-21 9t-21-9q-9-9-9-21t9-21l210-210-210-210q-9-9-9-21t9-21q9-9 21-9t21 9l210 210 210-210q9-9 21-9t21 9q9 9 9 21t-9 21L522-480l210 210q9 9 9 21t-9 21q-9 9-21 9t-21-9L480-438Z';
const refresh =
  'M480-160q-133 0-226.5-93.5T160-480q0-133 93.5-226.5T480-800q85 0 149 34.5T740-671v-99q0-13 8.5-21.5T770-800q13 0 21.5 8.5T800-770v194q0 13-8.5 21.5T770-546H576q-13 0-21.5-8.5T546-576q0-13 8.5-21.5T576-606h138q-38-60-97-97t-137-37q-109 0-184.5 75.5T220-480q0 109 75.5 184.5T480-220q75 0 140-39.5T717-366q5-11 16.5-16.5t22.5-.5q12 5 16 16.5t-1 23.5q-39 84-117.5 133.5T480-160Z';
const arrow =
  'M686-450H190q-13 0-21.5-8.5T160-480q0-13 8.5-21.5T190-510h496L459-737q-9-9-9-21t9-21q9-9 21-9t21 9l278 278q5 5 7 10t2 11q0 6-2 11t-7 10L501-181q-9 9-21 9t-21-9q-9-9-9-21t9-21l227-227Z';
/**
 * This arrow is a separate image inside a CSS `url("…")`, so it needs its own `xmlns` and a fixed
 * fill, as it can't inherit the page's colours. Encoding is needed because a raw `#` would cut the
 * data address short and a raw quote would end the CSS string.
 */
const thumb = encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 -960 960 960" fill="#fff"><path d="${arrow}"/></svg>`,
);

/**
 * Positions run from 0 to 100 and are drawn at 29 + 2.51 × position: a target of 40 puts the house
 * at 129.4 of 311 units. A miss lowers `triesLeft`, so the third one finishes with an empty
 * string. A network failure costs no try, but leaves the slider disabled until another picture
 * arrives. Success waits 600 ms so that the glow can be seen, and `finished` lets only the first
 * result out, so closing during that wait sends `cancel` alone. The script must hold no backticks,
 * which would end this template.
 */
const content = (first: object) => `<style>
main { position: relative; max-width: 440px; margin: auto; padding: 18px 32px; text-align: center; }
h1 { font-size: 18px; line-height: 28px; }
p { margin: 17px 0 21px; color: var(--text-light); }
.close { position: absolute; top: 10px; right: 20px; padding: 10px; color: var(--text-light); }
.again { display: inline-flex; align-items: center; gap: 8px; margin-top: 12px; padding: 12px; color: var(--text-light); font-size: 14px; }
.scene { width: 100%; border-radius: 12px; }
.house, .light { transition: transform .24s cubic-bezier(.2, 0, 0, 1); }
.dragged .light { transition: none; }
.glow { opacity: 0; transition: opacity .3s; }
.home .glow { opacity: 1; }
input {
  -webkit-appearance: none; appearance: none; display: block; width: 100%; height: 52px; margin: 20px 0 0;
  border-radius: 26px; touch-action: none; cursor: grab;
  background: linear-gradient(var(--trail), var(--trail)) 0 / calc(26px + (100% - 52px) * var(--at) / 100) no-repeat var(--well);
}
input::-webkit-slider-thumb {
  -webkit-appearance: none; width: 52px; height: 52px; border-radius: 50%;
  background: url("data:image/svg+xml,${thumb}") center / 26px no-repeat var(--button);
  box-shadow: 0 2px 8px rgba(24, 39, 75, .25);
}
@media (prefers-reduced-motion: reduce) { .house, .light { transition: none; } }
</style>
<main>
  <h1>安全验证</h1>
  <button class="close" aria-label="关闭">${icon(24, close)}</button>
  <p role="status">拖动滑块，把灯光送回小屋</p>
  <svg class="scene" viewBox="0 0 311 200" aria-hidden="true">
    <defs>
      <linearGradient id="sky" x2="0" y2="1"><stop style="stop-color:var(--sky-high)"/><stop offset="1" style="stop-color:var(--sky-low)"/></linearGradient>
      <linearGradient id="wall" x2="1" y2="1"><stop stop-color="#4a84ff"/><stop offset="1" stop-color="#2650d7"/></linearGradient>
      <linearGradient id="lamp" x2="0" y2="1"><stop stop-color="#ffd66e"/><stop offset="1" stop-color="#ffb020"/></linearGradient>
      <radialGradient id="shine"><stop stop-color="#ffd66e" stop-opacity=".8"/><stop offset="1" stop-color="#ffd66e" stop-opacity="0"/></radialGradient>
    </defs>
    <path fill="url(#sky)" d="M0 0H311V200H0Z"/>
    <circle cx="62" cy="44" r="14" fill="var(--sun)"/>
    <path fill="var(--hill)" d="M0 150L44 107Q59 92 74 105L107 133Q113 138 120 133L186 83Q203 70 220 83L258 110Q264 113 270 109L311 84V200H0Z"/>
    <g class="house">
      <path fill="url(#wall)" transform="translate(-48.5 66) scale(1.5)" d="M4 57V46C4 41 5.5 37.5 8.5 34L25 13.5C29.5 8 37 8 41.5 13.5L46.5 20C48.8 22.8 51.5 22.8 54 20.5C58 16.8 63.5 17.3 67 21.5L72 28C75 32 76 35.5 76 40V57C76 67 69 73 60 73H20C11 73 4 67 4 57Z"/>
      <rect x="-15.5" y="120" width="31" height="31" rx="8" fill="#1f3e8f" stroke="#fff" stroke-opacity=".7" stroke-width="1.5"/>
    </g>
    <path fill="var(--meadow)" d="M0 178L56 159Q82 148 106 157L150 173Q178 182 206 177L311 160V200H0Z"/>
    <g class="light">
      <circle class="glow" cy="135.5" r="46" fill="url(#shine)"/>
      <rect x="-17" y="121" width="34" height="34" rx="9" fill="#18274b" opacity=".3"/>
      <rect x="-16" y="119.5" width="32" height="32" rx="8" fill="url(#lamp)" stroke="#fff" stroke-width="2"/>
    </g>
  </svg>
  <input type="range" min="0" max="100" step="any" aria-label="灯光的位置">
  <button class="again">${icon(20, refresh)}换一张</button>
</main>
<script>
const one = (selector) => document.querySelector(selector);
const slider = one('input');
const scene = one('.scene');
const status = one('p');
const place = (selector, step) => (one(selector).style.transform = 'translateX(' + (29 + 2.51 * step) + 'px)');
let challenge, resting, finished, dragged = false, triesLeft = 3;

function finish(answer) {
  if (!finished) send(answer);
  finished = true;
}

function move() {
  const at = Number(slider.value);
  place('.light', at);
  slider.style.setProperty('--at', at);
  slider.ariaValueText = '灯光在 ' + Math.round(at) + '，小屋在 ' + challenge.target;
}

function show(next) {
  challenge = next;
  place('.house', next.target);
  slider.disabled = false;
  slider.value = 0;
  move();
}

async function ask(attempt) {
  slider.disabled = true;
  try {
    const response = await fetch(location.pathname, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(attempt),
    });
    return await response.json();
  } catch {
    status.textContent = '网络错误，请换一张再试';
  }
}

async function drop() {
  scene.classList.remove('dragged');
  const answer = await ask({ id: challenge.id, position: Number(slider.value) });
  if (!answer) return;
  if (answer.uuid) {
    status.textContent = '灯亮了，验证通过';
    scene.classList.add('home');
    place('.light', challenge.target);
    setTimeout(finish, 600, answer.uuid);
  } else if (--triesLeft) {
    status.textContent = '没有放准，再试一次';
    show(answer);
  } else {
    finish('');
  }
}

slider.onpointerdown = () => {
  dragged = true;
  scene.classList.add('dragged');
};
slider.oninput = () => {
  move();
  clearTimeout(resting);
  // Keyboards and screen readers never release the slider: for them the light drops once it rests in the window.
  if (!dragged && Math.abs(slider.value - challenge.target) < 1) resting = setTimeout(drop, 600);
};
slider.onchange = () => dragged && drop();
one('.again').onclick = async () => {
  const next = await ask({});
  if (next) show(next);
};
one('.close').onclick = () => finish('cancel');
onkeydown = ({ key }) => {
  dragged = false;
  if (key === 'Escape') finish('cancel');
};
show(${JSON.stringify(first)});
</script>`;

export function captchaPage(app: FastifyInstance, cloud: State) {
  // Each load of the page gets a challenge of its own, written into the script as JSON, so the
  // puzzle can be drawn without a further request.
  app.get(path, (_, reply) =>
    reply.type('text/html').send(page('安全验证', content(cloud.verification.challenge()), colours)),
  );
  app.post<{ Body: Attempt }>(path, ({ body: { id, position } }) => {
    // Position is compared with undefined because 0, the far left, is a valid answer that a plain
    // truth test would reject. With no id or no position, `drop` isn't called at all.
    const uuid = id && position !== undefined && cloud.verification.drop(id, position);
    // The script tells the two replies apart only by the presence of `uuid`. A miss is answered
    // with a new challenge instead of the old one, and the script moves the house to its target.
    return uuid ? { uuid } : cloud.verification.challenge();
  });
}
