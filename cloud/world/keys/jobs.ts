import { attributesOf } from '../attributes';
import { command, runScene } from '../control';
import { find, named, type Device, type House } from '../house';
import type { Origin } from '../journal';
import { wholeOf } from '../part';
import { switchOf, turn } from './wiredPanels';
import { wallKeysOf, type Job, type WallKey } from '../gateway/wallKeys';

/** What a single press can do with a device: toggle it, or always set the same one of its few states. */
export function worksOf(device: Device) {
  const { executeKey = '', value = [] } =
    attributesOf(device).find(({ value = [] }) => value.length <= 3) ?? {};
  const states = value.map(({ id, text }) => ({
    code: `${executeKey}-${id}`,
    text,
    set: { [executeKey]: id },
  }));
  return states.length > 1 ? [{ code: executeKey, text: '切换', set: undefined }, ...states] : states;
}

export function workOf(device: Device, code: unknown) {
  const works = worksOf(device);
  return works.find((work) => work.code === code) ?? works.at(0);
}

/** A job in words; undefined once its scene or devices have left the house. */
export function jobText(house: House, job: Job): string | undefined {
  if ('scene' in job) {
    const scene = find(house.scenes, job.scene);
    return scene && `场景: ${scene.name}`;
  }
  const devices = job.devices.flatMap((id) => find(house.devices, id) ?? []);
  const work = job.work && devices.length ? ` ${workOf(devices[0], job.work)?.text}` : '';
  return devices.length ? `设备: ${devices.map(({ name }) => name).join('、')}${work}` : undefined;
}

export function doJob(house: House, job: Job, origin: Origin) {
  if ('scene' in job) {
    const scene = find(house.scenes, job.scene);
    if (scene) runScene(house, scene, origin);
    return;
  }
  const devices = job.devices.flatMap((id) => find(house.devices, id) ?? []);
  // Several devices toggle together: all off if any is on.
  const isOn = devices.some((device) => switchOf(device).isOn);
  for (const device of devices) {
    const set = job.work && workOf(device, job.work)?.set;
    if (set) command(house, device, set, origin);
    else turn(house, device, undefined, origin, !isOn);
  }
}

/** Returns false if the panel is offline. */
export function pressWallKey(seen: House, panel: Device, key: WallKey) {
  if (!panel.online) return false;
  const job = key.load ? { devices: [key.load] } : key.job;
  // A key also does what the person who presses it may not see.
  if (job) doJob(wholeOf(seen), job, { name: '按键面板', business: panel.name });
  return true;
}

/** The job that runs the scene with this name, or toggles the device with it. */
export function jobFor(house: House, name: string): Job {
  const scene = house.scenes.find((each) => each.name === name);
  return scene ? { scene: scene.id } : { devices: [named(house.devices, name).id] };
}

export interface WallKeyRow {
  name: string;
  /** The name of the scene or device that the key runs, or of the device wired to it. */
  runs?: string;
  load?: string;
}

/** Gives the panels of a furnished house their keys. */
export function labelWallKeys(house: House, panels: Record<string, WallKeyRow[]>) {
  for (const [name, rows] of Object.entries(panels)) {
    const panel = named(house.devices, name);
    const keys = rows.map(({ name, runs, load }, index): WallKey => ({
      id: panel.id * 100 + index + 1,
      name,
      ...(load && { load: named(house.devices, load).id }),
      ...(runs && { job: jobFor(house, runs) }),
    }));
    wallKeysOf(panel).push(...keys);
  }
}
