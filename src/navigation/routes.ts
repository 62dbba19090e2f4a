import type { ComponentType } from 'react';
import type { ActionOption, ExecuteAttribute } from '../contract/smart/actions';
import type { Flag, Id, PictureRecord } from '../contract/call';
import type { DeviceRecord, ShareInfo } from '../contract/device/device';
import type { AffectedDevice, GatewayRecord } from '../contract/gateway/gateway';
import type { LogType } from '../contract/message/logs';
import type { PanelBindCandidate, ThingType } from '../contract/switchPanel/wiredPanel';
import type { WifiInstructions } from '../contract/connectWifi/provisioning';
import type { SceneIconTemplate } from '../contract/smart/scene';
import type { SmartCondition, SmartExecute, SmartRecord } from '../contract/smart/smart';
import type { CloudAnswer } from '../network/callCloud';
import type { Repeat } from '../utils/repeat';

/** `Center` keeps its place between the tabs but is never drawn. */
export type TabName = 'Home' | 'Room' | 'Center' | 'Smart' | 'User';

/** One stack for each tab, and `Login` for people who are signed out. Each begins with the screen of its name. */
export type StackName = 'Login' | Exclude<TabName, 'Center'>;

export const allTabs = ['Home', 'Room', 'Smart', 'User'] as const;
/** Tabs that lead to devices. */
export const deviceTabs = ['Home', 'Room', 'User'] as const;
/** Device panels also open without the cloud, before anybody has signed in. */
export const panelStacks = ['Login', ...deviceTabs] as const;

export type RouteName = keyof RouteParams;

export type LoadScreen = () => Promise<{ default: ComponentType }>;

/** Screens by their names, loaded when they are first opened. */
export type RouteTable = Partial<Record<RouteName, LoadScreen>>;

export interface Route {
  load: LoadScreen;
  stacks: readonly StackName[];
}

/** Screens of a page folder, and the stacks that can open them: a screen leads only to others of its own stack. */
export const opensIn = <Name extends RouteName>(
  stacks: readonly StackName[],
  screens: Record<Name, LoadScreen>,
) =>
  Object.fromEntries(
    Object.entries<LoadScreen>(screens).map(([name, load]) => [name, { load, stacks }]),
  ) as Record<Name, Route>;

/** A room as the picker hands it over, with its floor. */
export interface ChosenRoom {
  id: Id;
  name: string;
  floor?: number;
  floorText?: string;
}

/** The room or floor to which something new will belong. */
export interface Place {
  roomId?: Id;
  roomName?: string;
  floor?: number;
  floorText?: string;
}

/** Params for the screens of all gateways. */
export interface GatewayParams {
  title?: string;
  getwayData: GatewayRecord;
  attributeType?: string;
  /** Runs after a change, so that the calling list can reload. */
  callBack?: () => void;
}

/** A device that has just come into the house. */
export interface NewDeviceParams {
  deviceData?: Partial<Pick<DeviceRecord, 'deviceId' | 'deviceName' | 'attributeTypeName'>>;
  deviceIcon?: string;
}

export interface TimePoint extends Repeat {
  hour: number;
  minute: number;
}

/** `shareType` names the thing: 1 device, 2 scene, 3 room, 4 house. */
type Shared =
  | { shareType: 1; deviceData?: DeviceRecord }
  | { shareType: 2; sceneData: { sceneId: Id; icon?: string; name: string } }
  | { shareType: 3; roomData: { roomImg?: string; name: string } }
  | { shareType: 4; houseData: { name: string } };

/**
 * The params of each screen. Here are the screens that several page folders open; a folder adds its own:
 * `declare module '../../navigation/routes' { interface RouteParams { … } }`.
 */
export interface RouteParams {
  // Houses, rooms and members
  /**
   * Adds a house, or with an `id` edits one: then all its stored fields must be given, since a missing one shows as
   * empty. `force`: the account has no house, so there is no way back.
   */
  AddHouse: {
    title?: string;
    force?: boolean;
    id?: Id;
    name?: string;
    city?: string | string[];
    address?: string;
    /** Longitude and latitude, joined by ",". */
    location?: string;
    remark?: string;
    callBack?: () => void;
  };
  MyHouse: { title?: string; isAfterSaleStaff?: boolean; refreshAllInfos: (houseName?: string) => void };
  HouseLayout: { id: Id };
  /** `qrCode`: the scanned text. */
  JoinHouse: { qrCode: string };
  Member: { isHouseHolder?: Flag };
  /** Adds a room, or with a `roomId` edits one. `isFromSetting`: saving closes only this screen and runs `callBack`. */
  AddRoom: {
    title: string;
    roomId?: Id;
    currentFloor?: number;
    floorText?: string;
    name?: string;
    roomImg?: string;
    remark?: string;
    isFromSetting?: boolean;
    callBack?: () => void;
  };
  SelectDefaultImage: { callBack: (picture: PictureRecord) => void };
  RoomSelectDevice: { roomId: Id; callBack?: () => void };

