import type { Call, Id } from '../call';
import type { Placed } from '../places';
import type { ActionWords } from './scene';

/** A device of a room, with its present state as an action. */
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
  /** `status` is an `executeJson`. */
  deviceModels: { deviceId: Id; attributeTypeName?: string; status?: string }[];
}

export interface RecommendedScene {
  id: Id;
  name: string;
  img?: string;
  icon?: string;
}

/** A device with its action, while a recommended scene is being edited. */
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
  /** The kind of device that the slot is for. */
  attributeTypeText?: string;
  attributeTypeIcon?: string;
  /** A single device, in spite of the name; missing if the house has none of this kind. */
  devices?: TemplateDevice;
}

export interface RecommendedSceneTemplate {
  name?: string;
  bigImg?: string;
  bigImgText?: string;
  icon?: string;
  attributes?: TemplateSlot[];
}

/** Creates complete scenes, from a recommendation or from the present state of a room. */
export interface TemplatesApi {
  rmdSceneList: Call<object, RecommendedScene[] | undefined>;
  rmdSceneDetail: Call<{ id: Id }, RecommendedSceneTemplate | undefined>;
  /** `deviceIds` joined by ",". */
  rmdSceneAddDevice: Call<{ deviceIds: string }, TemplateSlot[] | undefined>;
  /** `deviceStatus` is an `executeJson`. */
  addRmdSceneDetail: Call<{ name: string; devices: { deviceId: Id; deviceStatus: string }[] }>;
  /** The devices of a room that scenes can set. */
  roomExeDeviceList: Call<{ id: Id }, RoomExecuteDevice[] | undefined>;
  generateScene: Call<GeneratedScene>;
}

declare module '..' {
  interface CloudApi extends TemplatesApi {}
}
