import type { Call, Flag, Id, Page } from '../call';
import type { Placed } from '../places';
import type { ThingType } from './wiredPanel';

/**
 * Further fields for the keys of panels in the Wi-Fi and of Zigbee panels. The cloud treats such a panel as a gateway,
 * and its keys as the devices under it.
 */
export interface WallKeyFields {
  /** What the key does, and where its panel is, in words. */
  bindingMsg?: string;
  roomMsg?: string;
  /** 1: the key only switches the device wired to it. */
  bindingButtonType?: Id;
  bindingDeviceId?: Id;
  bindingSceneId?: Id;
  /** The action on the device. The service spells it like this. */
  bindingDeviceExcuteKey?: string;
  bindingDeviceExcuteKeyText?: string;
}

/** A key as the panel itself shows it. */
export interface PanelKey {
  id: Id;
  name: string;
}

/** `gatewayId` is the gateway whose list contains the keys. */
export interface PanelKeys {
  ledList?: PanelKey[];
  gatewayId?: Id;
}

/** A device or a scene to which a key can be bound. */
export interface WifiPanelBindCandidate extends Placed {
  id: Id;
  name: string;
  dayIcon?: string;
  nightIcon?: string;
  /** A key already controls it. */
  isBinding?: Flag;
  /** 1: the text at the end of the row can be changed. */
  type?: Id;
  /** The actions that the key can do with the device, joined by ",", and the same in words. */
  executeKey?: string;
  executeText?: string;
}

/** A device that a Zigbee panel's key can switch together with others. */
export interface KeyLoad extends Placed {
  id: Id;
  name: string;
  floor?: Id;
}

interface CandidateFilter {
  type: ThingType;
  panelButtonId: Id;
  /** 0 for all rooms; null until somebody has chosen a room. */
  roomId: Id | null;
  name: string;
  page?: number;
}

export interface WallKeyApi {
  getCurrentZigbeePanelButtonList: Call<{ id?: Id }, PanelKeys | undefined>;
  /** Presses a key of a panel in the Wi-Fi. `id` is the key's. */
  panelLedOperation: Call<{ id: Id }>;

  getPanelBindingList: Call<CandidateFilter, Page<WifiPanelBindCandidate>>;
  bindingPanel: Call<{ panelButtonId: Id } & ({ deviceId: Id; key: string; text: string } | { sceneId: Id })>;
  zigbeeBtnList: Call<{ panelButtonId: Id }, { ledList?: KeyLoad[] } | undefined>;
  /** `ids`: joined by ",". */
  bindingZigbeeScenePanel: Call<{ id: Id; ids: string }>;
}

declare module '..' {
  interface CloudApi extends WallKeyApi {}
}
