import type { LogType } from '../../src/contract/message/logs';
import { part } from './part';
import { wallKeysOf } from './gateway/wallKeys';
import { find, type Action, type Automation, type Device, type House, type Scene } from './house';
import { incidentsOn, troubles, wordsFrom } from './measures/incidents';
import { kinds, type Attributes } from './kinds';
import { dayFrom } from './time/periods';
import { noise } from './random';

/** Who or what made something happen. */
export interface Origin {
  name: string;
  /** The name of the scene, automation or panel that gave the command. */
  business?: string;
  accountId?: number;
  timerId?: number;
}

export const byApp = (person?: { id: number }): Origin => ({ name: '手机App', accountId: person?.id });
export const byTimer: Origin = { name: '定时' };
export const byItself: Origin = { name: '设备上报' };

export interface Entry {
  at: number;
  type: LogType;
  /** The ids of the devices, scenes or automations whose logs contain the entry. */
  ids: number[];
  name: string;
  memo: string;
  origin: Origin;
}

const settings: Record<string, string> = {
  temperature: '温度',
  speed: '风速',
  pattern: '模式',
  direction: '风向',
  angle: '角度',
  cct: '色温',
  color: '颜色',
  volume: '音量',
};

/** Only numbers and colours go into the log: a command could carry any text for the family to read. */
const isPlain = (value: unknown) => /^(-?[\d.]+|#[\da-f]{6})$/i.test(String(value));

/** A command in words, for the log. */
export function wordsOf({ type }: Device, fields: Attributes): string {
  const { motor, power = 'status', level, unit = '', words: say } = kinds[type];
  if (say) return say(fields);
  const words = Object.entries(fields).map(([field, value]) => {
    if (field === motor?.command) return ['', '打开', '关闭', '暂停'][Number(value)] || '设置电机';
    if (field === power) return Number(value) ? '打开' : '关闭';
    if (!isPlain(value)) return '更改设置';
    if (field === level) return `调到 ${value}${unit}`;
    return settings[field] ? `${settings[field]}调到 ${value}` : '更改设置';
  });
  return [...new Set(words)].join('，');
}

const deviceEntry = ({ id, name }: Device, memo: string, at: number, origin: Origin): Entry => ({
  at,
  type: 1,
  ids: [id],
  name,
  memo,
  origin,
});
const sceneEntry = ({ id, name }: Scene, at: number, origin: Origin): Entry => ({
  at,
  type: 2,
  ids: [id],
  name,
  memo: '执行场景',
  origin,
});

function automationEntry(house: House, { id, name, actions }: Automation, at: number): Entry {
  const steps = actions.flatMap((action) => {
    if ('scene' in action) {
      const scene = find(house.scenes, action.scene);
      return scene ? `执行场景 ${scene.name}` : [];
    }
    if ('message' in action) return '发送通知';
    if ('automation' in action) {
      const name = find(house.automations, action.automation)?.name ?? '';
      return `${action.isOn ? '启用' : '停用'}智能 ${name}`;
    }
    const device = find(house.devices, action.device);
    const fields = Object.entries(action.set).map(([field, { to }]) => [field, to]);
    return device ? `${device.name}${wordsOf(device, Object.fromEntries(fields))}` : [];
  });
  return { at, type: 3, ids: [id], name, memo: steps.join('，'), origin: ofAutomation({ name }) };
}

export const ofAutomation = ({ name }: Pick<Automation, 'name'>): Origin => ({
  name: '智能',
  business: name,
});

/** `end` is the start of the last day, which counts whole. */
export const isInForce = ({ active, start = 0, end = Infinity }: Automation, at: number) =>
  active && at >= start && dayFrom(at) <= end;

/** Whether the automation ran on that day of the past; always the same answer. */
const wasSetOff = (automation: Automation, at: number) =>
  isInForce(automation, at) &&
  automation.hour !== undefined &&
  noise(Math.floor(at / 86_400_000), automation.id) < 0.7;

export const ofScene = ({ name }: Scene, { accountId }: Origin): Origin => ({
  name: '场景',
  business: name,
  accountId,
});

function entriesOf(house: House, action: Action, at: number, origin: Origin): Entry[] {
  if (!('device' in action)) return [];
  const device = house.devices.find(({ id }) => id === action.device);
  if (!device?.online) return [];
  return Object.entries(action.set).map(([field, { to, after }]) =>
    deviceEntry(device, wordsOf(device, { [field]: to }), at + after * 1000, origin),
  );
}

const notesOf = part((_house: House): Entry[] => []);

/**
 * The end of the invented past, never later than the real time: time that a test passes stays without invented events.
 */
const firstNote = (house: House) => Math.min(notesOf(house)[0]?.at ?? Infinity, Date.now());

/** What devices reported before the first note. */
const reportsOf = part((house: House): Entry[] => {
  const until = firstNote(house);
  const entries = troubles(house, until).map(({ at, device, memo }) =>
    deviceEntry(device, memo, at, byItself),
  );
  for (let day = dayFrom(house.since); day < until; day = dayFrom(day, 1)) {
    for (const { at, device, changes } of incidentsOn(house, day)) {
      const words = wordsFrom(device, { ...kinds[device.type].state, ...changes });
      if (at > house.since && at < until) entries.push(deviceEntry(device, words, at, byItself));
    }
  }
  return entries;
});

/** What automations did before the first note. */
function automatic(house: House, until: number): Entry[] {
  const entries: Entry[] = [];
  for (let day = dayFrom(house.since); day < until; day = dayFrom(day, 1)) {
    for (const automation of house.automations) {
      const at = day + ((automation.hour ?? 0) + noise(automation.id, day)) * 3_600_000;
      if (at < house.since || at > until || !wasSetOff(automation, at)) continue;
      entries.push(automationEntry(house, automation, at));
      for (const action of automation.actions)
        entries.push(...entriesOf(house, action, at, ofAutomation(automation)));
    }
  }
  return entries;
}

/** The household's invented past, from moving in to the first note: scenes run by phone and by panel. */
function past(house: House): Entry[] {
  const panel = house.devices.find(({ type }) => type === 'zigbee-panel');
  const keys = panel ? wallKeysOf(panel) : [];
  const family = house.members.slice(0, 3);
  const until = firstNote(house);
  const entries = [...reportsOf(house), ...automatic(house, until)];
  for (let day = Math.floor((until - house.since) / 86_400_000); day >= 0; day--) {
    for (const scene of house.scenes) {
      if (!scene.hour || noise(day, scene.id) > 0.6) continue;
      const at = dayFrom(until, -day) + (scene.hour + noise(scene.id, day)) * 3_600_000;
      if (at < house.since || at > until) continue;
      const key =
        noise(day, scene.hour) < 0.5 &&
        keys.find(({ job }) => job && 'scene' in job && job.scene === scene.id);
      const member = family[Math.floor(noise(scene.hour, day) * family.length)];
      const byHand = byApp(member && { id: member.accountId });
      const origin = panel && key ? { name: '按键面板', business: panel.name } : byHand;
      if (panel && key) {
        const ids = [panel.id, key.id];
        entries.push({ at, type: 1, ids, name: panel.name, memo: `执行场景 ${scene.name}`, origin });
      }
      entries.push(sceneEntry(scene, at, origin));
      for (const action of scene.actions) {
        entries.push(...entriesOf(house, action, at, ofScene(scene, origin)));
        if (!('device' in action) || action.set.status?.to !== 0) continue;
        // A device that the scene switches off was switched on some time before.
        const before = { ...action, set: { status: { to: 1, after: 0 } } };
        const hours = 0.5 + 2 * noise(action.device, day, scene.id);
        entries.push(...entriesOf(house, before, at - hours * 3_600_000, byHand));
      }
    }
  }
  return entries.sort((a, b) => a.at - b.at);
}

const pastOf = part(past);

/** What happened in the house, oldest first. */
export const journalOf = (house: House) => [...pastOf(house), ...notesOf(house)];

/** The journal without the household's invented past, which is most of it. */
export const newsOf = (house: House) => [...reportsOf(house), ...notesOf(house)];

/** `memo` says what happened. */
export const noteDevice = (house: House, device: Device, memo: string, origin: Origin) =>
  void notesOf(house).push(deviceEntry(device, memo, house.cloud.now(), origin));

export const noteScene = (house: House, scene: Scene, origin: Origin) =>
  void notesOf(house).push(sceneEntry(scene, house.cloud.now(), origin));

export const noteAutomation = (house: House, automation: Automation) =>
  void notesOf(house).push(automationEntry(house, automation, house.cloud.now()));
