import type { SmartCondition } from '../../src/contract/smart/smart';
import { addBox, boxesOf, devicesUnder, gatewayOf, gatewaysOf, type Gateway } from './gateway/gateways';
import {
  named,
  nowhere,
  type Action,
  type Automation,
  type Device,
  type DeviceRow,
  type House,
  type Scene,
} from './house';
import { followLamps } from './control';
import { nextId } from './ids';
import { kinds } from './kinds';
import { part } from './part';
import { keepTime } from './smart/rules';

export interface GatewayRow extends Omit<Gateway, 'id' | 'box' | 'room' | 'online' | 'serialNumber'> {
  serialNumber?: string;
  /** The name of its box; missing for the first box, which every house has. */
  box?: string;
  room?: string;
  /** Matches the types or names of the devices in the house that are connected to the gateway. */
  holds?: RegExp;
}

export function addDevice(house: House, [type, name, room, more]: DeviceRow) {
  const kind = kinds[type];
  const device: Device = {
    online: true,
    ...more,
    id: nextId(house, 'device'),
    name,
    type,
    room: room === undefined ? nowhere : named(house.rooms, room),
    state: { ...kind.state, ...more?.state },
    extra: structuredClone({ ...kind.extra, ...more?.extra }),
  };
  house.devices.push(device);
  return device;
}

export function addGateway(house: House, { box, room, holds, ...more }: GatewayRow) {
  const id = nextId(house, 'device');
  const gateway: Gateway = {
    serialNumber: `GW_${id}`,
    online: true,
    ...more,
    id,
    box: box ? (boxesOf(house).find(({ name }) => name === box) ?? addBox(house, box)) : boxesOf(house)[0],
    room: room ? named(house.rooms, room) : undefined,
  };
  gatewaysOf(house).push(gateway);
  for (const device of house.devices) {
    if (!device.gateway && (holds?.test(device.type) || holds?.test(device.name))) device.gateway = id;
  }
  return gateway;
}

export function addScene(house: House, fields: Omit<Scene, 'id' | 'automations'>) {
  const scene: Scene = { ...fields, id: nextId(house, 'scene'), automations: {} };
  house.scenes.push(scene);
  return scene;
}

const isOf = (device: Device) => (action: Action) => 'device' in action && action.device === device.id;
const asksFor =
  ({ id }: Device) =>
  ({ conditions, children }: Automation) =>
    [...conditions, ...children].some(({ deviceId }) => Number(deviceId) === id);

/** The scenes and automations that use the device. */
export function usesOf(house: House, device: Device) {
  const acts = ({ actions }: { actions: Action[] }) => actions.some(isOf(device));
  return {
    scenes: house.scenes.filter(acts),
    automations: house.automations.filter((each) => acts(each) || asksFor(device)(each)),
  };
}

/** Removed devices, which their gateway can still restore. */
export const disabledUnder = part((_gateway: Gateway): Device[] => []);

/** Removes a device from the house, its favourites, scenes and automations. */
export function removeDevice(house: House, device: Device) {
  const gateway = gatewayOf(house, device);
  if (gateway) disabledUnder(gateway).push(device);
  house.devices = house.devices.filter((each) => each !== device);
  house.favourites[1] = house.favourites[1].filter((id) => id !== device.id);
  for (const each of [...house.scenes, ...house.automations]) {
    each.actions = each.actions.filter((action) => !isOf(device)(action));
  }
  for (const automation of house.automations.filter(asksFor(device))) {
    const others = (list: SmartCondition[]) => list.filter(({ deviceId }) => Number(deviceId) !== device.id);
    automation.conditions = others(automation.conditions);
    automation.children = others(automation.children);
    keepTime(house, automation);
  }
  followLamps(house, gateway);
}

export function restoreDevice(house: House, gateway: Gateway, device: Device) {
  const disabled = disabledUnder(gateway);
  disabled.splice(disabled.indexOf(device), 1);
  // The device's room may have been removed meanwhile.
  if (!house.rooms.includes(device.room)) device.room = nowhere;
  device.online = gateway.online;
  house.devices.push(device);
  followLamps(house, gateway);
}

/** Removes a gateway and all devices connected to it. */
export function removeGateway(house: House, gateway: Gateway) {
  const gateways = gatewaysOf(house);
  const place = gateways.indexOf(gateway);
  if (place >= 0) gateways.splice(place, 1);
  // Without a gateway, lighting groups no longer follow their lamps: automations would take them for switched off.
  for (const device of devicesUnder(house, gateway)) removeDevice(house, device);
}
