import type { DoorPasswordEntry } from '../../src/contract/device/doors';
import { command } from './control';
import type { Device, House } from './house';
import { nextId } from './inventory';
import { part } from './part';

interface Code extends DoorPasswordEntry {
  id: number;
  /** The door that it opens. */
  door: number;
  password: string;
}

/** The codes for the keypads of a house's doors. */
const codesOf = part((house: House): Code[] =>
  house.devices
    .filter(({ type }) => type === 'door')
    .flatMap(({ id: door }) => [
      { id: nextId(house, 'devices'), door, name: '家人', createTime: 1767225600000, password: '200618' },
      { id: nextId(house, 'devices'), door, name: '保洁阿姨', createTime: 1772323200000, password: '715130' },
    ]),
);

/** Without what they are. */
export const passwordsOf = (house: House, { id }: Device): DoorPasswordEntry[] =>
  codesOf(house).flatMap(({ door, password, ...entry }) => (door === id ? entry : []));

/** Answers whether it is a new one. */
export function learnCode(house: House, { id: door }: Device, name: string, password: string) {
  const codes = codesOf(house);
  if (codes.some((code) => code.door === door && code.password === password)) return false;
  codes.push({ id: nextId(house, 'devices'), door, name, createTime: house.cloud.now(), password });
  return true;
}

/** Answers whether there was one. */
export function forgetCode(house: House, id: unknown) {
  const codes = codesOf(house);
  const place = codes.findIndex((code) => code.id === Number(id));
  return place >= 0 && Boolean(codes.splice(place, 1));
}

/** For tests: somebody types a code at the door, which opens if it knows it. */
export const keypadControls = (cloud: { houses: House[] }) => ({
  typeCode: ({ door: name, code }: { door: string; code: string }) =>
    cloud.houses.some((house) => {
      const door = house.devices.find((device) => device.name === name);
      const known = codesOf(house).find((each) => each.door === door?.id && each.password === code);
      const origin = { name: '密码', business: known?.name };
      return known !== undefined && command(house, door!, { type: 1, value: 1 }, origin);
    }),
});
