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

/** The fields that conditions and actions share. Fields that the app doesn't know are sent back unchanged. */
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

/** 1 all conditions must hold, 2 any is enough. */
export type SmartRelation = 1 | 2;

/**
 * 1 a period, 2 entering or leaving, 3 a time point, 4 a device, 5 a scene that runs; outdoors: 10 weather, 11 sunrise
 * and sunset, 13 temperature, 14 humidity, 15 PM2.5.
 */
export type SmartConditionType = 1 | 2 | 3 | 4 | 5 | 10 | 11 | 13 | 14 | 15;

export interface SmartCondition extends Element {
  conditionType: SmartConditionType;
  relation?: SmartRelation;

  /** For periods and times: when they repeat, as in `Repeat`. */
  type?: Id;
  cyclic?: string;
  /** For periods: times as "HH:mm". A period whose end isn't after its start ends on the next day. */
  wholeDay?: Flag;
  startTime?: string;
  endTime?: string;
  /** For times; `status` 0 means that a time which happens only once has passed. */
  status?: Flag;
  hour?: Id;
  minute?: Id;
  timeruuId?: string | null;

  /** For devices and the weather: the chosen `ConditionOption`. `conditionValue` is "-" if the option has no value. */
  conditionId?: Id;
  /** Missing if the device was removed. */
  deviceId?: Id;
  /** The id of the scene. */
  businessId?: Id;
  /** The names of the app's own pictures for the weather. */
  weatherDayIcon?: string;
  weatherNightIcon?: string;
}

/** 1 sends a message, 2 switches an automation, 3 runs a scene, 4 sets a device. */
export type SmartExecuteType = 1 | 2 | 3 | 4;

/** A way in which an automation can send its message. */
export interface NotificationChannel {
  messageTitle: string;
  messagecontext?: string;
  ischecked?: Flag;
}

/** `conditionTitle` says in words what the action does, `conditionValue` after which delay. */
export interface SmartExecute extends Element {
  executeType: SmartExecuteType;
  intelligentExecuteId?: Id;
  /**
   * By `executeType`. 1: a digit for each channel, so "10" uses the first of two. 2 and 3: the id of the chosen result.
   * 4: JSON text with "value,delay" for each attribute.
   */
  executeJson?: string;
  /** For types 2 and 3. Type 4 has its delays in `executeJson`, and may repeat the only one here. */
  delay?: Id;

  notify?: string;
  notificationList?: Places<NotificationChannel>;
  /** The id of the automation, scene or device that the action uses; missing if it was removed. */
  executeIntelligentId?: Id;
  sceneId?: Id;
  deviceId?: Id;
}

export interface SmartRule {
  /** Missing for automations of the whole house. */
  roomId?: Id;
  name: string;
  /** "yyyy-MM-dd"; missing or empty if there is no limit. */
  startDate?: string | null;
  endDate?: string | null;
  conditionRelation: SmartRelation;
  condition: SmartCondition[];
  /** Further conditions, of which one must also hold. Null if `conditionRelation` is 2. */
  childrenCondition: SmartCondition[] | null;
  execute: SmartExecute[];
  /** Phones get a notification when the automation runs. */
  sendJpush: 0 | 1;
}

export interface SmartDetail extends Partial<Omit<SmartRule, 'sendJpush'>>, Placed {
  intelligentId?: Id;
  sendJpush?: Flag;
  /** The highest number of conditions in each of the two lists; missing or 0 if there is none. */
  conditionLimit?: Id;
  floor?: number;
}

/** A condition on a device or the weather. `conditionText` and `title` are read together, such as "亮度" "高于". */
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
  /** All automations, or those of one room. */
  smartList: Call<{ roomId?: Id }, SmartRecord[] | undefined>;
  /** `intelligentId` 0 answers the values for a new automation. */
  smartDetail: Call<{ intelligentId: Id; isRecommand: 0 | 1 }, SmartDetail | undefined>;
  /** Without an `intelligentId`, adds an automation. */
  smartSave: Call<SmartRule & { intelligentId?: Id }>;
  smartDelete: Call<{ intelligentId: Id }>;
  /** Answers nothing: the list has the copy. */
  copyIntelligent: Call<{ intelligentId: Id }>;
  rmdSmartList: Call<object, SmartRecommendGroup[] | undefined>;
  conditionDeviceList: Call<
    { deviceName?: string; roomid?: Id; roomId?: Id; floor?: number },
    ConditionDeviceRecord[] | undefined
  >;
  getConditionByDeviceId: Call<{ deviceId: Id }, ConditionOption[] | undefined>;
  /** `type` is the condition's. */
  environmentRange: Call<{ type: Id }, ConditionOption[] | undefined>;
  smartActive: Call<{ intelligentId: Id; activited: 0 | 1 }>;
}

declare module '..' {
  interface CloudApi extends SmartApi {}
}
