import type { Call, Flag, Id } from './call';

/** Where something of the house is, in words. */
export interface Placed {
  floorText?: string;
  roomName?: string;
}

export interface FloorRecord {
  floor: number;
  floorText: string;
}

export interface RoomChoice {
  /** 0: all rooms. */
  roomId: Id;
  roomName: string;
}

export interface FloorChoice extends FloorRecord {
  room?: RoomChoice[];
}

/** Something that an ordinary member may use, or not. */
export interface GrantRecord {
  id: Id;
  name: string;
  member?: Flag;
  dayImg?: string;
  nightImg?: string;
}

/** A floor, or another part of the house, with its rooms. */
export interface FloorRooms extends Partial<FloorRecord> {
  listRoom?: GrantRecord[];
}

export interface PlacesApi {
  /** All rooms of the house, or of another one: `type` 2, or 1 with what a member may use. */
  roomList: Call<{ type: number; accountId?: Id; houseId?: Id }, FloorRooms[] | undefined>;
  /**
   * The floors and rooms that hold something of a kind: `type` 3 scenes, devices for 4 scenes, 6 conditions, 7 Siri,
   * 9 actions of automations, 10 dependencies.
   */
  floorAndRoomList: Call<{ type: number }, FloorChoice[] | undefined>;
}

declare module '.' {
  interface CloudApi extends PlacesApi {}
}
