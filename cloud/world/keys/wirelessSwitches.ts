import { randomBytes } from 'node:crypto';
import { find, named, type House, type Room } from '../house';
import { nextId } from '../ids';
import { part } from '../part';
import { timeText } from '../time/periods';
import { doJob, jobFor, jobText } from './jobs';
import type { Job } from '../gateway/wallKeys';
import type { Press } from './wiredPanels';

interface Binding {
  id: number;
  /** The serial of the attempt in which the switch was bound. */
  serial: string;
  switch: string;
  press: Press;
  job: Job;
}

const ways = ['长按', '单击', '双击', '三击'];

/** Seconds for which gateways wait for the switch that is to be bound. */
const seconds = 20;

interface Attempt {
  serial: string;
  until: number;
  job: Job;
  /** The switch that was pressed, and the job that it already had. */
  pressed?: { switch: string; press: Press; before?: Job };
  isBound?: boolean;
}

/** The house's wireless switches by name, and what they do. */
const radioOf = part((_house: House) => ({
  switches: [] as { name: string; room: Room }[],
  bindings: [] as Binding[],
  attempt: undefined as Attempt | undefined,
  /** Whether somebody is at home to press a switch; false in tests, which press it themselves. */
  isLivedIn: false,
}));

/** Bindings whose scene or devices are still in the house. */
const bindingsIn = (house: House) =>
  radioOf(house).bindings.filter(({ job }) => jobText(house, job) !== undefined);

export const bindingsFor = (house: House, target: { scene: number } | { device: number }) =>
  bindingsIn(house).filter(({ job }) =>
    'scene' in job
      ? 'scene' in target && job.scene === target.scene
      : 'device' in target && job.devices.includes(target.device),
  );

export const roomOfSwitch = (house: House, name: string) =>
  radioOf(house).switches.find((each) => each.name === name)!.room;

const serialAt = (time: number) => {
  const second = String(new Date(time).getSeconds()).padStart(2, '0');
  return timeText(time, 5).replace(/\D/g, '') + second + randomBytes(2).toString('hex');
};

/** Each way of pressing a switch has one job, so a new one replaces the old. */
function bind(house: House, binding: Omit<Binding, 'id'>) {
  const radio = radioOf(house);
  const others = radio.bindings.filter(
    (each) => each.switch !== binding.switch || each.press !== binding.press,
  );
  radio.bindings = [...others, { ...binding, id: nextId(house, 'binding') }];
}

/** Somebody presses a switch: it does its job, or gets a new one if a gateway waits for a switch. */
export function pressSwitch(house: House, name: string, press: Press) {
  const { attempt } = radioOf(house);
  const before = bindingsIn(house).find((each) => each.switch === name && each.press === press)?.job;
  if (!attempt || attempt.pressed || house.cloud.now() > attempt.until) {
    if (before) doJob(house, before, { name: '无线开关', business: name });
    return;
  }
  attempt.pressed = { switch: name, press, before };
  attempt.isBound = !before;
  if (!before) bind(house, { serial: attempt.serial, switch: name, press, job: attempt.job });
}

/** Starts an attempt to bind a switch, and returns its serial. */
export function listen(house: House, job: Job) {
  const radio = radioOf(house);
  const now = house.cloud.now();
  const attempt: Attempt = { serial: serialAt(now), until: now + seconds * 1000, job };
  radio.attempt = attempt;
  if (radio.isLivedIn) {
    house.cloud.after(7000, () => {
      // Preferably a switch that has no job yet.
      const free = radio.switches.find(({ name }) => !bindingsIn(house).some((each) => each.switch === name));
      if (radio.attempt === attempt && !attempt.pressed)
        pressSwitch(house, (free ?? radio.switches[0]).name, 1);
    });
  }
  return attempt.serial;
}

/** The result of an attempt; an older one than the latest has failed. */
export function outcomeOf(house: House, serial: string) {
  const { attempt } = radioOf(house);
  if (attempt?.serial !== serial) return { status: 0 };
  const { pressed, isBound, until } = attempt;
  if (isBound) return { status: 1 };
  if (!pressed?.before) return { status: house.cloud.now() > until ? 0 : 2 };
  const before = jobText(house, pressed.before);
  return {
    status: 3,
    info: `“${pressed.switch}”${ways[pressed.press]}时已绑定${before}。是否改为新的功能？`,
  };
}

/** Gives the pressed switch the new job in place of its old one. Returns false if no switch was pressed. */
export function insist(house: House, serial: string) {
  const { attempt } = radioOf(house);
  if (attempt?.serial !== serial || !attempt.pressed) return false;
  const { pressed, job, isBound } = attempt;
  if (!isBound) bind(house, { serial, switch: pressed.switch, press: pressed.press, job });
  attempt.isBound = true;
  return true;
}

export function renewBinding(house: House, id: unknown) {
  const binding = find(bindingsIn(house), id);
  if (binding) binding.serial = serialAt(house.cloud.now());
  return Boolean(binding);
}

export function removeBinding(house: House, id: unknown) {
  const radio = radioOf(house);
  const binding = find(radio.bindings, id);
  radio.bindings = radio.bindings.filter((each) => each !== binding);
  return Boolean(binding);
}

export interface SwitchRow {
  name: string;
  room: string;
  /** The names of the scenes and devices that the switch runs, by the way of pressing. */
  runs?: Partial<Record<Press, string>>;
}

export function stickSwitches(house: House, rows: SwitchRow[]) {
  const serial = serialAt(house.since);
  for (const { name, room, runs = {} } of rows) {
    radioOf(house).switches.push({ name, room: named(house.rooms, room) });
    for (const [press, wanted] of Object.entries(runs))
      bind(house, { serial, switch: name, press: Number(press) as Press, job: jobFor(house, wanted) });
  }
}

/** From now on somebody at home presses a switch a few seconds after a gateway began to wait for one. */
export const moveIn = (house: House) => void (radioOf(house).isLivedIn = true);

/** For tests: presses the switch with this name. */
export const switchControls = (cloud: { houses: House[] }) => ({
  pressSwitch({ name, press = 1 }: { name: string; press?: Press }) {
    const house = cloud.houses.find((each) => radioOf(each).switches.some((row) => row.name === name));
    if (!house) throw new Error(`no switch ${name}`);
    pressSwitch(house, name, press);
  },
});
