import { wholeOf } from './part';
import { driverOf, groupsOn, membersOf, stateOfLamps } from './gateway/dali';
import { gatewayOf, type Gateway } from './gateway/gateways';
import { isUnderstood } from './gateway/codeLibrary';
import { isPaired } from './gateway/remoteGateway';
import { codeFrom, type Code } from './gateway/remotes';
import { kinds, type Attribute, type Attributes } from './kinds';
import { find, type Action, type Automation, type Device, type House, type Scene } from './house';
import {
  byApp,
  byItself,
  noteAutomation,
  noteDevice,
  noteScene,
  ofAutomation,
  ofScene,
  wordsOf,
  type Origin,
} from './journal';
import { tellHouse } from './messages';
import { wordsFrom } from './measures/incidents';
import { messagesOf } from './records';
import { keepSetting, newSettings, settingsOf, type Settings } from './settings';
import { speakersOf } from './speakers';
import { timeText } from './time/periods';

const stepEvery = 400;
const step = 10;

/** Changes a device, and tells the apps and the automations. */
export function change(house: House, device: Device, changes: Attributes) {
  const before = { ...device.state };
  Object.assign(device.state, changes);
  for (const message of messagesOf(device)) house.cloud.push(house, message);
  house.happen({ device, before });
  if (device.state.name === before.name) return;
  // Loudspeakers show what their player plays.
  for (const speaker of speakersOf(wholeOf(house), device))
    change(house, speaker, { name: device.state.name });
}

/** What a device notices by itself goes into the log, and some devices also keep the time of it. */
export function report(house: House, device: Device, changes: Attributes) {
  const words = wordsFrom(device, { ...device.state, ...changes });
  if (words && words !== wordsFrom(device, device.state)) noteDevice(house, device, words, byItself);
  const time = 'time' in device.state && { time: timeText(house.cloud.now(), 5) };
  change(house, device, { ...changes, ...time });
}

/** Moves a motor in steps and reports each. A newer command or a pause stops it. */
function travel(house: House, device: Device, positions: readonly string[], to: number) {
  const motion = (device.motion = { to });
  const move = () => {
    if (device.motion !== motion) return;
    const moved = Object.fromEntries(
      positions.map((name) => {
        const from = Number(device.state[name]);
        return [name, from < to ? Math.min(from + step, to) : Math.max(from - step, to)];
      }),
    );
    change(house, device, moved);
    if (positions.some((name) => device.state[name] !== to)) house.cloud.after(stepEvery, move);
  };
  house.cloud.after(stepEvery, move);
}

/** Repeats the kind's `step` until it has nothing more to do, or a newer command has set another `motion`. */
function goOn(house: House, device: Device, motion = (device.motion = { to: 0 })) {
  const changes = device.motion === motion && kinds[device.type].step?.(device.state);
  if (!changes) return;
  change(house, device, changes);
  house.cloud.after(stepEvery, () => goOn(house, device, motion));
}

/** Converts a value to the attribute's type, within the bounds of the kind and of a lamp's driver. */
function fitting(device: Device, name: string, value: unknown): Attribute {
  const { type, state } = device;
  if (!Object.hasOwn(state, name)) throw new Error(`a ${type} has no ${name}`);
  if (value === undefined || typeof value === 'object') throw new Error(`${name}: a plain value expected`);
  if (typeof state[name] !== 'number') return value as Attribute;
  const number = String(value).trim() ? Number(value) : NaN;
  if (!Number.isFinite(number)) throw new Error(`${name}: a number expected, got ${value}`);
  const [min, max] = kinds[type].range?.[name] ?? [-Infinity, Infinity];
  const limit = name === 'light' ? driverOf(device).maxLev : max;
  return Math.min(max, limit, Math.max(min, number));
}

/** Converts each value to one that the device can have. */
export const fitted = (device: Device, changes: Record<string, unknown>): Attributes =>
  Object.fromEntries(Object.entries(changes).map(([name, value]) => [name, fitting(device, name, value)]));

/** Cancel the timers that switch devices off after their longest time. */
const ends = new WeakMap<Device, () => void>();

/** Starts the time anew after which the device switches itself off, if it has one. */
function limitTime(house: House, device: Device) {
  const { power = 'status' } = kinds[device.type];
  ends.get(device)?.();
  if (!device.longestOn || !Number(device.state[power])) return;
  const switchOff = () => void command(house, device, { [power]: 0 }, byItself);
  ends.set(device, house.cloud.after(device.longestOn * 60_000, switchOff));
}

/** The lamp groups of a lighting gateway show what their lamps do now. */
export function followLamps(house: House, gateway: Gateway | undefined) {
  for (const group of gateway ? groupsOn(house, gateway) : []) {
    const { light } = group.state;
    const changes = stateOfLamps(house, group);
    if (changes.light === undefined || changes.light === light) continue;
    // The group returns to this brightness when it's switched on.
    group.lastLight = Number(light) || group.lastLight;
    change(house, group, changes);
  }
}

/**
 * Every command to a device goes through here, from cards, panels, scenes and the local gateway alike. `fields` are
 * attributes to change, or whatever else the kind understands. Returns false if the device is offline or locked.
 */
export function command(house: House, device: Device, fields: Attributes, origin = byApp()): boolean {
  const isDone = obey(house, device, fields, origin);
  followLamps(wholeOf(house), gatewayOf(house, device));
  return isDone;
}

