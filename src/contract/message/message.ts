import type { Call, Flag, Id } from '../call';

/** 4 messages of a device, 6 of the system, 7 about members of the house. */
export type MessageCategory = 4 | 6 | 7;

/** A device that has sent messages. */
export interface DeviceMessageSummary {
  deviceId: Id;
  deviceName?: string;
  /** The number of unread messages. */
  msgCount?: Id;
  /** The time of the latest message in epoch milliseconds, and its text. */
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
  /** The message announces a month's energy report. */
  isMonthEnergy?: Flag;
}

export interface MessageDay {
  /** Any time of that day, in epoch milliseconds. */
  createTime?: Id;
  data?: MessageRecord[];
}

/** The number of unread messages that remain in all categories. */
type Unread = { totalUnRead?: Id } | undefined;

export interface MessageApi {
  /** `houseId` null or 0: messages of all houses. */
  msgListV4: Call<{ page: number; houseId: Id | null }, MessageOverview | undefined>;
  /** `id` is the device's, for messages of a device. */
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
