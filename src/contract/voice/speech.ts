import type { Call, Flag, Id } from '../call';

/** What the speech service says to one command, which it has carried out by then. */
export interface SpeechReply {
  /** The command as it was understood. */
  input?: string;
  say?: string;
  /** The same, spoken. */
  broadcast_url?: string;
  /** CHANGE_ROOM: the command has set the area. */
  intent?: string;
}

/** Where spoken commands act. */
export interface SpeechArea {
  /** None, or 0: the whole house. */
  floorName?: Id;
  floorText?: string;
  /** Joined by ",", as are their names, in the same order. None: the whole floor. */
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
  /** `floor` null: the whole house. */
  saveVoiceRooms: Call<{ speechRoomIds: string; floor: Id | null }>;

  /** Takes a recorded clip, too. `rooms`: names, joined by ",". */
  uploadVoice: Call<
    { text?: string; floor?: Id; rooms?: string; broadcastSwitch: 0 | 1; accountId: Id },
    SpeechReply | undefined
  >;
  speechFeedback: Call<{ accountId: Id; text?: string; reply?: string; feedbackContent: string }>;
}

declare module '..' {
  interface CloudApi extends SpeechApi {}
}
