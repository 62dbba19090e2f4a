import type { Call, Flag, Id } from '../call';

/** The speech service's answer to a command, which it has already carried out. */
export interface SpeechReply {
  /** The command as the service understood it. */
  input?: string;
  say?: string;
  /** The address of the spoken answer. */
  broadcast_url?: string;
  /** CHANGE_ROOM: the command has changed the `SpeechArea`. */
  intent?: string;
}

/** The area in which spoken commands apply. */
export interface SpeechArea {
  /** 0 or missing for the whole house. */
  floorName?: Id;
  floorText?: string;
  /** Ids joined by ",", in the same order as the names. Missing for the whole floor. */
  areaIds?: string;
  areaNames?: string;
}

export interface SpeechSettings {
  /** Answers are also spoken. */
  isSpeechBroadcast?: Flag;
  /** The phone listens for the wake word. */
  isWakeUp?: Flag;
}

export interface SpeechApi {
  speechControllArea: Call<object, SpeechArea | undefined>;
  getSpeechSetting: Call<object, SpeechSettings | undefined>;
  setBroadcast: Call<{ isSpeechBroadcast: 0 | 1; isWakeUp: 0 | 1 }>;
  /** `floor` null means the whole house. */
  saveVoiceRooms: Call<{ speechRoomIds: string; floor: Id | null }>;

  /** A recorded clip can be uploaded in place of `text`. `rooms` are names joined by ",". */
  uploadVoice: Call<
    { text?: string; floor?: Id; rooms?: string; broadcastSwitch: 0 | 1; accountId: Id },
    SpeechReply | undefined
  >;
  speechFeedback: Call<{ accountId: Id; text?: string; reply?: string; feedbackContent: string }>;
}

declare module '..' {
  interface CloudApi extends SpeechApi {}
}
