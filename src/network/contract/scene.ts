import type { Call, Flag, Id } from './call';
import type { FloorRecord, Placed } from './places';

export interface SceneRecord extends Placed {
  id: Id;
  name: string;
  roomId?: Id;
  floor?: number;
  deviceCount?: number;
  /** Automations linked to the scene. */
  intelligentCount?: number;
  /** Guarded against accidental taps. */
  mistakeLock?: Flag;
  isCollect?: boolean;
  dayIconOn?: string;
  nightIconOn?: string;
}

/** A device that a scene can set. */
export interface SceneDeviceRecord extends Placed {
  deviceId: Id;
  deviceName: string;
  dayImg?: string;
  nightImg?: string;
  /** 1: it can be switched here, and `value` says whether it is on. */
  type?: Id;
  value?: Id;
}

export interface FloorDevices extends FloorRecord {
  devices?: SceneDeviceRecord[];
}

export interface SceneApi {
  sceneSelectDeviceList: Call<
    { deviceName?: string; roomid?: Id; floor?: number },
    FloorDevices[] | undefined
  >;
  /** `deviceIds` joined by ",". */
  addDeviceList: Call<{ deviceIds: string; sceneId: Id }>;
}
