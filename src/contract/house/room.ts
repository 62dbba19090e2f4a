import type { Call, Id, PictureRecord } from '../call';
import type { FloorRecord } from '../places';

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
  /** A new room comes back. */
  addRoom: Call<RoomChange, ({ id: Id } & Partial<FloorRecord>) | undefined>;
  deleteRoom: Call<{ id: Id }>;
  getRoomPicture: Call<object, PictureRecord[] | undefined>;
}
