import type { DaliDeviceRecord, DaliGroupRecord } from '../../../src/contract/gateway/dali';
import { part } from '../part';
import { devicesUnder, gatewayOf, type Gateway } from './gateways';
import type { Device, House, DeviceRow } from '../house';
import type { Attributes } from '../kinds';
import { card, deviceRecord } from '../records';

/** The settings in a lamp's DALI driver. */
interface Driver {
  /** 0 to 63; missing until the gateway assigns one. Two lamps may have the same. */
  address?: number;
  /** Numbers of the groups that the lamp belongs to, 1 to 16. */
  groups: number[];
  /** Milliseconds until the driver answers. */
  answersIn: number;
  /** Brightness after a power failure, and the highest brightness, both in percent. */
  powerOn: number;
  maxLev: number;
  /** How slowly it dims, 0 to 15. */
  fadetLev: number;
}

export const driverOf = part((_lamp: Device): Driver => ({
  groups: [],
  answersIn: 300,
  powerOn: 100,
  maxLev: 100,
  fadetLev: 4,
}));

/** A group is a device, too. Its number on the bus is 1 to 16; for lamps it is 0. */
export const groupNumber = part((_group: Device) => ({ is: 0 }));

export const isGroup = (device: Device) => groupNumber(device).is > 0;

export const lampsOn = (house: House, gateway: Gateway) =>
  devicesUnder(house, gateway).filter((device) => !isGroup(device));
export const groupsOn = (house: House, gateway: Gateway) => devicesUnder(house, gateway).filter(isGroup);

/** The lamps that obey a group; none for other devices. */
export function membersOf(house: House, group: Device) {
  const gateway = isGroup(group) && gatewayOf(house, group);
  if (!gateway) return [];
  return lampsOn(house, gateway).filter((lamp) => driverOf(lamp).groups.includes(groupNumber(group).is));
}

/** A group is on while any of its lamps is, as bright as the brightest. It keeps its state while none can answer. */
export function stateOfLamps(house: House, group: Device): Attributes {
  const lamps = membersOf(house, group).filter(({ online }) => online);
  if (!lamps.length) return {};
  const light = Math.max(...lamps.map(({ state }) => (Number(state.status) ? Number(state.light) : 0)));
  return { status: light > 0 ? 1 : 0, light };
}

interface NewLamp extends Partial<Driver> {
  row: DeviceRow;
}

/** Lamps on the wire that no search has found yet. */
export const newLamps = part((_gateway: Gateway) => ({ waiting: [] as NewLamp[] }));

export interface BusRows {
  /** Names in the order of the groups' numbers. */
  groups: string[];
  /** By the lamps' names. */
  drivers: Record<string, Partial<Driver>>;
  waiting: NewLamp[];
}

/** Connects lamps and groups that are already in the house to the gateway's bus. */
export function wire(house: House, gateway: Gateway, rows: BusRows) {
  const { groups, drivers, waiting } = structuredClone(rows);
  for (const device of devicesUnder(house, gateway)) {
    groupNumber(device).is = groups.indexOf(device.name) + 1;
    if (!isGroup(device)) Object.assign(driverOf(device), drivers[device.name]);
  }
  for (const group of groupsOn(house, gateway)) Object.assign(group.state, stateOfLamps(house, group));
  newLamps(gateway).waiting = waiting;
}

/** A lamp or a group, as its gateway's screens show it. */
export function busRecord(house: House, device: Device, origin: string): DaliDeviceRecord {
  const { dayImg, nightImg, ...record } = deviceRecord(house, device, origin);
  return {
    ...record,
    name: device.name,
    deviceIsOnLine: device.online ? 0 : 1,
    isSwitch: 1,
    value: card(device).status ?? 0,
    dayIcon: dayImg,
    nightIcon: nightImg,
  };
}

export const groupRecord = (house: House, group: Device, origin: string): DaliGroupRecord => ({
  ...busRecord(house, group, origin),
  subAttributeTypeName: group.type,
  deviceIndex: groupNumber(group).is,
});
