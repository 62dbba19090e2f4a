import type { Call, Flag, Id } from './call';
import type { Placed } from './places';

export interface SmartRecord extends Placed {
  intelligentId: Id;
  intelligentName: string;
  roomId?: Id;
  conditionIcon?: string;
  nightConditionIcon?: string;
  /** Picture addresses joined by ",". */
  executeIcons?: string;
  nightExecuteIcons?: string;
  isCollect?: boolean;
  activited?: Flag;
  /** Epoch milliseconds. */
  startDate?: Id;
  endDate?: Id;
  /** Only in the list of a scene's automations: runs with the scene. */
  status?: Flag;
}

export interface SmartApi {
  /** All of them, or those of one room. */
  smartList: Call<{ roomId?: Id }, SmartRecord[] | undefined>;
  smartDelete: Call<{ intelligentId: Id }>;
  /** The copy arrives with the list. */
  copyIntelligent: Call<{ intelligentId: Id }>;
}
