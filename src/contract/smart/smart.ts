import type { Call, Flag, Id, Places } from '../call';
import type { OfferedDevice } from '../device/dependency';
import type { Placed } from '../places';

export interface SmartRecord extends Placed {
  intelligentId: Id;
  intelligentName: string;
  roomId?: Id;
  floor?: number;
  conditionIcon?: string;
  nightConditionIcon?: string;
  /** Picture addresses joined by ",". */
  executeIcons?: string;
  nightExecuteIcons?: string;
  isCollect?: boolean;
  activited?: Flag;
  /** Epoch milliseconds. */
  startDate?: Id;
  endDate?: Id;
  /** Only in the list of a scene's automations: the id of the link, and whether the scene switches it on. */
  id?: Id;
  status?: Flag;
}

/** What conditions and actions have in common. Fields that the app doesn't know go back as they came. */
interface Element extends Placed {
  name?: string;
  icon?: string;
  dayIcon?: string;
  nightIcon?: string;
  floor?: number;
  conditionTitle?: string;
  conditionValue?: string;
  conditionUnit?: string;
  panelButtonId?: Id;
}

/** 1 all conditions must hold, 2 one of them. */
export type SmartRelation = 1 | 2;

/**
 * 1 a period, 2 entering or leaving, 3 a time point, 4 a device, 5 a scene that runs; outdoors: 10 weather, 11 sunrise
 * and sunset, 13 temperature, 14 humidity, 15 PM2.5.
 */
export type SmartConditionType = 1 | 2 | 3 | 4 | 5 | 10 | 11 | 13 | 14 | 15;

export interface SmartCondition extends Element {
  conditionType: SmartConditionType;
  relation?: SmartRelation;

  /** Periods and time points repeat as `Repeat` says. */
  type?: Id;
  cyclic?: string;
  /** Periods: times as "HH:mm". One that doesn't end after its start ends the next day. */
  wholeDay?: Flag;
  startTime?: string;
  endTime?: string;
  /** Time points; `status` 0: it is over. */
  status?: Flag;
  hour?: Id;
  minute?: Id;
  timeruuId?: string | null;

  /** Devices and the weather: the id of the chosen `ConditionOption`. `conditionValue` is "-" where there is none. */
  conditionId?: Id;
  /** None: the device is gone. */
  deviceId?: Id;
  /** Scenes. */
  businessId?: Id;
  /** Names of the app's own pictures for the weather. */
  weatherDayIcon?: string;
  weatherNightIcon?: string;
}

/** 1 sends a message, 2 switches an automation, 3 runs a scene, 4 sets a device. */
export type SmartExecuteType = 1 | 2 | 3 | 4;

/** A way by which an automation sends its message. */
export interface NotificationChannel {
  messageTitle: string;
  messagecontext?: string;
  ischecked?: Flag;
}

/** In words: `conditionTitle` what it does and `conditionValue` after which delay. */
export interface SmartExecute extends Element {
  executeType: SmartExecuteType;
  intelligentExecuteId?: Id;
  /**
   * 1: a digit for each channel, "10" uses the first of two. 2 and 3: the id of the chosen result. 4: JSON text with
   * "value,delay" by attribute.
   */
  executeJson?: string;
  /** Of 2 and 3. */
  delay?: Id;

  notify?: string;
  notificationList?: Places<NotificationChannel>;
  /** Without the id of what it works on: that is gone. */
  executeIntelligentId?: Id;
  sceneId?: Id;
  deviceId?: Id;
}

export interface SmartRule {
  /** None: the whole house. */
  roomId?: Id;
  name: string;
  /** "yyyy-MM-dd"; nothing or an empty text: no bound. */
  startDate?: string | null;
  endDate?: string | null;
  conditionRelation: SmartRelation;
  condition: SmartCondition[];
  /** Asked after the others, and one is enough. Null where one of the others is enough. */
  childrenCondition: SmartCondition[] | null;
  execute: SmartExecute[];
  /** Phones hear of it when it runs. */
  sendJpush: 0 | 1;
}

export interface SmartDetail extends Partial<Omit<SmartRule, 'sendJpush'>>, Placed {
  intelligentId?: Id;
  sendJpush?: Flag;
  /** How many conditions each of the two lists may hold; none or 0: any number. */
  conditionLimit?: Id;
  floor?: number;
}

/** What can be asked of a device or of the weather. `conditionText` and `title` are read in one: "亮度" "高于". */
export interface ConditionOption {
  conditionId: Id;
  conditionText: string;
  title?: string;
  value?: Id[];
  conditionUnit?: string;
  panelButtonId?: Id;
}

export interface ConditionDeviceRecord extends OfferedDevice {
  deviceIcon?: string;
  floor?: number;
}

export interface SmartRecommendation {
  id: Id;
  name: string;
  img?: string;
  titleDesc?: string;
}

export interface SmartRecommendGroup {
  name: string;
  list?: SmartRecommendation[];
}

export interface SmartApi {
  /** All of them, or those of one room. */
  smartList: Call<{ roomId?: Id }, SmartRecord[] | undefined>;
  /** `intelligentId` 0: what holds for a new one. */
  smartDetail: Call<{ intelligentId: Id; isRecommand: 0 | 1 }, SmartDetail | undefined>;
  /** Without an `intelligentId` a new one. */
  smartSave: Call<SmartRule & { intelligentId?: Id }>;
  smartDelete: Call<{ intelligentId: Id }>;
  /** The copy arrives with the list. */
  copyIntelligent: Call<{ intelligentId: Id }>;
  rmdSmartList: Call<object, SmartRecommendGroup[] | undefined>;
  conditionDeviceList: Call<
    { deviceName?: string; roomid?: Id; roomId?: Id; floor?: number },
    ConditionDeviceRecord[] | undefined
  >;
  getConditionByDeviceId: Call<{ deviceId: Id }, ConditionOption[] | undefined>;
  /** `type` as the condition's. */
  environmentRange: Call<{ type: Id }, ConditionOption[] | undefined>;
  smartActive: Call<{ intelligentId: Id; activited: 0 | 1 }>;
}

declare module '..' {
  interface CloudApi extends SmartApi {}
}
