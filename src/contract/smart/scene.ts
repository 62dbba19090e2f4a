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
  /** The app asks before it runs the scene, against accidental taps. */
  mistakeLock?: Flag;
  isCollect?: boolean;
  dayIconOn?: string;
  nightIconOn?: string;
}

/** A device that a scene can use. */
export interface SceneDeviceRecord extends Placed {
  deviceId: Id;
  deviceName: string;
  dayImg?: string;
  nightImg?: string;
  /** 1: the device can be switched here; `value` says whether it is on. */
  type?: Id;
  value?: Id;
}

export interface FloorDeviceGroup extends FloorRecord {
  devices?: SceneDeviceRecord[];
}

/** A scene or a device for which people can set up a Siri command. */
export interface ShortcutRecord extends Placed {
  id: Id;
  name: string;
  dayIconOn?: string;
  nightIconOn?: string;
}

/** Further fields for the scene's own pages. */
export interface SceneDetail extends SceneRecord {
  /** The same as `floor` in lists. */
  floorValue?: number;
  timerCount?: Id;
  /** How many other names the scene has. */
  labelCount?: Id;
  /** How many switches run the scene. */
  switchbinding?: Id;
  istop?: Flag;
  /** Missing if this account may not share the scene. */
  shareInfo?: ShareInfo;
}

/** A picture on offer for scenes, with its usual name. */
export interface SceneIconTemplate {
  idIconOn: Id;
  groupName: string;
  dayUrlIconOn?: string;
  nightUrlIconOn?: string;
}

/** An action in words: `conditionValue` is the delay, `conditionTitle` says what it does. */
export interface ActionWords {
  /** JSON text with "value,delay" for each attribute. */
  executeJson?: string;
  conditionValue?: string;
  conditionTitle?: string;
  conditionUnit?: string;
  /** How many of the device's attributes can be set. */
  attributeCount?: Id;
}

/** An action of a scene: what it does with a device. */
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
  /** Without an `id`, adds a scene and answers its id. With one, only the fields that are sent change. */
  addScene: Call<
    { roomId?: Id; name: string; groupName: string; imgId: Id } | ({ id: Id; roomId?: Id } & SceneChange),
    Id | undefined
  >;
  getScenePicture: Call<object, SceneIconTemplate[] | undefined>;
  /** Answers the id of the copy. */
  copyScene: Call<{ sceneId: Id }, { sceneId: Id } | undefined>;
  /** Deletes the scene unless automations depend on it: code 1000 answers these, and nothing is deleted. */
  delSceneCheck: Call<{ id: Id }, SmartRecord[] | undefined>;
  /** Deletes the scene together with the automations that depend on it. */
  delScene: Call<{ id: Id }>;

  getSceneDetail: Call<{ id: Id }, SceneDetailRecord[] | undefined>;
  /** `status` is an `executeJson`. Without an `id`, adds an action. */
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
