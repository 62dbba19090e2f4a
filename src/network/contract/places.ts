import type { Call, Id } from './call';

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

export interface PlacesApi {
  /** The floors and rooms that hold something of a kind: `type` 3 scenes, 4 devices. */
  floorAndRoomList: Call<{ type: number }, FloorChoice[] | undefined>;
}
