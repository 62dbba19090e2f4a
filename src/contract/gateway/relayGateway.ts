import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';

/** What a relay gateway can drive, and how many of each. */
export interface MultiFunctionType {
  type: Id;
  /** What it is called. */
  value: string;
  /** The most that it takes, and how many there are. */
  max?: Id;
  count?: Id;
}

/** One of its devices. */
export interface MultiFunctionMember extends Placed {
  id: Id;
  /** Under which pushed messages name it. */
  deviceId?: Id;
  name: string;
  /** 1 is switched, 2 has a level as well, others only say how they are. */
  type?: Id;
  /** Above 0 it is on; with a level, that. */
  value?: Id;
  islock?: Flag;
  statusText?: string;
  /** What the household noted about its place here. */
  multiRemark?: string;
  dayIcon?: string;
  nightIcon?: string;
}

/** A device that could get a place. */
export interface MultiFunctionCandidate extends Placed {
  id: Id;
  name: string;
  dayIcon?: string;
  nightIcon?: string;
}

export interface RelayGatewayApi {
  multiFunctionTypes: Call<{ deviceId: Id }, MultiFunctionType[] | undefined>;
  /** `type` 0: all of them. */
  multiFunctionDevice: Call<{ deviceId: Id; type: Id }, MultiFunctionMember[] | undefined>;
  removeMultiDevice: Call<{ id: Id }>;
  /** `remark`: what to search for. */
  multiFunctionList: Call<{ type: Id; remark?: string }, MultiFunctionCandidate[] | undefined>;
  addMultiFunction: Call<{ gatewayId: Id; list: { deviceId: Id; remark?: string }[] }>;
}

declare module '..' {
  interface CloudApi extends RelayGatewayApi {}
}
