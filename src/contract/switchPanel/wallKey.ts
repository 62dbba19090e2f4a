import type { Call, Flag, Id, Page } from '../call';
import type { Placed } from '../places';
import type { ThingType } from './wiredPanel';

/**
 * What the list of a panel in the Wi-Fi, or of a Zigbee one, says of its keys: to the cloud such a panel is a gateway, and
 * its keys are the devices under it.
 */
export interface WallKeyFields {
  /** What it does, and where it hangs, in words. */
  bindingMsg?: string;
  roomMsg?: string;
  /** 1: it switches what is wired to it, and nothing else. */
  bindingButtonType?: Id;
  bindingDeviceId?: Id;
  bindingSceneId?: Id;
  /** What it does with the device; the service spells it like this. */
  bindingDeviceExcuteKey?: string;
  bindingDeviceExcuteKeyText?: string;
}

/** A key as the panel itself shows it. */
export interface PanelKey {
  id: Id;
  name: string;
}

/** `gatewayId`: under which the keys are listed. */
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
  /** A key is bound to it already. */
  isBinding?: Flag;
  /** 1: what is said at its end can be changed. */
  type?: Id;
  /** What the key can do with the device, joined by ",", and the same in words. */
  executeKey?: string;
  executeText?: string;
}

/** What a Zigbee panel's key can switch together with others. */
export interface KeyLoad extends Placed {
  id: Id;
  name: string;
  floor?: Id;
}

interface CandidateFilter {
  type: ThingType;
  panelButtonId: Id;
  /** 0: all rooms, as long as nobody has chosen one null. */
  roomId: Id | null;
  name: string;
  page?: number;
}

export interface WallKeyApi {
  getCurrentZigbeePanelButtonList: Call<{ id?: Id }, PanelKeys | undefined>;
  /** Presses the key `id` of a panel in the Wi-Fi. */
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
