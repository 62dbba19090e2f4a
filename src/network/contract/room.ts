import type { Call, Id } from './call';

/** A picture to choose for a room, drawn for each look. */
export interface RoomPictureRecord {
  id: Id;
  /** What such a room is usually called. */
  name: string;
  dayImg: string;
  nightImg: string;
}

interface RoomChange {
  /** None: a new room. */
  id?: Id;
  /** None: the picture stays. */
  imgId?: Id;
  /** Storeys joined by ",", of which a new room may have several, or the name of an area. */
  floor: string;
  remark?: string;
  name: string;
}

export interface RoomApi {
  addRoom: Call<RoomChange>;
  deleteRoom: Call<{ id: Id }>;
  getRoomPicture: Call<object, RoomPictureRecord[] | undefined>;
}
