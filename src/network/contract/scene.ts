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

/** A scene or a device that Siri can be taught. */
export interface ShortcutRecord extends Placed {
  id: Id;
  name: string;
  dayIconOn?: string;
  nightIconOn?: string;
}

export interface SceneApi {
  /** `type` 1 scenes, 2 devices. */
  siriList: Call<{ type: 1 | 2; floor?: number; roomid?: Id }, ShortcutRecord[] | undefined>;
  sceneSelectDeviceList: Call<
    { deviceName?: string; roomid?: Id; floor?: number },
    FloorDevices[] | undefined
  >;
  /** `deviceIds` joined by ",". */
  addDeviceList: Call<{ deviceIds: string; sceneId: Id }>;
}
