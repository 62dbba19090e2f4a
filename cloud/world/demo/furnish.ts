import type { SmartCondition } from '../../../src/contract/smart/smart';
import type { Repeat } from '../../../src/utils/repeat';
import { named, type Action, type Automation, type DeviceRow, type House } from '../house';
import { nextId } from '../ids';
import { addDevice, addGateway, addScene, type GatewayRow } from '../inventory';
import type { Attributes } from '../kinds';
import { dayFrom, monthFrom } from '../time/periods';
import { addAutomation } from '../smart/rules';
import { addTimer } from '../smart/timers';

export type RoomRow = [name: string, floor: number, picture: string];

/** A device with the attributes to set, or a scene by its name alone; `after` is in seconds. */
export type StepRow = [name: string, set?: Attributes, after?: number];

export interface SceneRow {
  name: string;
  picture: string;
  /** When the household usually runs it. */
  hour?: number;
  /** Left out for scenes of the whole house. */
  room?: string;
  steps: StepRow[];
  /** Automations that it enables or disables, by name. */
  automations?: Record<string, boolean>;
  mistakeLock?: boolean;
  favourite?: boolean;
}

/** A state of a device, a scene that was run, or a condition on the weather or the clock. */
export type ConditionRow = [device: string, id: string, value?: string] | { scene: string } | SmartCondition;

export interface AutomationRow {
  name: string;
  room: string;
  /** All of these conditions must hold. */
  when: ConditionRow[];
  steps: StepRow[];
  /** The text of a notification that the automation sends to phones. */
  message?: string;
  isTold?: boolean;
  /** The usual hour at which it ran in the past, for the log. */
  hour?: number;
  off?: boolean;
  /** In force from the start of one month to the end of another, of this year or counted from now. */
  months?: { from: number; to: number; counted?: 'from now' };
  favourite?: boolean;
}

/** A timer of a device with what it sets, or of a scene by its name alone. */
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
    if ('scene' in row) return { conditionType: 5, businessId: named(house.scenes, row.scene).id };
    if (!Array.isArray(row)) return { ...row };
    const [name, conditionId, conditionValue = '-'] = row;
    return { conditionType: 4, deviceId: named(house.devices, name).id, conditionId, conditionValue };
  };
  const favour = (type: 1 | 2 | 3, { id }: { id: number }) => house.favourites[type].push(id);

  for (const [name, floor, picture] of rows.rooms ?? []) {
    house.rooms.push({ id: nextId(house, 'room'), name, floor, picture });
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
      id: nextId(house, 'automation'),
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
      businessType: set ? 1 : 2,
      businessId,
      set,
      hour,
      minute,
      type,
      cyclic,
      status: off ? 0 : 1,
      since: house.since,
    });
  }
  return house;
}
