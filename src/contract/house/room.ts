import type { Call, Flag, Id, Page, PictureRecord } from '../call';
import type { DeviceRecord, ShareInfo } from '../device/device';
import type { FloorRecord } from '../places';

export interface RoomRecord {
  id: Id;
  name: string;
  /** Empty for an area with a name of its own, which is in `floorText`. */
  floor?: number | '';
  floorText?: string;
  dayImg?: string;
  nightImg?: string;
  remark?: string;
  /** Somebody is in the room. */
  isHuman?: Flag;
  /** The most important thing about the room in words, such as its temperature. */
  roomDesc?: string;
  /** How many of the room's devices are on. */
  runDeviceCount?: Id;
  deviceCount?: Id;
}

/** 1 good, 2 fair, 3 bad. */
type Level = Id;

export interface RoomEnvironmentStatus {
  temperature?: Id;
  temperature_label?: Level;
  humidity?: Id;
  humidity_label?: Level;
  PM2_5_text?: string;
  PM2_5_label?: Level;
  /** Formaldehyde. */
  CH2O_NH3_text?: string;
  CH2O_NH3_label?: Level;
  CO2_text?: string;
}

export interface RoomDetailRecord extends RoomRecord {
  /** JSON text of a `RoomEnvironmentStatus`. */
  status?: string;
  /** The period that was last chosen for energy: 0 day, 1 week, 2 month, 3 year. */
  energyType?: Id;
  /** kWh. */
  daytotalEnergy?: Id;
  weektotalEnergy?: Id;
  monthtotalEnergy?: Id;
  yeartotalEnergy?: Id;
  /** The number of devices whose present state can be saved as a scene. */
  executeDeviceCount?: Id;
  /** Missing if this account may not share the room. */
  shareInfo?: ShareInfo;
}

/** 1 to the top, 2 up one place, 3 down one place. */
export type RoomMove = 1 | 2 | 3;

interface RoomChange {
  /** Missing for a new room. */
  id?: Id;
  /** Left out if the picture doesn't change. */
  imgId?: Id;
  /** Floors joined by ",", of which only new rooms may have several, or the name of an area. */
  floor: string;
  remark?: string;
  name: string;
}

export interface RoomApi {
  roomFloor: Call<object, FloorRecord[] | undefined>;
  /** Without a `floor`, the rooms of the whole house. `isOrderByFloor` returns them all in one page, to be sorted. */
  roomlistDetails: Call<{ floor?: number; page?: number; isOrderByFloor?: 1 }, Page<RoomRecord> | undefined>;
  /** `floor` 0 moves the room within the whole house. */
  roomSort: Call<{ floor: number; type: RoomMove; roomId: Id }>;
  roomDetail: Call<{ id: Id }, RoomDetailRecord | undefined>;
  /** Saves the period for the energy of all rooms. */
  energyType: Call<{ type: number }>;
  /** All devices that can be assigned to a room. */
  listSecond: Call<{ deviceName?: string; deviceId: 0; roomid: -1 }, DeviceRecord[] | undefined>;
  /** `deviceId` can be several ids joined by ",". */
  bindDevicesToRoom: Call<{ roomId: Id; deviceId: string }>;

  /** Answers the room if it's new. */
  addRoom: Call<RoomChange, ({ id: Id } & Partial<FloorRecord>) | undefined>;
  deleteRoom: Call<{ id: Id }>;
  getRoomPicture: Call<object, PictureRecord[] | undefined>;
}

declare module '..' {
  interface CloudApi extends RoomApi {}
}
