import type { Call, Flag, Id, Page } from '../call';
import type { Placed } from '../places';

/** 1 a device, 2 a scene. */
export type ThingType = 1 | 2;

/**
 * A device or a scene that can be chosen, for example for a panel's key. Lists of devices have their own names for the
 * same: `deviceId`, `deviceName`, `dayImg` and `nightImg`.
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
  /** A key is bound to it already. */
  isBinding?: Flag;
  /** 2: the cloud runs it, not the gateway itself. */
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
  /** What class of device will do. */
  naturalClassification?: string;
  panelButtonId?: Id;
  pressType?: Id;
  page?: number;
}

/** What a key does when it is pressed in one way. */
export interface PanelButtonBinding {
  pressType: Id;
  businessId: Id;
  businessName?: string;
  businessType?: Id;
  /** Names the binding, to end it. */
  prefix?: string;
}

export interface PanelButtonRecord {
  buttonId: Id;
  name: string;
  backImage?: string;
  /**
   * The ways of pressing it that are set up, joined by "," in the order in which they were chosen: 0 long, 1 once, 2 twice,
   * 3 three times.
   */
  pressType?: string;
  /** The class of devices that it can drive. */
  refAttributeTypeName?: string;
  bindList?: PanelButtonBinding[];
  /** What else a way of pressing does, in words. */
  pressTypeBindList?: { pressType: Id; refBusinessName?: string }[];
  /** Of a switch panel: the relay in it that the key switches, "1" to "4"; "0" or empty: none. */
  subRelayAddress?: Id | null;
  /** Of an LED panel's keys for lights: 0 only on and off, 2 dimmed, 3 warm to cool, 4 coloured. */
  type?: Id;
}

export interface PanelButtonGroup {
  groupName: string;
  /** 1: its keys are for lights. */
  groupType?: Id;
  buttons?: PanelButtonRecord[];
}

export interface PanelDetailRecord {
  /** Decides what its keys can do. */
  subAttributeTypeName?: 'temp_control_panel' | 'switch_control_panel' | 'led_control_panel';
  backImage?: string;
  backImageNight?: string;
  /** Of a switch panel: with each press a key is 1 what it was not, 0 on for a moment. */
  pattern?: Id;
  /** 2 mains, 1 low voltage: without relays. */
  circuit?: Id;
  buttons?: PanelButtonRecord[];
  /** Of an LED panel, in place of `buttons`. */
  buttonsGroup?: PanelButtonGroup[];
}

export interface PanelBindRequest {
  panelButtonId: Id;
  pressType: Id;
  type: ThingType;
  businessId: Id;
  /** As `executeKey`. */
  key?: string;
}

export interface PanelUnbindRequest {
  panelButtonId: Id;
  pressType: string;
  bindPrefix: string;
}

/** A kind of panel, with the panels of that kind. */
export interface PanelTypeNode {
  name: string;
  attributeType: string;
  backImage?: string;
  childrens?: PanelTypeNode[];
}

export interface NewPanel {
  deviceName: string;
  /** Its number on the gateway's bus. */
  deviceIndex: Id;
  /** Empty: it has no place yet. */
  roomId: Id;
  /** 2 mains, 1 low voltage. */
  circuit: 1 | 2;
  firstAttributeType: string;
  secondAttributeType: string;
  serialNumber: string;
}

/** Panels on the wall that hang on a gateway's bus. */
export interface WiredPanelApi {
  panelDetail: Call<{ deviceId: Id }, PanelDetailRecord | undefined>;
  /** To what a key can be bound. */
  panelBindAvailable: Call<CandidateQuestion, Page<PanelBindCandidate>>;
  /** Takes the place of what the key did before when it was pressed like that. */
  panelBtnBind: Call<PanelBindRequest, Pick<PanelButtonBinding, 'prefix'> | undefined>;
  panelBtnUnBind: Call<PanelUnbindRequest>;

  panelTree: Call<{ type: 1 }, PanelTypeNode[] | undefined>;
  /** The numbers that are free on a gateway's bus. */
  panelIndexCheck: Call<{ serialNumber: string }, Id[] | undefined>;
  panelCreatDevice: Call<NewPanel>;
  panelDelete: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends WiredPanelApi {}
}
