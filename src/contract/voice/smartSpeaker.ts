import type { Call, Id } from '../call';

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
