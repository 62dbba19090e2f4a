import type { Call, Flag, Id } from '../call';

/** 1 once, 2 every day, 3 working days, 4 statutory holidays, 5 the weekdays of `cyclic`. */
export type RepeatType = 1 | 2 | 3 | 4 | 5;

interface TimerFields {
  id?: Id;
  uuid?: string;
  hour: number;
  minute: number;
  type: RepeatType;
  /** The weekdays of type 5: "2,7" is Monday and Saturday. */
  cyclic: string;
  status?: 0 | 1;
  /** 1 for scenes. */
  operation?: number | null;
  /** For devices: JSON text of the attributes to set. */
  deviceStatus?: string | null;
}

export interface TimerRecord extends Partial<TimerFields> {
  uuid: string;
  /** The day of a timer that runs once. */
  date?: string;
}

/** 1 a device, 2 a scene, 4 the restart of a gateway. */
interface TimerOwner {
  businessType: 1 | 2 | 4;
  businessId: Id;
}

export interface TimerAxisEntry {
  /** "HH:mm". */
  time: string;
  status?: Flag;
  timerId: Id;
  floor?: string;
  room?: string;
  name?: string;
}

/** The timers' runs by day: "one" is today, "two" tomorrow, "three" the day after; any other name means later. */
export type TimerAxis = Record<string, TimerAxisEntry[] | undefined>;

export interface TimerApi {
  getTimer: Call<TimerOwner, TimerRecord[] | undefined>;
  /** Changes the timer with this `id` and `uuid`, or adds one. */
  createTimer: Call<TimerOwner & TimerFields>;
  changeTimerStatus: Call<{ uuid: string; status: 0 | 1 }>;
  timerDelete: Call<{ uuid: string }>;
  getTimerTimeAxis: Call<object, TimerAxis | undefined>;
  /** Enables or disables an entry of the time axis; `id` is its `timerId`. */
  setTimerEnable2: Call<{ id: Id; status: 0 | 1 }>;
  /** Disables a timer from its entry in a log. */
  updateTimerStatus: Call<{ timerId: Id; status: 2 }>;
}

declare module '..' {
  interface CloudApi extends TimerApi {}
}
