import { command } from './control';
import type { Device, House, Member } from './house';
import { nextId } from './ids';
import { named } from './inventory';
import type { Origin } from './journal';
import { isAtHome } from './members';
import { part } from './part';
import { dayFrom } from './time/periods';

/** What opens a door, by what its lock reads. */
const readers = { code: '密码', card: 'IC卡', finger: '指纹' };
export type Reader = keyof typeof readers;

export interface Pass {
  id: number;
  reader: Reader;
  name: string;
  /** What is typed, or under which number the lock knows it. */
  number: string;
  /** Who has registered it. */
  by?: Member;
  /** When it was registered. Times are epoch milliseconds. */
  since?: number;
  /** None: for ever. */
  start?: number;
  end?: number;
}

const locks = part((device: Device) => ({
  lockData: `${device.serialNumber}/factory`,
  lockMac: '',
  passes: [] as Pass[],
  /** Takes the moment off the clock at which it locks itself. */
  stay: () => {},
}));

export const keyOf = (device: Device) => {
  const { lockData, lockMac } = locks(device);
  return { lockData, lockMac };
};

/** After its initialisation it obeys another key. */
export const fitKey = (device: Device, key: { lockData: string; lockMac: string }) =>
  void Object.assign(locks(device), key);

/** None of those who have left the house. */
export const passesOf = (house: House, device: Device, reader: Reader) =>
  locks(device).passes.filter((pass) => pass.reader === reader && pass.by && isAtHome(house, pass.by));

export function addPass(device: Device, pass: Omit<Pass, 'id'>) {
  locks(device).passes.push({ ...pass, id: nextId(device, 'pass') });
}

export function removePass(device: Device, pass: Pass) {
  const lock = locks(device);
  lock.passes = lock.passes.filter((each) => each !== pass);
}

/** It locks itself again after its time, counted from the last opening. */
export function turnLock(house: House, device: Device, isOpen: boolean, origin: Origin): boolean {
  const lock = locks(device);
  if (!command(house, device, { lockState: isOpen ? 1 : 0 }, origin)) return false;
  lock.stay();
  const seconds = Number(device.state.autoLockTime);
  const close = () => void command(house, device, { lockState: 0 }, { name: '自动闭锁' });
  lock.stay = isOpen && seconds >= 0 ? house.cloud.after(seconds * 1000, close) : () => {};
  return true;
}

/** Somebody stands at the door: answers whether it opened. */
function tryPass(house: House, device: Device, reader: Reader, number: unknown): boolean {
  const now = house.cloud.now();
  const pass = passesOf(house, device, reader).find(
    ({ number: known, start = 0, end = Infinity }) => known === String(number) && now >= start && now < end,
  );
  if (!pass) return false;
  const origin = { name: readers[reader], business: pass.name };
  // One with modes stays open until somebody locks it.
  return device.type === 'door'
    ? command(house, device, { type: 1, value: 1 }, origin)
    : turnLock(house, device, true, origin);
}

export const lockControls = (cloud: { houses: House[] }) => ({
  /** At the lock of that name somebody types a code, or holds a card or a finger to it: its number there. */
  tryLock({ lock, ...tried }: { lock: string } & Partial<Record<Reader, string | number>>): boolean {
    const house = cloud.houses.find(({ devices }) => devices.some(({ name }) => name === lock));
    if (!house) throw new Error(`no lock is called ${lock}`);
    return Object.entries(tried).some(([reader, number]) =>
      tryPass(house, named(house.devices, lock), reader as Reader, number),
    );
  },
});

/** A pass of a lock; one for a time holds between two hours, so many days from today. */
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

/** What a house was furnished with is its owner's. */
export function ownPasses({ devices }: House, owner: Member) {
  for (const pass of devices.flatMap((device) => locks(device).passes)) pass.by = owner;
}
