import type { Call, Flag, Id } from '../call';

/** 4 of a device, 6 of the system, 7 about the management of the house. */
export type MessageCategory = 4 | 6 | 7;

/** A device that has something to say. */
export interface DeviceMessageSummary {
  deviceId: Id;
  deviceName?: string;
  /** Unread ones. */
  msgCount?: Id;
  /** Epoch milliseconds of the last one, and its text. */
  latestTime?: Id;
  remark?: string;
  houseName?: string;
  floorText?: string;
  roomName?: string;
  dayIcon?: string;
  nightIcon?: string;
}

export interface MessageOverview {
  curPage?: Id;
  totalPageNum?: Id;
  systemMsgTitle?: string;
  systemMsgCount?: Id;
  systemMsgRemark?: string;
  manageMsgTitle?: string;
  manageMsgCount?: Id;
  manageMsgRemark?: string;
  newdeviceList?: DeviceMessageSummary[];
}

export interface MessageRecord {
  id: Id;
  /** Epoch milliseconds. */
  createTime?: Id;
  title?: string;
  content?: string;
  /** It announces the report on a month's energy. */
  isMonthEnergy?: Flag;
}

export interface MessageDay {
  /** Some time on that day. */
  createTime?: Id;
  data?: MessageRecord[];
}

/** What is left in all categories. */
type Unread = { totalUnRead?: Id } | undefined;

export interface MessageApi {
  /** Of all houses without a `houseId`, or with 0. */
  msgListV4: Call<{ page: number; houseId: Id | null }, MessageOverview | undefined>;
  /** `id` of the device. */
  readMessage: Call<{ id: Id | null; type: MessageCategory }, Unread>;
  readAllMessage: Call<{ type: MessageCategory }, Unread>;
  listLevelV3: Call<
    { page: number; type: MessageCategory; deviceId?: Id },
    { list?: MessageDay[]; totalPageNum?: Id } | undefined
  >;
  /** Ids joined by ",". */
  deleteMessage: Call<{ messageId: string }>;
}

declare module '..' {
  interface CloudApi extends MessageApi {}
}