  // Scenes
  Scene:
    | { title?: string; numColumns?: 1 | 2; shortCutsSceneId?: string; shortCutsSceneName?: string }
    | undefined;
  AddScene: { title: string; roomId?: Id };
  SceneSetting: { title: string; sceneId: Id; roomId?: Id; isCollect?: boolean };
  /** Confirms deleting a scene together with the automations `data`; `callBack` runs after that. */
  SceneDelete: { sceneId: Id; data: SmartRecord[]; callBack: () => void };
  /** Chooses a scene's picture, then closes itself. */
  SelectThumb: { thumbClass: 2; callBack: (icon: SceneIconTemplate) => void };
  DeviceCombination: Place & { sceneId: Id; isJuniorUser?: boolean; callBack?: () => void };
  /** Makes a scene of the present state of a room. */
  AutoGenerateScene: { roomId: Id };
  /** `type`: 1 device, 2 scene. */
  SettingOtherName: { title: string; id: Id; type: 1 | 2; callBack?: () => void };

  // Automations
  /** Without an `id` a new automation; with `isRmdSmart` the id is that of a recommendation. */
  AddSmart: Place & { title: string; id?: Id; name?: string; isCollect?: boolean; isRmdSmart?: boolean };
  /** Dates are "yyyy-MM-dd" or empty. An end that was never set stays unset. `isShowEffectSwitch` adds a switch. */
  EffectTime: {
    beginDate?: string;
    endDate?: string;
    isEnabled?: boolean;
    isShowEffectSwitch?: boolean;
    callBack: (beginDate: string, endDate?: string, isEnabled?: boolean) => void;
  };
  /** The caller closes this screen. With a `timerId` the timer can be deleted, by its `uuid`. */
  SmartTiming: {
    title: string;
    /** A condition of an automation, or the fields that a timer shares with it. */
    timingData?: Partial<SmartCondition>;
    currentDate?: Date;
    callBack: (time: SmartCondition & TimePoint) => void;
    timerId?: Id;
    uuid?: string;
    deleteCallback?: () => void;
  };
  /** Sets several attributes of a device; `selectItem` holds the values chosen so far. */
  ExecuteDeviceList: Omit<Place, 'roomId'> & {
    title: string;
    deviceId: Id;
    list: ExecuteAttribute[];
    /** The delays to choose from. */
    timeList: ActionOption[];
    selectItem?: { executeJson?: string };
    intelligentExecuteId?: Id;
    type?: 4;
    dayIcon?: string;
    nightIcon?: string;
    callBack: (action: SmartExecute) => void;
  };
  /**
   * Picks a device. Type 10: one that the device `intelligentId` can depend on, and the caller closes this screen. Type
   * 4: one for the automation `intelligentId`, and what it is to do there.
   */
  ExecuteDevice: { intelligentId: Id; floorType: number; roomId?: Id } & (
    { type: 10; callBack: (deviceId: Id) => void } | { type: 4; callBack: (action: SmartExecute) => void }
  );

  /**
   * Picks a device or a scene, or with `listType` only one of that kind. The caller closes this screen after it has
   * handled the choice. If that is still `selectData`, of the kind `currentType`, the screen closes itself.
   */
  ChooseDeviceAndScene: Pick<Place, 'floor' | 'floorText'> & {
    title: string;
    listType?: ThingType;
    currentType?: ThingType;
    selectData?: Pick<PanelBindCandidate, 'id' | 'deviceId'>;
    /** Offers only what the key `buttonId` of a panel can control when pressed as `pressType`, not all devices. */
    isPanelBtn?: boolean;
    buttonId?: Id;
    pressType?: Id;
    naturalClassification?: string;
    callBack: (thing: PanelBindCandidate, type: ThingType) => void;
  };

  /** Another company's page that asks for consent; `callBack` runs when it ends on a blank page. */
  Authorize: { url: string; title: string; callBack?: () => void };

