import type { Call, Flag, Id } from '../call';

/** 1 devices, 2 scenes, 3 automations. */
export type LogType = 1 | 2 | 3;

export interface LogEntry {
  /** The day, its weekday and the time, in words. */
  date: string;
  week?: string;
  time?: string;
  /** The name of the device, scene or automation. */
  name?: string;
  /** What happened. */
  memo?: string;
  /** What caused it, for example 场景 and the scene's name. */
  sourceName?: string;
  sourceBusinessName?: string;
  operator?: string;
  operatorMobile?: string;
  /** The entry is a timer's next run, which hasn't happened yet. */
  perform?: Flag;
  /** The timer that caused the entry, or will run. */
  timerId?: Id;
}

export interface LogsApi {
  /** Newest first; an empty page follows the last one. `isShowTimer` puts the timers' next runs at the top. */
  logsList: Call<
    { type: LogType; page: number; isShowTimer: boolean; businessId?: Id },
    LogEntry[] | undefined
  >;
}

declare module '..' {
  interface CloudApi extends LogsApi {}
}
