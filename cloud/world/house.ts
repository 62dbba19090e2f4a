import type { DeviceTypeName } from '../../src/navigation/deviceRouter';
import type { FavouriteType } from '../../src/contract/house/home';
import type { FloorRecord } from '../../src/contract/places';
import type { SmartCondition, SmartExecute, SmartRelation } from '../../src/contract/smart/smart';
import type { Clock } from './time/clock';
import type { WebsocketKeys } from '../../src/config/constants';
import type { Attribute, Attributes, categories } from './kinds/kind';

export interface Room {
  id: number;
  name: string;
  /** -1 for the first floor below ground, 0 for a room in an `area`. */
  floor: number;
  /** Used in place of a floor, for a part of the house with a name of its own. */
  area?: string;
  /** The name of the room's picture. */
  picture: string;
  remark?: string;
}

/** The room of new devices until somebody chooses one; it's in no house's list of rooms. */
export const nowhere: Room = { id: 0, name: '', floor: 0, area: '未分配房间', picture: 'living' };

export interface Device {
  id: number;
  name: string;
  type: DeviceTypeName;
  /** As on the device's code; missing for devices that were never unpacked, whose number is made from their id. */
  serialNumber?: string;
  room: Room;
  /** The id of the gateway that it is connected to. */
  gateway?: number;
  /** What panels read and commands change: see the type's `Kind`. */
  state: Attributes;
  /** Further fields of the answer to a status request. */
  extra: Record<string, unknown>;
  online: boolean;
  locked?: boolean;
  hidden?: boolean;
  /** Listed above the others. */
  pinned?: boolean;
  /** Set by people who count the device under another category than its type's. */
  category?: keyof typeof categories;
  /** The type could dim, but the device is a relay that only switches. */
  undimmed?: boolean;
  /** The type whose picture the device shows instead of its own. */
  picture?: DeviceTypeName;
  /** When it was added; missing for devices that were there from the start. */
  since?: number;
  /** kWh on an ordinary day. */
  perDay?: number;
  /** Minutes after which the device switches itself off; missing if it never does. */
  longestOn?: number;
  /** The brightness that the lamp returns to when it's switched on. */
  lastLight?: number;
  /** The movement of its motor, replaced or removed by every new command. */
  motion?: { to: number };
}

/** A device to add. */
export type DeviceRow = [
  type: DeviceTypeName,
  name: string,
  /** Undefined until the device has a room. */
  room: string | undefined,
  /** Attributes and extra fields are laid over those of the kind. */
  more?: Partial<Omit<Device, 'id' | 'name' | 'type' | 'room'>>,
];

/**
 * What scenes and automations do: set attributes of a device, each after some seconds, run a scene, enable or disable
 * an automation, or send a message.
 */
export type Action = (
  | { device: number; set: Record<string, { to: Attribute; after: number }> }
  | { scene: number; after: number }
  | { automation: number; isOn: boolean; after: number }
  | { message: string; ways: string }
) & {
  /** The action as an editor saved it, to return fields that the house doesn't use. */
  saved?: SmartExecute;
};

export type DeviceAction = Extract<Action, { device: number }>;

export interface Scene {
  id: number;
  name: string;
  picture: string;
  /** When the household usually runs it. */
  hour?: number;
  /** Missing for scenes of the whole house. */
  room?: Room;
  actions: Action[];
  /** Automations that it enables or disables, by id. */
  automations: Record<number, boolean>;
  mistakeLock?: boolean;
  /** Listed above the others. */
  pinned?: boolean;
}

export interface Automation {
  id: number;
  name: string;
  /** Missing for automations of the whole house. */
  room?: Room;
  /** 1 if all conditions must hold, 2 if any is enough. */
  relation: SmartRelation;
  conditions: SmartCondition[];
  /** If there are any, one of these must hold, too. */
  children: SmartCondition[];
  actions: Action[];
  active: boolean;
  /** Phones get a notification when it runs. */
  isTold?: boolean;
  /** The usual hour at which it ran in the past, for the log. */
  hour?: number;
  /** The first and the last day on which it is in force, in epoch milliseconds. */
  start?: number;
  end?: number;
}

export interface Member {
  accountId: number;
  /** 1 owner or administrator, 2 ordinary member. */
  memberType: 1 | 2;
  isHouseHolder: boolean;
  remark?: string;
  isDisabled?: boolean;
  /** The managers have disabled the member's whole account, until they enable it or the membership ends. */
  isBarred?: boolean;
  /** The first and the last millisecond of a temporary membership. */
  start?: number;
  end?: number;
  /** What an ordinary member may use, by id. */
  devices?: number[];
  rooms?: number[];
  messages?: number[];
}

/** What has just happened in a house. `before` has the device's state until then. */
export type Happening =
  | { device: Device; before: Attributes }
  | { weather: object }
  | { scene: number }
  | { moment: SmartCondition };

/** A message that is pushed to the apps. */
export type PushMessage = {
  type: (typeof WebsocketKeys)[keyof typeof WebsocketKeys];
  [field: string]: unknown;
};

/** Only what several subjects share is here; what a single file needs, it keeps with `part`. */
export interface House {
  id: number;
  name: string;
  city: string[];
  district: string;
  address: string;
  /** Joined by a comma. */
  longitudeLatitude: string;
  remark: string;
  members: Member[];
  /** When the house was furnished; its history begins then. */
  since: number;
  rooms: Room[];
  devices: Device[];
  scenes: Scene[];
  automations: Automation[];
  /** Ids in the order to show them. */
  favourites: Record<FavouriteType, number[]>;
  /** The house's clock, whose timers end with the house, and its way to reach the apps. */
  cloud: Clock & { push(to: House, message: PushMessage): void };
  /** Called for everything that may trigger automations. */
  happen(event: Happening): void;
}

export const floorText = (floor: number) => (floor < 0 ? `B${-floor}` : `${floor}F`);

/** The floor or area of a room, in words. */
export const areaText = ({ floor, area = floorText(floor) }: Room) => area;

/** The floors of these rooms, from the lowest to the highest. */
export const floorsOf = (rooms: Room[]): FloorRecord[] =>
  [...new Set(rooms.map(({ floor }) => floor))]
    .filter(Boolean)
    .sort((a, b) => a - b)
    .map((floor) => ({ floor, floorText: floorText(floor) }));

/** Ids arrive as numbers or as digit texts. */
export const find = <Row extends { id: number }>(rows: Row[], id: unknown) =>
  rows.find((row) => row.id === Number(id));

export function named<Row extends { name: string }>(rows: Row[], name: string) {
  const row = rows.find((row) => row.name === name);
  if (!row) throw new Error(`nothing is called ${name}`);
  return row;
}
