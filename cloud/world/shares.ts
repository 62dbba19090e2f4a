import type { BodyOf } from '../../src/contract';
import { part } from './part';
import { find, type Device, type House, type Scene } from './house';

export interface Share {
  id: number;
  /** Known to whoever has the card. */
  uuid: string;
  type: BodyOf<'addShare'>['type'];
  thing: number;
  name: string;
  created: number;
  start: number;
  end: number;
  isOn: boolean;
}

export const sharesOf = part((_house: House): Share[] => []);

interface Shared {
  name: string;
  devices: Device[];
  scenes: Scene[];
}

/** What a guest gets to use; nothing once the thing is gone. */
export function sharedThing(
  house: House,
  { type, thing }: Pick<Share, 'type' | 'thing'>,
): Shared | undefined {
  const devices = house.devices.filter(({ hidden }) => !hidden);
  const { name, scenes } = house;
  if (type === 4) return thing === house.id ? { name, devices, scenes } : undefined;
  const found = find<Device | Scene | House['rooms'][number]>(
    { 1: house.devices, 2: house.scenes, 3: house.rooms }[type],
    thing,
  );
  if (!found) return undefined;
  const isIn = ({ id, room }: Device | Scene) => (type === 3 ? room === found : id === thing);
  return {
    name: found.name,
    devices: type === 2 ? [] : devices.filter(isIn),
    scenes: type === 1 ? [] : scenes.filter(isIn),
  };
}
