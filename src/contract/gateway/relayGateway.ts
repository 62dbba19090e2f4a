import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';

/** A kind of device that a relay gateway can drive. */
export interface MultiFunctionType {
  type: Id;
  /** The name of the kind. */
  value: string;
  /** How many devices of this kind the gateway can drive, and how many it has. */
  max?: Id;
  count?: Id;
}

/** A device that the gateway drives. */
export interface MultiFunctionMember extends Placed {
  id: Id;
  /** The id that pushed messages have for it. */
  deviceId?: Id;
  name: string;
  /** 1 can be switched, 2 also has a level, all others only show their state. */
  type?: Id;
  /** Above 0 when the device is on; also its level, if it has one. */
  value?: Id;
  islock?: Flag;
  statusText?: string;
  /** A note on the device, shown only in the gateway's list. */
  multiRemark?: string;
  dayIcon?: string;
  nightIcon?: string;
}

/** A device that could be added to the gateway. */
export interface MultiFunctionCandidate extends Placed {
  id: Id;
  name: string;
  dayIcon?: string;
  nightIcon?: string;
}

export interface RelayGatewayApi {
  multiFunctionTypes: Call<{ deviceId: Id }, MultiFunctionType[] | undefined>;
  /** `type` 0 lists all kinds. */
  multiFunctionDevice: Call<{ deviceId: Id; type: Id }, MultiFunctionMember[] | undefined>;
  removeMultiDevice: Call<{ id: Id }>;
  /** `remark` is the text to search for. */
  multiFunctionList: Call<{ type: Id; remark?: string }, MultiFunctionCandidate[] | undefined>;
  addMultiFunction: Call<{ gatewayId: Id; list: { deviceId: Id; remark?: string }[] }>;
}

declare module '..' {
  interface CloudApi extends RelayGatewayApi {}
}
