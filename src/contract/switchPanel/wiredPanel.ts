import type { Call, Flag, Id, Page } from '../call';
import type { Placed } from '../places';

/** 1 a device, 2 a scene. */
export type ThingType = 1 | 2;

/**
 * A device or a scene to choose, for example for a panel's key. Lists of devices name the same fields `deviceId`,
 * `deviceName`, `dayImg` and `nightImg`.
 */
export interface PanelBindCandidate extends Placed {
  id?: Id;
  deviceId?: Id;
  name?: string;
  deviceName?: string;
  dayIcon?: string;
  dayImg?: string;
  nightIcon?: string;
  nightImg?: string;
  /** A key already controls it. */
  isBinding?: Flag;
  /** 2: the cloud runs it, because the gateway can't. */
  bindWay?: Id;
  /** The attribute that the key would switch. */
  executeKey?: string;
}

export interface CandidateQuestion {
  type: ThingType;
  name: string;
  /** 0: all rooms. */
  roomId: Id;
  floor?: number;
  houseId?: Id;
  /** Only devices of this category. */
  naturalClassification?: string;
  panelButtonId?: Id;
  pressType?: Id;
  page?: number;
}

/** What a key does when pressed in one way. */
export interface PanelButtonBinding {
  pressType: Id;
  businessId: Id;
  businessName?: string;
  businessType?: Id;
  /** Identifies the binding when it is to be removed. */
  prefix?: string;
}

export interface PanelButtonRecord {
  buttonId: Id;
  name: string;
  backImage?: string;
  /**
   * The ways of pressing that are set up, joined by "," in the order in which they were chosen: 0 long, 1 once, 2
   * twice, 3 three times.
   */
  pressType?: string;
  /** The class of devices that the key can control. */
  refAttributeTypeName?: string;
  bindList?: PanelButtonBinding[];
  /** Further effects of a way of pressing, in words. */
  pressTypeBindList?: { pressType: Id; refBusinessName?: string }[];
  /** For switch panels: the panel's relay that the key switches, "1" to "4"; "0" or empty for none. */
  subRelayAddress?: Id | null;
  /** For light keys of LED panels: 0 on and off, 2 dimmable, 3 colour temperature, 4 colour. */
  type?: Id;
}

export interface PanelButtonGroup {
  groupName: string;
  /** 1: the group's keys are for lights. */
  groupType?: Id;
  buttons?: PanelButtonRecord[];
}

export interface PanelDetailRecord {
  /** Determines what the panel's keys can do. */
  subAttributeTypeName?: 'temp_control_panel' | 'switch_control_panel' | 'led_control_panel';
  backImage?: string;
  backImageNight?: string;
  /** For switch panels: 1 toggles a key with each press, 0 switches it on for a moment. */
  pattern?: Id;
  /** 2 mains, 1 low voltage, which has no relays. */
  circuit?: Id;
  buttons?: PanelButtonRecord[];
  /** Used by LED panels in place of `buttons`. */
  buttonsGroup?: PanelButtonGroup[];
}

export interface PanelBindRequest {
  panelButtonId: Id;
  pressType: Id;
  type: ThingType;
  businessId: Id;
  /** The `executeKey` of the chosen device. */
  key?: string;
}

export interface PanelUnbindRequest {
  panelButtonId: Id;
  pressType: string;
  bindPrefix: string;
}

/** A kind of panel, with its models in `childrens`. */
export interface PanelTypeNode {
  name: string;
  attributeType: string;
  backImage?: string;
  childrens?: PanelTypeNode[];
}

export interface NewPanel {
  deviceName: string;
  /** The panel's number on the gateway's bus. */
  deviceIndex: Id;
  /** Empty if the panel has no room yet. */
  roomId: Id;
  /** 2 mains, 1 low voltage. */
  circuit: 1 | 2;
  firstAttributeType: string;
  secondAttributeType: string;
  serialNumber: string;
}

/** Wall panels that are wired to a gateway's bus. */
export interface WiredPanelApi {
  panelDetail: Call<{ deviceId: Id }, PanelDetailRecord | undefined>;
  /** The devices or scenes that a key can control. */
  panelBindAvailable: Call<CandidateQuestion, Page<PanelBindCandidate>>;
  /** Replaces what the key did before when pressed in this way. */
  panelBtnBind: Call<PanelBindRequest, Pick<PanelButtonBinding, 'prefix'> | undefined>;
  panelBtnUnBind: Call<PanelUnbindRequest>;

  panelTree: Call<{ type: 1 }, PanelTypeNode[] | undefined>;
  /** The free numbers on a gateway's bus. */
  panelIndexCheck: Call<{ serialNumber: string }, Id[] | undefined>;
  panelCreatDevice: Call<NewPanel>;
  panelDelete: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends WiredPanelApi {}
}
