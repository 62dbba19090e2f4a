import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import type { SmartCondition } from '../../../src/contract/smart/smart';
import type { Repeat } from '../../../src/utils/repeat';
import { part } from '../part';
import { addBox, boxesOf, gatewaysOf, type Gateway } from '../gateway/gateways';
import { nowhere, type Action, type Automation, type Device, type House, type Scene } from '../house';
import { kinds, type Attributes } from '../kinds';
import { dayFrom, monthFrom } from '../time/periods';
import { addAutomation } from '../smart/rules';
import { addTimer } from '../timers';

export type RoomRow = [name: string, floor: number, picture: string];

export type DeviceRow = [
  type: DeviceTypeName,
  name: string,
  /** None: it has no place yet. */
  room: string | undefined,
  /** Attributes and extra fields are laid over those of the kind. */
  more?: Partial<Omit<Device, 'id' | 'name' | 'type' | 'room'>>,
];

export interface GatewayRow extends Omit<Gateway, 'id' | 'box' | 'room' | 'online' | 'serialNumber'> {
  serialNumber?: string;
  /** None: the first one, which every house has. */
  box?: string;
  room?: string;
  /** The types or names of the devices that stand in the house already and are connected to it. */
  holds?: RegExp;
}

/** A device and its attributes, or a scene by its name alone; `after` in seconds. */
export type StepRow = [name: string, set?: Attributes, after?: number];

export interface SceneRow {
  name: string;
  picture: string;
  /** When the household usually runs it. */
  hour?: number;
  /** None: the whole house. */
  room?: string;
  steps: StepRow[];
  /** Automations that it enables or disables, by name. */
  automations?: Record<string, boolean>;
  mistakeLock?: boolean;
  favourite?: boolean;
}

/** What a device, or else the weather or the clock must be like. */
export type ConditionRow = [device: string, id: string, value?: string] | SmartCondition;

export interface AutomationRow {
  name: string;
  room: string;
  /** All of them. */
  when: ConditionRow[];
  steps: StepRow[];
  /** The first way is a notification on phones. */
  message?: string;
  isTold?: boolean;
  /** When something usually set it off, before anybody looked. */
  hour?: number;
  off?: boolean;
  /** Holds from the first of these months to the end of the other: of this year, or counted from now. */
  months?: { from: number; to: number; counted?: 'from now' };
  favourite?: boolean;
}

/** Of a device with what it sets, or of a scene by its name alone. */
export interface TimerRow extends Partial<Repeat> {
  /** "HH:mm". */
  time: string;
  name: string;
  set?: Attributes;
  off?: boolean;
}

export interface HouseRows {
  rooms: RoomRow[];
  devices: DeviceRow[];
  gateways: GatewayRow[];
  favouriteDevices: string[];
  scenes: SceneRow[];
  automations: AutomationRow[];
  timers: TimerRow[];
}

const lastIds = part(({ id }: House) => {
  const first = id * 1000;
  return { rooms: first, devices: first, scenes: first, automations: first };
});

/**
 * Ids differ between houses; what is of another sort may have the same. None is given twice: timers and logs of what is
 * gone would pass to what comes.
 */
export const nextId = (house: House, sort: 'rooms' | 'devices' | 'scenes' | 'automations') =>
  ++lastIds(house)[sort];

function named<Row extends { name: string }>(rows: Row[], name: string) {
  const row = rows.find((row) => row.name === name);
  if (!row) throw new Error(`nothing is called ${name}`);
  return row;
}

export function addDevice(house: House, [type, name, room, more]: DeviceRow) {
  const kind = kinds[type];
  const device: Device = {
    online: true,
    ...more,
    id: nextId(house, 'devices'),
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
  const id = nextId(house, 'devices');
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
  const scene: Scene = { ...fields, id: nextId(house, 'scenes'), automations: {} };
  house.scenes.push(scene);
  return scene;
}

function monthsOf({ from, to, counted }: NonNullable<AutomationRow['months']>, now: number) {
  const start = counted ? now : new Date(new Date(now).getFullYear(), -1).getTime();
  return { start: monthFrom(start, from), end: dayFrom(monthFrom(start, to + 1), -1) };
}

export function furnish(house: House, rows: Partial<HouseRows>) {
  const actionOf = ([name, set, after = 0]: StepRow): Action =>
    set
      ? {
          device: named(house.devices, name).id,
          set: Object.fromEntries(Object.entries(set).map(([attribute, to]) => [attribute, { to, after }])),
        }
      : { scene: named(house.scenes, name).id, after };
  const conditionOf = (row: ConditionRow): SmartCondition => {
    if (!Array.isArray(row)) return { ...row };
    const [name, conditionId, conditionValue = '-'] = row;
    return { conditionType: 4, deviceId: named(house.devices, name).id, conditionId, conditionValue };
  };
  const favour = (type: 1 | 2 | 3, { id }: { id: number }) => house.favourites[type].push(id);

  for (const [name, floor, picture] of rows.rooms ?? []) {
    house.rooms.push({ id: nextId(house, 'rooms'), name, floor, picture });
  }
  for (const row of rows.devices ?? []) addDevice(house, row);
  for (const row of rows.gateways ?? []) addGateway(house, row);
  for (const name of rows.favouriteDevices ?? []) favour(1, named(house.devices, name));

  for (const { name, picture, hour, room, steps, mistakeLock, favourite } of rows.scenes ?? []) {
    const scene = addScene(house, {
      name,
      picture,
      hour,
      room: room ? named(house.rooms, room) : undefined,
      actions: steps.map(actionOf),
      mistakeLock,
    });
    if (favourite) favour(2, scene);
  }
  for (const row of rows.automations ?? []) {
    const { name, room, when, steps, message, isTold, hour, off, months, favourite } = row;
    const automation: Automation = {
      id: nextId(house, 'automations'),
      name,
      room: named(house.rooms, room),
      relation: 1,
      conditions: when.map(conditionOf),
      children: [],
      hour,
      isTold,
      actions: [...steps.map(actionOf), ...(message ? [{ message, ways: '10' }] : [])],
      active: !off,
      ...(months && monthsOf(months, house.cloud.now())),
    };
    addAutomation(house, automation);
    if (favourite) favour(3, automation);
  }
  for (const { name, automations = {} } of rows.scenes ?? []) {
    for (const [automation, active] of Object.entries(automations)) {
      named(house.scenes, name).automations[named(house.automations, automation).id] = active;
    }
  }
  for (const { time, type = 2, cyclic = '', name, set, off } of rows.timers ?? []) {
    const [hour, minute] = time.split(':').map(Number);
    const businessId = named<{ id: number; name: string }>(set ? house.devices : house.scenes, name).id;
    addTimer(house, {
      ...{ businessType: set ? 1 : 2, businessId, set },
      ...{ hour, minute, type, cyclic, status: off ? 0 : 1, since: house.since },
    });
  }
  return house;
}
