import type { Call, Flag, Id, Page } from '../call';

/** What the account is notified of. It is read and written whole. */
export interface MessageConfig {
  /** Of the system and of devices. */
  jpushSystematic?: Flag;
  jpushAlarm?: Flag;
  /** Quiet hours, from one whole hour to another. */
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
  /** Whether it may notify the account. */
  jpushStatus?: Flag;
}

export interface PushSettingApi {
  getConfig: Call<object, MessageConfig | undefined>;
  setConfig: Call<MessageConfig>;
  /** Of all houses without a `houseId`, or with 0. */
  relay1pList: Call<{ houseId: Id | null; page: number }, Page<PushDevice> | undefined>;
  deviceJpushStatus: Call<{ deviceId: Id; jpushStatus: 0 | 1 }>;
  /** Three digits, 1 for on: changes of members, timers of devices, timers of scenes. */
  getJpushStatus: Call<object, { jpushStatus?: Id } | undefined>;
  jpushStatus: Call<{ status: string }>;
}

declare module '..' {
  interface CloudApi extends PushSettingApi {}
}
