/*
 * Lets guests without an account see and use what was shared with them. Every POST runs the same
 * path: `openShare` finds the valid share or refuses, `viewOf` describes it, `use` carries out the
 * request if there is one, and the view is made again. Refusals travel as a thrown `Refusal`,
 * whose message reaches the guest. The page repeats an empty request every two seconds, so changes
 * made elsewhere and the end of the share show up by themselves.
 */
import type { FastifyInstance } from 'fastify';
import { controlled } from '../accounts/membership';
import { Refusal } from '../accounts/refusal';
import type { State } from '../accounts/state';
import { command, quickControl, runScene } from '../world/control';
import { find, type Device } from '../world/house';
import { kinds } from '../world/kinds';
import { card, place } from '../world/records';
import { sharedThing, sharesOf } from '../world/shares';
import { timeText } from '../world/time/periods';
import { page } from './page';

/**
 * The body isn't checked against this type, so `use` tests the values itself before it acts on
 * them.
 */
interface GuestRequest {
  shareId: string;
  /** What the guest wants to do, if anything: run a scene, or switch, set or move a device. */
  scene?: number;
  device?: number;
  status?: 0 | 1;
  value?: number;
  motion?: 1 | 2 | 3;
}

/** A share that is valid now, with the scenes and devices that its guests may use. */
function openShare(cloud: State, uuid: string) {
  // A share belongs to a house, and the request names only its id, so all houses are searched.
  for (const house of cloud.houses) {
    const share = sharesOf(house).find((each) => each.uuid === uuid);
    if (!share) continue;
    const now = cloud.now();
    // The first reason that applies is the one told: a paused share that is over counts as ended.
    // Both limits are inclusive, so the share can still be used at the very moment of `end`.
    if (now < share.start) throw new Refusal(`分享将于${timeText(share.start, 5)}开始`);
    if (now > share.end) throw new Refusal('分享已结束');
    if (!share.isOn) throw new Refusal('分享已暂停');
    const thing = sharedThing(house, share);
    // When nothing is left of the shared thing, the search goes on and ends in the same refusal as
    // an unknown id.
    if (thing) return { house, share, thing };
  }
  throw new Refusal('分享已取消');
}

/**
 * Describes a device as the page draws it, and `use` accepts no more than this row offers. A
 * device with a motor gets neither `status` nor `value`, only `canMove`. Fields that are undefined
 * drop out of the JSON, and the page then draws no control for them.
 */
function rowOf(device: Device) {
  const { range, level = 'value', motor } = kinds[device.type];
  const { status, value, unit, statusText, itemType = '' } = card(device);
  const { floorText, roomName } = place(device.room);
  // Kinds without a range for this level count from 0 to 100.
  const [min, max] = range?.[level] ?? [0, 100];
  return {
    id: device.id,
    name: device.name,
    place: `${floorText} ${roomName}`,
    online: device.online,
    text: statusText ?? (value === undefined ? '' : `${value}${unit ?? ''}`),
    canMove: Boolean(motor),
    status: !motor && ['switch', 'slider', 'number', 'media'].includes(itemType) ? status : undefined,
    ...(!motor && value !== undefined && { value, min, max }),
  };
}

/**
 * `openShare` throws instead of returning nothing, so holding an `Open` means that the share was
 * found valid.
 */
type Open = ReturnType<typeof openShare>;

/** Does what the guest asked for, and answers a message where the page itself wouldn't show the result. */
function use({ house, share, thing }: Open, { scene, device, status, value, motion }: GuestRequest) {
  // Goes along with scenes, motors and switches alike, so that whatever a guest does carries the
  // share's name.
  const origin = { name: '分享', business: share.name };
  // Compared with undefined because 0 must be refused as an unknown scene, not ignored. A scene
  // takes precedence: a device in the same request is left alone.
  if (scene !== undefined) {
    const chosen = find(thing.scenes, scene);
    if (!chosen) throw new Refusal('该场景已被移除');
    runScene(house, chosen, origin);
    return `“${chosen.name}”已执行`;
  }
  // The page's regular request ends here: it carries the share's id alone.
  if (device === undefined) return undefined;
  // Looks among the shared devices, not those of the house. This keeps guests to the share and has
  // to come before anything touches the device.
  if (!find(thing.devices, device)) throw new Refusal('该设备已被隐藏或移除');
  const used = controlled(house, device);
  const { motor } = kinds[used.type];
  const offered = rowOf(used);
  // The type is tested first, since an array such as [30] would pass the comparisons. With a range
  // of 0 to 100, 101 fails; a row without a value has no limits, and the comparisons are false.
  const isWithin = typeof value === 'number' && value >= offered.min! && value <= offered.max!;
  // Any other motion, such as 4, falls through to the refusal, as a motor's row has no status or
  // value to match the next branches.
  if (motor && [1, 2, 3].includes(motion!)) command(house, used, { [motor.command]: motion! }, origin);
  else if (offered.status !== undefined && [0, 1].includes(status!)) {
    // If a request holds both a valid status and a valid value, only the status is applied.
    quickControl(house, used, { status }, origin);
  } else if (offered.value !== undefined && isWithin) quickControl(house, used, { value }, origin);
  else throw new Refusal('分享中不能这样控制该设备');
  return undefined;
}

