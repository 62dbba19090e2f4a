import type { Call, Id } from './call';

/** A device that a scene can set. */
export interface SceneDeviceRecord {
  deviceId: Id;
  deviceName: string;
  dayImg?: string;
  nightImg?: string;
  floorText?: string;
  roomName?: string;
  /** 1: it can be switched here, and `value` says whether it is on. */
  type?: Id;
  value?: Id;
}

export interface FloorDevices {
  floor: number;
  floorText: string;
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
