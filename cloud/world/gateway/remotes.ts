import { part } from '../part';
import type { Device, House } from '../house';
import type { Attributes } from '../kinds';

/** How a key changes the state of the device that it controls. */
export type Effect = (state: Attributes) => Attributes;

/** What a remote controls: a device of the house, or an appliance that is in no network. */
type Appliance = Pick<Device, 'name' | 'state'>;

/** What a key sends: the effect that it has on an appliance. */
export interface Code {
  to: Appliance;
  effect: Effect;
}

export interface RemoteKey {
  /** The key's number on its remote. */
  btn: number;
  name?: string;
  /** Missing until the key has learned something to send. */
  code?: Code;
  isHidden?: boolean;
}

interface Remote {
  style: number;
  keys: RemoteKey[];
  /** Keys that people have added. */
  custom: RemoteKey[];
}

/** The keys of a device that only sends what they have learned, such as a universal remote. */
export const remoteOf = part((_device: Device): Remote => ({ style: 1, keys: [], custom: [] }));

export const keyOf = (device: Device, btn: unknown) => {
  const { keys, custom } = remoteOf(device);
  return [...keys, ...custom].find((key) => key.btn === Number(btn));
};

const numbers = part((_device: Device) => ({ highest: 0 }));

/** The highest number that a key of the device has, or had in any of its styles. */
function highestNumber(device: Device) {
  const { keys, custom } = remoteOf(device);
  const known = numbers(device);
  return (known.highest = Math.max(known.highest, ...[...keys, ...custom].map(({ btn }) => btn)));
}

/** Numbers of removed keys aren't used again, since scenes and timers may still name them. */
export function addKey(device: Device, nameOf: (btn: number) => string): RemoteKey {
  const btn = highestNumber(device) + 1;
  const key = { btn, name: nameOf(btn) };
  remoteOf(device).custom.push(key);
  highestNumber(device);
  return key;
}

export function removeKey(device: Device, key: RemoteKey) {
  highestNumber(device);
  const remote = remoteOf(device);
  remote.custom = remote.custom.filter((each) => each !== key);
}

/** The code of the key that a command presses. Which field names the key depends on the type of remote. */
export const codeFrom = (device: Device, { btn, number = btn, status }: Attributes) =>
  keyOf(device, device.type === 'ble-scene-device' ? status : number)?.code;

/** The family's old remotes, and the appliances in no network that only those control. */
export const belongings = part((_house: House) => ({
  appliances: [] as Appliance[],
  remotes: [] as { name: string; keys: (RemoteKey & { code: Code })[] }[],
}));

export interface RemoteRow {
  name: string;
  controls: string;
  /** The style of a controller or remote. */
  style?: number;
  templateId?: number;
  /** Effects in the order of the keypad's keys. */
  keys?: Effect[];
  /** Effects of keys that people added, by their names. */
  named?: Record<string, Effect>;
  renamed?: Record<number, string>;
  /** Names of keys that only the old remote has: on this device they have learned nothing. */
  unlearned?: string[];
  isVibration?: boolean;
  /** "OTHER": its controller has no keys but those that people add. */
  brand?: string;
}

/** Gives the remotes in the house the keys that they have learned from the family's old remotes. */
export function teach(house: House, rows: RemoteRow[], appliances: Record<string, Attributes>) {
  const own = belongings(house);
  own.appliances = Object.entries(appliances).map(([name, state]) => ({ name, state: { ...state } }));
  const called = (wanted: string) =>
    [...house.devices, ...own.appliances].find(({ name }) => name === wanted)!;
  for (const row of rows) {
    const { name, controls, style = 0, keys = [], named = {}, renamed = {}, unlearned = [], ...extra } = row;
    const remote = called(name) as Device;
    const effects = [...keys, ...Object.values(named)];
    const names = [...keys.map((_, place) => renamed[place]), ...Object.keys(named)];
    const all = effects.map((effect, place) => ({
      btn: place + 1,
      name: names[place],
      code: { to: called(controls), effect },
    }));
    own.remotes.push({ name, keys: all });
    const learned = all.map((key) =>
      unlearned.includes(String(key.name)) ? { ...key, code: undefined } : { ...key },
    );
    Object.assign(remote.extra, extra);
    Object.assign(remoteOf(remote), {
      style,
      keys: learned.slice(0, keys.length),
      custom: learned.slice(keys.length),
    });
  }
}
