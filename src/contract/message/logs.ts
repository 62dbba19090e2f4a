import type { Call, Flag, Id } from '../call';

/** 1 devices, 2 scenes, 3 automations. */
export type LogType = 1 | 2 | 3;

export interface LogEntry {
  /** The day as it is shown, its weekday and the time. */
  date: string;
  week?: string;
  time?: string;
  /** Of the device, scene or automation. */
  name?: string;
  /** What happened. */
  memo?: string;
  /** Where it came from, for example a scene and its name. */
  sourceName?: string;
  sourceBusinessName?: string;
  operator?: string;
  operatorMobile?: string;
  /** A timer that is still to run, not what happened. */
  perform?: Flag;
  /** The timer that will do it, or did. */
  timerId?: Id;
}

export interface LogsApi {
  /** Newest first; an empty page comes after the last one. `isShowTimer`: above them what is still to run. */
  logsList: Call<
    { type: LogType; page: number; isShowTimer: boolean; businessId?: Id },
    LogEntry[] | undefined
  >;
}

declare module '..' {
  interface CloudApi extends LogsApi {}
}
