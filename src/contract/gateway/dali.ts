import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';

/** A lamp on a lighting bus. Its panel and its settings take it for a `DeviceRecord`. */
export interface DaliDeviceRecord extends Placed {
  deviceId: Id;
  name: string;
  attributeTypeName?: string;
  /** 1: it is offline. */
  deviceIsOnLine?: Id;
  /** It can be switched from its row. */
  isSwitch?: Flag;
  /** Above 0: on. */
  value?: Id;
  dayIcon?: string;
  nightIcon?: string;
  [field: string]: unknown;
}

/** A group is a device of its own. */
export interface DaliGroupRecord extends DaliDeviceRecord {
  /** Decides which panel opens. */
  subAttributeTypeName?: string;
  /** Its number on the bus, from 1. */
  deviceIndex?: Id;
}

/** All but the list may take two minutes. `deviceId` is that of the gateway. */
export interface DaliApi {
  daliDeviceList: Call<
    { deviceId: Id },
    { deviceList?: DaliDeviceRecord[]; groupList?: DaliGroupRecord[] } | undefined
  >;
  /** Every lamp blinks. */
  daliDeviceBroadcastFlashing: Call<{ deviceId: Id }>;
  /** Looks for lamps, and answers those that it found; new ones stand in the house from then on. */
  daliScan: Call<{ deviceId: Id }, DaliDeviceRecord[] | undefined>;
  /** Gives each lamp an address of its own. */
  daliAssigned: Call<{ deviceId: Id }>;
  clearDaliDeviceAddress: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends DaliApi {}
}