  // Settings of a device
  /** `isFromManager`: opened from a list, not from the device's panel. */
  DeviceSetting: {
    deviceData?: Pick<DeviceRecord, 'deviceId'> & Partial<DeviceRecord>;
    isFromManager?: boolean;
    nameCallBack?: (name: string) => void;
    collectCallBack?: (isCollect: boolean) => void;
  };
  /** Chooses a room. `excuteNetwork`: also moves `deviceData` there; otherwise `callBack` gets the room. */
  Setting_Room:
    | { excuteNetwork: true; deviceData: { id: Id }; roomId?: Id; callBack: () => void }
    | { excuteNetwork?: false; roomId?: Id; callBack: (room: ChosenRoom) => void };
  Setting_Share: Shared & { title: string; id?: Id; shareData?: ShareInfo };
  TimingManager: undefined;

  // Gateways
  DeviceManage: undefined;
  FindDevices: undefined;
  /** `callBack` runs after the gateway was renamed or removed. */
  GatewaySetting: {
    getwayData: GatewayRecord;
    isMultiGateway?: boolean;
    callBack?: () => void;
  };
  /** Each kind of gateway has its own screen; `GroupManageList` opens all others. */
  GroupManageList: GatewayParams;
  MultiGateway: GatewayParams;
  MultiFunctionRelay: GatewayParams;
  DaliHome: GatewayParams;
  PanelGatewayList: GatewayParams;
  ProtocolControlList: GatewayParams;
  ProtocolerList: GatewayParams;
  WifiPanelButtonList: GatewayParams & { showSetting?: boolean };
  /** The settings of a radio curtain. */
  PlerCurtainSetting: { name?: string; deviceId?: Id };
  /** Chooses which remote codes an appliance obeys. `categoryId`: 1 an air conditioner, 2 a television. */
  PlerAirConditionSetting: { name?: string; deviceId?: Id; categoryId: Id; categoryName: string };
  /** A gateway's own page of settings. */
  BleConfigWebPage: { url: string };
  /** The settings of one driver on the lighting bus. */
  DaliCCTLightSetting: { deviceId: Id; title: string };
  /** Shows which of the `ids` scenes and automations use before they go: 1 a device, 2 several, 3 a gateway. */
  UnbindGateway: {
    title: string;
    type: 1 | 2 | 3;
    deviceData: AffectedDevice[];
    ids: Id[];
    /** Sends the refused removal again before it is confirmed. The answer has `ids` if these have changed since. */
    ask: () => Promise<(CloudAnswer<unknown> & { ids?: Id[] }) | undefined>;
    isFromManager?: boolean;
    callBack?: () => void;
  };

  // New devices
  /** `isOnlyQr`: the number can only be scanned, not typed. */
  AddDeviceQRCode: { title?: string; isOnlyQr?: boolean; roomId?: Id; callBack?: () => void } | undefined;
  WiFiDeviceCategory: undefined;
  /** Puts a new device into a room, then names it. `deviceIcon`: the address of its picture. */
  WiFiSettingRoom: NewDeviceParams;
  /** Explains how a device gets the household's Wi-Fi. It takes the place of the screen that opens it. */
  WiFiGuide: WifiInstructions & { deviceName?: string; deviceIcon?: string };
  ZigbeeConfigWifi: { getwayId: Id; callBack?: () => void };
  /** `popNum`: how many screens close when it is done. */
  TTLockWifiConfig: { lockData: string; popNum?: number };

  // Messages and logs
  Message: { callBack?: () => void } | undefined;
  Logs: { title: string; type: LogType };
  /** All logs, or only those of a `type`, or of the thing `businessId`. */
  LogsHub: { title?: string; type?: LogType; businessId?: Id } | undefined;
  LogDetail: {
    title: string;
    content: string;
    dateText: string;
    timeText: string;
    /** The source of the command, in words. */
    type: string;
    operator: string;
  };

  /**
   * An order of the after-sales service. `tobeHandle`: opened from the list of orders that wait for the reader;
   * `isAfterSale`: from the list of the reader's visits. `cb` runs after each change.
   */
  IssueDetail: { orderCode?: Id; tobeHandle?: boolean; isAfterSale?: boolean; cb?: () => void };

  /** `fromVoicePop`: the phone's wake word has opened it. */
  VoiceSetting: {
    fromVoicePop?: true;
    /** Runs after the area was saved. */
    callBack?: () => void;
    /** Runs after the switches were saved. */
    broadCastCallBack?: (isSpeechBroadcast: 0 | 1, isWakeUp: 0 | 1) => void;
  };

  // The account
  MemberLoginRecord: { id: Id };
  MideaAuthonList: undefined;
  DebugPage: undefined;
}

export type ParamsOf<Name extends RouteName> = RouteParams[Name];
