import type { Call, Id } from './call';
import type { FloorRecord } from './home';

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
