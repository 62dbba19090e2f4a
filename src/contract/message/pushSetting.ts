import type { Call, Flag, Id, Page } from '../call';

/** The account's notification settings, always sent as a whole. */
export interface MessageConfig {
  /** Notifications of the system, and of devices. */
  jpushSystematic?: Flag;
  jpushAlarm?: Flag;
  /** The quiet hours, from one full hour to another. */
  isDnd?: Flag;
  dndTimeStart?: Id;
  dndTimeEnd?: Id;
}

export interface PushDevice {
  deviceId: Id;
  deviceName?: string;
  houseName?: string;
  floorText?: string;
  roomName?: string;
  dayImg?: string;
  nightImg?: string;
  /** Whether the device may send notifications. */
  jpushStatus?: Flag;
}

export interface PushSettingApi {
  getConfig: Call<object, MessageConfig | undefined>;
  setConfig: Call<MessageConfig>;
  /** `houseId` null or 0: devices of all houses. */
  relay1pList: Call<{ houseId: Id | null; page: number }, Page<PushDevice> | undefined>;
  deviceJpushStatus: Call<{ deviceId: Id; jpushStatus: 0 | 1 }>;
  /** One digit each for member changes, device timers and scene timers; 1 is on. */
  getJpushStatus: Call<object, { jpushStatus?: Id } | undefined>;
  jpushStatus: Call<{ status: string }>;
}

declare module '..' {
  interface CloudApi extends PushSettingApi {}
}
