import { command } from './control';
import { named, type Device, type House, type Member } from './house';
import { nextId } from './ids';
import type { Origin } from './journal';
import { isAtHome } from './members';
import { part } from './part';
import { dayFrom } from './time/periods';

/** The ways to open a door, with their names in the log. */
const readers = { code: '密码', card: 'IC卡', finger: '指纹' };
export type Reader = keyof typeof readers;

export interface Pass {
  id: number;
  reader: Reader;
  name: string;
  /** The code itself, or the number that the lock gave a card or finger. */
  number: string;
  /** The member who registered it. */
  by?: Member;
  /** When it was registered. Times are epoch milliseconds. */
  since?: number;
  /** Left out if the pass is valid forever. */
  start?: number;
  end?: number;
}

const locks = part((device: Device) => ({
  lockData: `${device.serialNumber}/factory`,
  lockMac: '',
  passes: [] as Pass[],
  /** Cancels the timer that locks the door again. */
  stay: () => {},
}));

export const keyOf = (device: Device) => {
  const { lockData, lockMac } = locks(device);
  return { lockData, lockMac };
};

/** Initializing a lock gives it a new key, and it no longer obeys the old one. */
export const fitKey = (device: Device, key: { lockData: string; lockMac: string }) =>
  void Object.assign(locks(device), key);

/** Passes end with the membership of whoever registered them. */
export const passesOf = (house: House, device: Device, reader: Reader) =>
  locks(device).passes.filter((pass) => pass.reader === reader && pass.by && isAtHome(house, pass.by));

export function addPass(device: Device, pass: Omit<Pass, 'id'>) {
  locks(device).passes.push({ ...pass, id: nextId(device, 'pass') });
}

export function removePass(device: Device, pass: Pass) {
  const lock = locks(device);
  lock.passes = lock.passes.filter((each) => each !== pass);
}

/** Opens or locks the door. An open one locks itself after its time, counted from the last opening. */
export function turnLock(house: House, device: Device, isOpen: boolean, origin: Origin): boolean {
  const lock = locks(device);
  if (!command(house, device, { lockState: isOpen ? 1 : 0 }, origin)) return false;
  lock.stay();
  const seconds = Number(device.state.autoLockTime);
  const close = () => void command(house, device, { lockState: 0 }, { name: '自动闭锁' });
  lock.stay = isOpen && seconds >= 0 ? house.cloud.after(seconds * 1000, close) : () => {};
  return true;
}

/** Somebody tries a pass at the door; returns whether it opened. */
function tryPass(house: House, device: Device, reader: Reader, number: unknown): boolean {
  const now = house.cloud.now();
  const pass = passesOf(house, device, reader).find(
    ({ number: known, start = 0, end = Infinity }) => known === String(number) && now >= start && now < end,
  );
  if (!pass) return false;
  const origin = { name: readers[reader], business: pass.name };
  // Locks of this type have modes, and stay open until somebody locks them.
  return device.type === 'door'
    ? command(house, device, { type: 1, value: 1 }, origin)
    : turnLock(house, device, true, origin);
}

export const lockControls = (cloud: { houses: House[] }) => ({
  /** Somebody at the named lock types a code, or holds a card or finger to it, given by its number. */
  tryLock({ lock, ...tried }: { lock: string } & Partial<Record<Reader, string | number>>): boolean {
    const house = cloud.houses.find(({ devices }) => devices.some(({ name }) => name === lock));
    if (!house) throw new Error(`no lock is called ${lock}`);
    return Object.entries(tried).some(([reader, number]) =>
      tryPass(house, named(house.devices, lock), reader as Reader, number),
    );
  },
});

/** A pass; a temporary one is valid from one hour to another, `days` after today. */
export type PassRow = [
  reader: Reader,
  name: string,
  number: string,
  days?: number,
  from?: number,
  to?: number,
];

export function furnishLock(house: House, lock: string, mac: string, passes: PassRow[]) {
  const device = named(house.devices, lock);
  fitKey(device, { ...keyOf(device), lockMac: mac });
  for (const [reader, name, number, days, from = 0, to = 0] of passes) {
    const at = (hour: number) => dayFrom(house.cloud.now(), days) + hour * 3_600_000;
    const hours = days === undefined ? undefined : { start: at(from), end: at(to) };
    addPass(device, { reader, name, number, since: house.since + 35_000_000, ...hours });
  }
}

/** The passes that a furnished house comes with belong to its owner. */
export function ownPasses({ devices }: House, owner: Member) {
  for (const pass of devices.flatMap((device) => locks(device).passes)) pass.by = owner;
}
