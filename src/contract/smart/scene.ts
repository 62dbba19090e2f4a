import type { Call, Flag, Id } from '../call';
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
interface ActionWords {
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

/** A device of a room, and as an action how it is now. */
export interface RoomExecuteDevice extends Placed, ActionWords {
  id?: Id;
  deviceId: Id;
  name: string;
  /** The kind of device. */
  attrubuteName?: string;
  dayIcon?: string;
  nightIcon?: string;
}

export interface GeneratedScene {
  name: string;
  groupName: string;
  imgId: Id;
  houseId?: Id;
  roomId: Id;
  isFavorite: 0 | 1;
  /** `status`: an `executeJson`. */
  deviceModels: { deviceId: Id; attributeTypeName?: string; status?: string }[];
}

export interface RecommendedScene {
  id: Id;
  name: string;
  img?: string;
  icon?: string;
}

/** A device with its action, as a recommended scene keeps it until it is made. */
export interface TemplateDevice {
  deviceId: Id;
  name: string;
  icon?: string;
  floor?: number;
  roomName?: string;
  executeKey?: string;
  optionValue?: Id;
  optionText?: string;
  delay?: Id;
  delayString?: string;
}

export interface TemplateSlot {
  /** The kind of device that belongs here. */
  attributeTypeText?: string;
  attributeTypeIcon?: string;
  /** One device; none: the house has no such. */
  devices?: TemplateDevice;
}

export interface RecommendedSceneTemplate {
  name?: string;
  bigImg?: string;
  bigImgText?: string;
  icon?: string;
  attributes?: TemplateSlot[];
}

export interface AliasRecord {
  id: Id;
  name: string;
}

/** 1 a device and 2 a scene gets another name, 3 takes the name `iid` away, 4 takes it from whatever has it. */
type AliasChange = { type: 1 | 2 | 4; iid: Id; remarks: string } | { type: 3; iid: Id };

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
    FloorDevices[] | undefined
  >;
  /** `deviceIds` joined by ",". */
  addDeviceList: Call<{ deviceIds: string; sceneId: Id }>;

  /** The other names of a device (`type` 1) or a scene (2). */
  labelList: Call<{ iid: Id; type: 1 | 2 }, AliasRecord[] | undefined>;
  /** Refused with code 1000: something else is called so. */
  addLabels: Call<AliasChange>;
  /** The automations that the scene switches, and those that it could switch besides. */
  sceneSmartList: Call<{ id: Id }, SmartRecord[] | undefined>;
  allSmartForScene: Call<{ id: Id }, SmartRecord[] | undefined>;
  addSmartToScene: Call<{ id: Id; intelligentId: Id[] }>;
  /** `id` of the link. */
  updateSceneIntelligent: Call<{ id: Id; status: 0 | 1 }>;
  delSceneIntelligent: Call<{ id: Id }>;

  rmdSceneList: Call<object, RecommendedScene[] | undefined>;
  rmdSceneDetail: Call<{ id: Id }, RecommendedSceneTemplate | undefined>;
  /** `deviceIds` joined by ",". */
  rmdSceneAddDevice: Call<{ deviceIds: string }, TemplateSlot[] | undefined>;
  /** `deviceStatus`: an `executeJson`. */
  addRmdSceneDetail: Call<{ name: string; devices: { deviceId: Id; deviceStatus: string }[] }>;
  /** What scenes can set in a room. */
  roomExeDeviceList: Call<{ id: Id }, RoomExecuteDevice[] | undefined>;
  generateScene: Call<GeneratedScene>;

  /** `type` 1 scenes, 2 devices. */
  siriList: Call<{ type: 1 | 2; floor?: number; roomid?: Id }, ShortcutRecord[] | undefined>;
}
