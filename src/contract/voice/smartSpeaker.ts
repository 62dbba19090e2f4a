import type { Call, Id } from '../call';

/** What the status of a smart speaker says. */
export interface SmartSpeakerInfo {
  /** The address of its picture. */
  multiRemark?: string;
  /** What it listens for. */
  code?: string;
  /** What can be said to it. */
  commonStatement?: string[];
  /** Where it is: none of them is the whole house. */
  floor?: Id;
  floorText?: string;
  roomIds?: Id[];
}

/** What somebody said to it, and what it answered. */
export interface SpeakerControlRecord {
  createTime?: string;
  sender?: string;
  responder?: string;
}

export interface SmartSpeakerApi {
  boxControlRecord: Call<
    { deviceId: Id; pageNum: number; pageSize: number },
    { outPageInfo?: { list?: SpeakerControlRecord[]; pageNum?: Id; pages?: Id } } | undefined
  >;
}

declare module '..' {
  interface CloudApi extends SmartSpeakerApi {}
}
