import type { Call, Flag, Id } from './call';

/** The floor and the room of something, in words. */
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

/** Something that an ordinary member can be allowed to use. `member`: whether they are. */
export interface GrantRecord {
  id: Id;
  name: string;
  member?: Flag;
  dayImg?: string;
  nightImg?: string;
}

/** A floor or area with its rooms. */
export interface FloorRooms extends Partial<FloorRecord> {
  listRoom?: GrantRecord[];
}

export interface PlacesApi {
  /** The rooms of this house, or of `houseId`. `type` 1 also says which of them the member `accountId` may use. */
  roomList: Call<{ type: number; accountId?: Id; houseId?: Id }, FloorRooms[] | undefined>;
  /**
   * Only the floors and rooms that contain something of a kind. `type`: 3 scenes, 4 devices for scenes, 6 conditions, 7
   * Siri, 9 actions of automations, 10 dependencies.
   */
  floorAndRoomList: Call<{ type: number }, FloorChoice[] | undefined>;
}

declare module '.' {
  interface CloudApi extends PlacesApi {}
}
