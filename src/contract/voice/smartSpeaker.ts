import type { Call, Id } from '../call';

/** What somebody said to the speaker, and its answer. */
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