const viewOf = ({ house, share, thing }: Open) => ({
  title: thing.name,
  until: `${house.name} · 有效期至${timeText(share.end, 5)}`,
  devices: thing.devices.map(rowOf),
  scenes: thing.scenes.map(({ id, name }) => ({ id, name })),
});

/**
 * `show` compares the answer with the last one drawn and skips the redraw if they are equal. A
 * message that comes with a result clears that memory, while one without a result replaces the
 * whole page. Sliders send on `change`, so dragging makes no requests until release. Motions are
 * numbered 1 for open, 2 for close and 3 for pause.
 */
const content = `<style>
body { background: var(--base); }
main { max-width: 480px; margin: auto; padding: 24px 16px; }
h1 { font-size: 24px; line-height: 32px; }
p { margin: 4px 0 16px; color: var(--text-light); }
.row { display: grid; grid-template-columns: 1fr auto; align-items: center; gap: 4px 12px; min-height: 64px; margin-bottom: 8px; padding: 12px 16px; border-radius: 12px; background: var(--surface); }
.row b { font-size: 16px; }
.row small { color: var(--text-light); }
.row input { grid-column: 1 / 3; width: 100%; height: 32px; accent-color: var(--button); }
.row > div:last-of-type { display: flex; gap: 8px; }
.row button { height: 36px; padding: 0 14px; border-radius: 18px; background: var(--well); font-weight: 700; }
.row button[aria-checked=true], .row button.act { background: var(--button); color: #fff; }
.row button:disabled { opacity: .4; }
output { position: fixed; inset: auto 0 40px; text-align: center; font-weight: 700; }
</style>
<main></main><output></output>
<script>
const shareId = new URLSearchParams(location.search).get('shareId');
let shown;
let silence;

function element(tag, fields, ...children) {
  const made = Object.assign(document.createElement(tag), fields);
  made.append(...children);
  return made;
}
const button = (text, request, fields) => element('button', { onclick: () => ask(request), ...fields }, text);

function deviceRow({ id: device, name, place, online, text, status, canMove, value, min, max }) {
  const disabled = !online;
  const on = status === 1;
  const controls = canMove
    ? [['打开', 1], ['暂停', 3], ['关闭', 2]].map(([word, motion]) => button(word, { device, motion }, { disabled }))
    : status === undefined
      ? []
      : [button(on ? '已开' : '已关', { device, status: on ? 0 : 1 }, { disabled, role: 'switch', ariaChecked: on, ariaLabel: name })];
  const about = [place, online ? text : '离线'].filter(Boolean).join(' · ');
  return element('div', { className: 'row' },
    element('div', {}, element('b', {}, name), element('br'), element('small', {}, about)),
    element('div', {}, ...controls),
    ...(value === undefined ? [] : [element('input', {
      type: 'range', min, max, value, disabled, ariaLabel: name,
      onchange: ({ target }) => ask({ device, value: Number(target.value) }),
    })]));
}
const sceneRow = ({ id: scene, name }) =>
  element('div', { className: 'row' }, element('b', {}, name), element('div', {}, button('执行', { scene }, { className: 'act' })));

function tell(msg) {
  const place = document.querySelector('output');
  place.textContent = msg;
  clearTimeout(silence);
  silence = setTimeout(() => (place.textContent = ''), 4000);
}

function show({ msg = '', result }) {
  if (result && msg) {
    tell(msg);
    // Redraws everything, so that a refused control goes back.
    shown = undefined;
  }
  const text = JSON.stringify(result ?? msg);
  // A redraw would take a slider from under the finger.
  if (text === shown || document.querySelector('input:active')) return;
  shown = text;
  const { title, until, scenes, devices } = result ?? { title: '暂时无法使用', until: msg, scenes: [], devices: [] };
  document.querySelector('main').replaceChildren(
    element('h1', {}, title), element('p', {}, until), ...scenes.map(sceneRow), ...devices.map(deviceRow),
    result && !scenes.length && !devices.length ? element('p', {}, '这里的设备已被隐藏，暂时无法使用') : '');
}

const ask = (request) =>
  fetch('/share', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ shareId, ...request }),
  }).then((response) => response.json()).then(show, () => show({ msg: '网络错误' }));

ask();
setInterval(ask, 2000);
</script>`;

/** What a friend sees who opens a shared card: until the share ends, the shared things can be used there. */
export function sharePage(app: FastifyInstance, cloud: State) {
  app.get('/share', (_, reply) =>
    reply.type('text/html').send(page('智能家居分享', content, { base: ['#f6f6f6', '#111'] })),
  );
  app.post<{ Body: GuestRequest }>('/share', ({ body }) => {
    // Filled step by step, so that a refusal keeps whatever was set before it.
    const answer: { msg?: string; result?: ReturnType<typeof viewOf> } = {};
    try {
      const open = openShare(cloud, body.shareId);
      // Made before the use, so that a refused request still brings the current state and the page
      // can put its control back. A refusal by `openShare` leaves no result, and the page shows
      // the message in place of the devices.
      answer.result = viewOf(open);
      answer.msg = use(open, body);
      // Made again to include what the use has just changed.
      answer.result = viewOf(open);
    } catch (error) {
      // Other errors are left to Fastify; only refusals have a message meant for guests.
      if (!(error instanceof Refusal)) throw error;
      answer.msg = error.message;
    }
    return answer;
  });
}
