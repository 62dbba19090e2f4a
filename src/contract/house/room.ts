import type { Call, Flag, Id, Page, PictureRecord } from '../call';
import type { DeviceRecord, ShareInfo } from '../device/device';
import type { FloorRecord } from '../places';

export interface RoomRecord {
  id: Id;
  name: string;
  /** Empty for an area with a name of its own, which is then the `floorText`. */
  floor?: number | '';
  floorText?: string;
  dayImg?: string;
  nightImg?: string;
  remark?: string;
  /** Somebody is there. */
  isHuman?: Flag;
  /** What the cloud finds worth a word, such as the temperature. */
  roomDesc?: string;
  /** How many of its devices are on. */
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
  /** The period of energy looked at last: 0 day, 1 week, 2 month, 3 year. */
  energyType?: Id;
  /** kWh. */
  daytotalEnergy?: Id;
  weektotalEnergy?: Id;
  monthtotalEnergy?: Id;
  yeartotalEnergy?: Id;
  /** Devices whose present state a scene can take over. */
  executeDeviceCount?: Id;
  /** None: this person may not share the room. */
  shareInfo?: ShareInfo;
}

/** 1 to the top, 2 up one place, 3 down one place. */
export type RoomMove = 1 | 2 | 3;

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
  roomFloor: Call<object, FloorRecord[] | undefined>;
  /** Without a floor the whole house. `isOrderByFloor`: for sorting, all in one page. */
  roomlistDetails: Call<{ floor?: number; page?: number; isOrderByFloor?: 1 }, Page<RoomRecord> | undefined>;
  /** `floor` 0: within the whole house. */
  roomSort: Call<{ floor: number; type: RoomMove; roomId: Id }>;
  roomDetail: Call<{ id: Id }, RoomDetailRecord | undefined>;
  /** For all rooms. */
  energyType: Call<{ type: number }>;
  /** Every device of the house that can be put somewhere. */
  listSecond: Call<{ deviceName?: string; deviceId: 0; roomid: -1 }, DeviceRecord[] | undefined>;
  /** `deviceId`: several, joined by ",". */
  bindDevicesToRoom: Call<{ roomId: Id; deviceId: string }>;

  /** A new room comes back. */
  addRoom: Call<RoomChange, ({ id: Id } & Partial<FloorRecord>) | undefined>;
  deleteRoom: Call<{ id: Id }>;
  getRoomPicture: Call<object, PictureRecord[] | undefined>;
}

declare module '..' {
  interface CloudApi extends RoomApi {}
}
