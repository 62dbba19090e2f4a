import type { BodyOf } from '../../src/contract';
import { part } from './part';
import { find, type Device, type House, type Member, type Scene } from './house';
import { nextId } from './ids';
import { isHost } from './members';

export interface Share {
  id: number;
  /** Part of the shared card's address, which gives access. */
  uuid: string;
  by: Member;
  type: BodyOf<'addShare'>['type'];
  thing: number;
  name: string;
  created: number;
  start: number;
  end: number;
  isOn: boolean;
}

const allOf = part((_house: House): Share[] => []);

/** Shares end when whoever made them may no longer share. */
export const sharesOf = (house: House) => allOf(house).filter(({ by }) => isHost(house, by));

export function addShare(house: House, fields: Omit<Share, 'id' | 'name'>) {
  const id = nextId(house, 'share');
  // Ids go up from a multiple of 1000, so this numbers the shares from 1.
  allOf(house).push({ ...fields, id, name: `微信分享${id % 1000}` });
}

export const removeShare = (house: House, share: Share) =>
  void allOf(house).splice(allOf(house).indexOf(share), 1);

interface Shared {
  name: string;
  devices: Device[];
  scenes: Scene[];
}

/** What a share gives its guest; undefined once the shared thing is gone. */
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
