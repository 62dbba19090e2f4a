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
  /** -1 for the first one below ground, 0 in an `area`. */
  floor: number;
  /** A part of the house with a name of its own, in place of a floor. */
  area?: string;
  /** Names its picture. */
  picture: string;
  remark?: string;
}

/** Where new devices are until somebody gives them a room: in none of the house's. */
export const nowhere: Room = { id: 0, name: '', floor: 0, area: '未分配房间', picture: 'living' };

export interface Device {
  id: number;
  name: string;
  type: DeviceTypeName;
  /** As its code has it; others are counted by their ids. */
  serialNumber?: string;
  room: Room;
  /** The id of the gateway that it is connected to. */
  gateway?: number;
  /** What panels read and commands change: see the type's `Kind`. */
  state: Attributes;
  /** Further fields of its status answer. */
  extra: Record<string, unknown>;
  online: boolean;
  locked?: boolean;
  hidden?: boolean;
  /** Above the others in lists. */
  pinned?: boolean;
  /** Counts as another kind of thing than its type says. */
  category?: keyof typeof categories;
  /** A relay behind a dimmable type: only on and off. */
  undimmed?: boolean;
  /** Looks like another type. */
  picture?: DeviceTypeName;
  /** kWh on an ordinary day. */
  perDay?: number;
  /** Minutes after which it switches itself off; none: never. */
  longestOn?: number;
  /** The brightness to come back to. */
  lastLight?: number;
  /** Where its motor is going. */
  motion?: { to: number };
}

/** A new device. */
export type DeviceRow = [
  type: DeviceTypeName,
  name: string,
  /** None: it has no place yet. */
  room: string | undefined,
  /** Attributes and extra fields are laid over those of the kind. */
  more?: Partial<Omit<Device, 'id' | 'name' | 'type' | 'room'>>,
];

/**
 * What scenes and automations do: attributes of a device, each after so many seconds, a scene, another automation that
 * goes on or off, or a message.
 */
export type Action = (
  | { device: number; set: Record<string, { to: Attribute; after: number }> }
  | { scene: number; after: number }
  | { automation: number; isOn: boolean; after: number }
  | { message: string; ways: string }
) & {
  /** As an editor saved it: what the house doesn't use comes back, too. */
  saved?: SmartExecute;
};

export type DeviceAction = Extract<Action, { device: number }>;

export interface Scene {
  id: number;
  name: string;
  picture: string;
  /** When the household usually runs it. */
  hour?: number;
  /** None: the whole house. */
  room?: Room;
  actions: Action[];
  /** Automations that it enables or disables, by id. */
  automations: Record<number, boolean>;
  mistakeLock?: boolean;
  /** Above the others in lists. */
  pinned?: boolean;
}

export interface Automation {
  id: number;
  name: string;
  /** None: the whole house. */
  room?: Room;
  /** 1 all of them set it off, 2 any. */
  relation: SmartRelation;
  conditions: SmartCondition[];
  /** Once it is set off, one of these must hold, if there are any. */
  children: SmartCondition[];
  actions: Action[];
  active: boolean;
  /** Phones hear of it when it runs. */
  isTold?: boolean;
  /** When something usually set it off, before anybody looked. */
  hour?: number;
  /** The first and the last day on which it is in force, in epoch milliseconds. */
  start?: number;
  end?: number;
}

export interface Member {
  accountId: number;
  /** As in `UserInfo`. */
  memberType: 1 | 2;
  isHouseHolder: boolean;
  remark?: string;
  isDisabled?: boolean;
  /** Their account is switched off, in whatever house that was done. */
  isBarred?: boolean;
  /** The first and the last millisecond in which the house is open to them. */
  start?: number;
  end?: number;
  /** Ids of what an ordinary member may use. */
  devices?: number[];
  rooms?: number[];
  messages?: number[];
}

/** What has just happened in a house, with what was before. */
export type Happening =
  | { device: Device; before: Attributes }
  | { weather: object }
  | { scene: number }
  | { moment: SmartCondition };

/** What the apps are told. */
export type PushMessage = {
  type: (typeof WebsocketKeys)[keyof typeof WebsocketKeys];
  [field: string]: unknown;
};

/** What several subjects share; what one alone needs, it keeps itself: see `part`. */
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
  /** When it was furnished: nothing was measured before. */
  since: number;
  rooms: Room[];
  devices: Device[];
  scenes: Scene[];
  automations: Automation[];
  /** Ids in the order to show them. */
  favourites: Record<FavouriteType, number[]>;
  /** How it reaches the apps, and its clock: what is on that ends with the house. */
  cloud: Clock & { push(to: House, message: PushMessage): void };
  /** Everything that automations wait for comes by here. */
  happen(event: Happening): void;
}

export const floorText = (floor: number) => (floor < 0 ? `B${-floor}` : `${floor}F`);

/** Where a room lies. */
export const areaText = ({ floor, area = floorText(floor) }: Room) => area;

/** Where these rooms are, from the lowest floor to the highest. */
export const floorsOf = (rooms: Room[]): FloorRecord[] =>
  [...new Set(rooms.map(({ floor }) => floor))]
    .filter(Boolean)
    .sort((a, b) => a - b)
    .map((floor) => ({ floor, floorText: floorText(floor) }));

/** Ids arrive as numbers or as digit texts. */
export const find = <Row extends { id: number }>(rows: Row[], id: unknown) =>
  rows.find((row) => row.id === Number(id));
