import type { Call, Flag, Id, Page } from '../call';
import type { ShareInfo } from '../device/device';
import type { FloorRecord, Placed } from '../places';
import type { SmartRecord } from './smart';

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

export interface FloorDeviceGroup extends FloorRecord {
  devices?: SceneDeviceRecord[];
}

/** A scene or a device that Siri can be taught. */
export interface ShortcutRecord extends Placed {
  id: Id;
  name: string;
  dayIconOn?: string;
  nightIconOn?: string;
}

/** What the scene's own pages know besides. */
export interface SceneDetail extends SceneRecord {
  /** As `floor` of the lists. */
  floorValue?: number;
  timerCount?: Id;
  /** How many other names it has. */
  labelCount?: Id;
  /** How many switches are bound to it. */
  switchbinding?: Id;
  istop?: Flag;
  /** None: this person may not share it. */
  shareInfo?: ShareInfo;
}

/** A picture for scenes, with the name that goes with it. */
export interface SceneIconTemplate {
  idIconOn: Id;
  groupName: string;
  dayUrlIconOn?: string;
  nightUrlIconOn?: string;
}

/** An action in words: after `conditionValue` it does `conditionTitle`. */
export interface ActionWords {
  /** JSON text: "value,delay" by attribute. */
  executeJson?: string;
  conditionValue?: string;
  conditionTitle?: string;
  conditionUnit?: string;
  /** How many attributes of the device can be set. */
  attributeCount?: Id;
}

/** What a scene does with a device. */
export interface SceneDetailRecord extends Placed, ActionWords {
  id: Id;
  deviceId: Id;
  deviceName: string;
  icon?: string;
  dayImg?: string;
  nightImg?: string;
}

export type SceneChange = { name: string } | { groupName: string; imgId: Id } | { mistakeLock: boolean };

export interface SceneApi {
  sceneFloor: Call<object, FloorRecord[] | undefined>;
  sceneInfoV2: Call<{ id: Id }, SceneDetail | undefined>;
  /** Without an `id` a new one, whose id it answers; with one only what is sent changes. */
  addScene: Call<
    { roomId?: Id; name: string; groupName: string; imgId: Id } | ({ id: Id; roomId?: Id } & SceneChange),
    Id | undefined
  >;
  getScenePicture: Call<object, SceneIconTemplate[] | undefined>;
  /** The copy's id. */
  copyScene: Call<{ sceneId: Id }, { sceneId: Id } | undefined>;
  /** Refused with code 1000 and the automations that would go with it: then nothing is deleted. */
  delSceneCheck: Call<{ id: Id }, SmartRecord[] | undefined>;
  /** With its automations. */
  delScene: Call<{ id: Id }>;

  getSceneDetail: Call<{ id: Id }, SceneDetailRecord[] | undefined>;
  /** `status`: an `executeJson`. Without an `id` one more. */
  addSceneDetail: Call<{ id?: Id; sceneId: Id; deviceId: Id; status: string }>;
  delSceneDetail: Call<{ id: Id }>;
  sceneCopyDevice: Call<{ id: Id }>;
  sceneSelectDeviceList: Call<
    { deviceName?: string; roomid?: Id; floor?: number },
    FloorDeviceGroup[] | undefined
  >;
  /** `deviceIds` joined by ",". */
  addDeviceList: Call<{ deviceIds: string; sceneId: Id }>;

  /** `type` 1 scenes, 2 devices. */
  siriList: Call<{ type: 1 | 2; floor?: number; roomid?: Id }, ShortcutRecord[] | undefined>;
  sceneList: Call<{ page?: number; sceneName?: string; floor?: number; roomId?: Id }, Page<SceneRecord>>;
  updateSceneStatus: Call<{ id: Id; status: 1 }>;
}

declare module '..' {
  interface CloudApi extends SceneApi {}
}