function obey(house: House, device: Device, fields: Attributes, origin: Origin): boolean {
  if (!device.online) return false;
  const { motor, power = 'status', command: translate, locked } = kinds[device.type];
  const wasOn = Number(device.state[power]) > 0;
  const { [motor?.command ?? '']: motion, ...others } = fields;
  // Fields that aren't attributes are checked by the kind's own `command`.
  const checked = Object.entries(others).map(([name, value]) => [
    name,
    Object.hasOwn(device.state, name) ? fitting(device, name, value) : value,
  ]);
  const asked: Attributes = Object.fromEntries(checked);
  const changes = fitted(device, translate ? translate(asked, device) : asked);
  if (locked?.(device.state, changes)) return false;

  noteDevice(house, device, wordsOf(device, { ...fields, ...asked }), origin);
  // Remotes send without an answer, so the command counts as done even if the device doesn't understand it.
  if (!isUnderstood(device) || !isPaired(device)) return true;
  if (motor && (motion !== undefined || motor.positions.some((name) => name in changes))) {
    device.motion = undefined;
    if (Number(motion) === 1) travel(house, device, motor.positions, motor.open);
    if (Number(motion) === 2) travel(house, device, motor.positions, 100 - motor.open);
  }
  if (Object.keys(changes).length) change(house, device, changes);
  if (kinds[device.type].step) goOn(house, device);
  if (Number(device.state[power]) > 0 !== wasOn) limitTime(house, device);
  // The command reaches all lamps of a group, even those that the sender may not see.
  for (const lamp of membersOf(wholeOf(house), device)) {
    const known = Object.entries(changes).filter(([name]) => name in lamp.state);
    if (known.length) obey(wholeOf(house), lamp, Object.fromEntries(known), origin);
  }
  const code = codeFrom(device, fields);
  if (code) send(wholeOf(house), code, origin);
  return true;
}

/** What a remote's key sends. Devices of the house report the change; other appliances only change their state. */
export function send(house: House, { to, effect }: Code, origin: Origin) {
  const fields = effect(to.state);
  const device = house.devices.find((each) => each === to);
  if (!device) Object.assign(to.state, fields);
  else if (Object.keys(fields).length) command(house, device, fields, origin);
}

/**
 * The quick control on a device's card: on and off, or a value. Lists of gateways send levels as `status`, which for a
 * motor counts how far it is closed.
 */
export function quickControl(
  house: House,
  device: Device,
  { status, value }: { status?: number; value?: number },
  origin = byApp(),
) {
  const { item, power = 'status', level, motor } = kinds[device.type];
  if (status !== undefined && level && (status > 1 || !(power in device.state))) {
    return command(house, device, { [level]: motor?.open ? 100 - status : status }, origin);
  }
  if (status !== undefined) return command(house, device, { [power]: status }, origin);
  return command(house, device, { [item === 'media' ? 'number' : (level ?? 'value')]: value! }, origin);
}

/** Runs a function now, or after some seconds. */
function afterwards(house: House, seconds: number, run: () => void) {
  if (seconds) house.cloud.after(seconds * 1000, run);
  else run();
}

export function perform(house: House, action: Action, origin: Origin) {
  if ('message' in action) {
    tellHouse(house, {
      title: origin.business ?? '',
      content: action.message,
      isSilent: action.ways[0] !== '1',
    });
  } else if ('device' in action) {
    const device = find(house.devices, action.device);
    for (const [name, { to, after }] of Object.entries(action.set)) {
      if (device) afterwards(house, after, () => void command(house, device, { [name]: to }, origin));
    }
  } else {
    afterwards(house, action.after, () => {
      if ('scene' in action) {
        const scene = find(house.scenes, action.scene);
        if (scene) runScene(house, scene, origin);
      } else {
        const automation = find(house.automations, action.automation);
        if (automation) automation.active = action.isOn;
      }
    });
  }
}

export function runScene(seen: House, scene: Scene, origin = byApp()) {
  // A scene also sets devices that the person who runs it may not see.
  const house = wholeOf(seen);
  noteScene(house, scene, origin);
  for (const automation of house.automations) {
    automation.active = scene.automations[automation.id] ?? automation.active;
  }
  scene.actions.forEach((action) => perform(house, action, ofScene(scene, origin)));
  house.happen({ scene: scene.id });
}

export function runAutomation(house: House, automation: Automation) {
  const { name, isTold, actions } = automation;
  noteAutomation(house, automation);
  actions.forEach((action) => perform(house, action, ofAutomation(automation)));
  if (isTold) tellHouse(house, { title: '智能执行', content: `“${name}”已执行。` });
}

/** Resets a device to its factory settings, but keeps its name and room. */
function restore(house: House, device: Device) {
  const { state, extra } = kinds[device.type];
  const settings: Partial<Settings> = settingsOf(device);
  for (const name of Object.keys(settings)) delete settings[name as keyof Settings];
  Object.assign(settings, newSettings(device));
  device.extra = structuredClone({ ...extra });
  device.longestOn = undefined;
  change(house, device, state);
  limitTime(house, device);
  followLamps(house, gatewayOf(house, device));
}

/** Sets a property that devices of every kind have. */
export function setDevice(house: House, device: Device, property: string, value: unknown) {
  if (property === 'name') device.name = String(value);
  else if (property === 'roomId') device.room = find(house.rooms, value) ?? device.room;
  else if (property === 'ishidden') device.hidden = Boolean(Number(value));
  else if (property === 'naturalClassification') device.category = value as Device['category'];
  else if (property === 'restoreFactory') restore(house, device);
  else if (property === 'longestopen') {
    device.longestOn = Number(value);
    limitTime(house, device);
  } else keepSetting(device, property, value);
}
