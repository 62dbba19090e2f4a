import { part } from '../part';
import { find, type Device, type House } from '../house';
import type { Attributes } from '../kinds';

/** What becomes of the device that is controlled. */
export type Effect = (state: Attributes) => Attributes;

export interface RemoteKey {
  /** What its remote counts it by. */
  btn: number;
  name?: string;
  /** None: it has nothing to send. */
  effect?: Effect;
  isHidden?: boolean;
}

interface Remote {
  /** The id of the device that hears it. */
  controls?: number;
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

export interface RemoteRow {
  name: string;
  controls: string;
  /** How a controller looks, or a remote. */
  style?: number;
  templateId?: number;
  /** In the order in which its keypad counts them; "" where one has learned nothing. */
  keys?: (Effect | '')[];
  /** By the names that people gave them. */
  named?: Record<string, Effect | ''>;
  renamed?: Record<number, string>;
  isVibration?: boolean;
}

/** Gives remotes that stand in the house their keys. */
export function teach(house: House, rows: RemoteRow[]) {
  const called = (name: string) => house.devices.find((device) => device.name === name)!;
  for (const { name, controls, style = 0, keys = [], named = {}, renamed = {}, ...extra } of rows) {
    const remote = called(name);
    const keyWith = (effect: Effect | '', index: number) => ({
      btn: index + 1,
      effect: effect || undefined,
      name: renamed[index],
    });
    Object.assign(remote.extra, extra);
    Object.assign(remoteOf(remote), {
      style,
      controls: called(controls).id,
      keys: keys.map(keyWith),
      custom: Object.entries(named).map(([name, effect], index) => ({
        ...keyWith(effect, keys.length + index),
        name,
      })),
    });
  }
}

/** What a pressed key makes another device do. */
export function sentBy(house: House, remote: Device, { btn }: Attributes) {
  const device = btn !== undefined && find(house.devices, remoteOf(remote).controls);
  const fields = device && keyOf(remote, btn)?.effect?.(device.state);
  return fields && Object.keys(fields).length > 0 && { device, fields };
}
