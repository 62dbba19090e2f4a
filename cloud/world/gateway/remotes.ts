import { part } from '../part';
import type { Device, House } from '../house';
import type { Attributes } from '../kinds';

/** What becomes of the device that is controlled. */
export type Effect = (state: Attributes) => Attributes;

/** What obeys a remote: a device of the house, or something that is in no network. */
type Appliance = Pick<Device, 'name' | 'state'>;

/** What a key sends. */
export interface Code {
  to: Appliance;
  effect: Effect;
}

export interface RemoteKey {
  /** What its remote counts it by. */
  btn: number;
  name?: string;
  /** None: it has nothing to send. */
  code?: Code;
  isHidden?: boolean;
}

interface Remote {
  style: number;
  keys: RemoteKey[];
  /** Those that people have added. */
  custom: RemoteKey[];
}

/** Of a device that only sends what its keys are set to. */
export const remoteOf = part((_device: Device): Remote => ({ style: 1, keys: [], custom: [] }));

export const keyOf = (device: Device, btn: unknown) => {
  const { keys, custom } = remoteOf(device);
  return [...keys, ...custom].find((key) => key.btn === Number(btn));
};

const numbers = part((_device: Device) => ({ highest: 0 }));

/** That a key of the device has, or had in any of its styles. */
function highestNumber(device: Device) {
  const { keys, custom } = remoteOf(device);
  const known = numbers(device);
  return (known.highest = Math.max(known.highest, ...[...keys, ...custom].map(({ btn }) => btn)));
}

/** What still names a key that is gone must not meet another one: each gets a number of its own. */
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

/** What a command presses: each kind of remote names the key in its own way. */
export const codeFrom = (device: Device, { btn, number = btn, status }: Attributes) =>
  keyOf(device, device.type === 'ble-scene-device' ? status : number)?.code;

/** What lies on the family's tables, and what only that switches. */
export const belongings = part((_house: House) => ({
  appliances: [] as Appliance[],
  remotes: [] as { name: string; keys: (RemoteKey & { code: Code })[] }[],
}));

export interface RemoteRow {
  name: string;
  controls: string;
  /** How a controller looks, or a remote. */
  style?: number;
  templateId?: number;
  /** In the order in which its keypad counts them. */
  keys?: Effect[];
  /** By the names that people gave them. */
  named?: Record<string, Effect>;
  renamed?: Record<number, string>;
  /** The names of those that only the real remote has: here they have learned nothing. */
  unlearned?: string[];
  isVibration?: boolean;
  /** "OTHER": its controller has no keys but those that people add. */
  brand?: string;
}

/** Gives remotes that stand in the house their keys, as they were learned from those that the family has. */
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
