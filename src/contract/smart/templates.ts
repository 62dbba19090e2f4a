import type { Call, Id } from '../call';
import type { Placed } from '../places';
import type { ActionWords } from './scene';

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

/** Scenes that are made in one go: from a recommendation, or from how a room is now. */
export interface TemplatesApi {
  rmdSceneList: Call<object, RecommendedScene[] | undefined>;
  rmdSceneDetail: Call<{ id: Id }, RecommendedSceneTemplate | undefined>;
  /** `deviceIds` joined by ",". */
  rmdSceneAddDevice: Call<{ deviceIds: string }, TemplateSlot[] | undefined>;
  /** `deviceStatus`: an `executeJson`. */
  addRmdSceneDetail: Call<{ name: string; devices: { deviceId: Id; deviceStatus: string }[] }>;
  /** What scenes can set in a room. */
  roomExeDeviceList: Call<{ id: Id }, RoomExecuteDevice[] | undefined>;
  generateScene: Call<GeneratedScene>;
}

declare module '..' {
  interface CloudApi extends TemplatesApi {}
}
