import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';

/** A lamp on a lighting bus. Its panel and its settings use it as a `DeviceRecord`. */
export interface DaliDeviceRecord extends Placed {
  deviceId: Id;
  name: string;
  attributeTypeName?: string;
  /** 1 when the lamp is offline. */
  deviceIsOnLine?: Id;
  /** Whether the lamp can be switched in the list. */
  isSwitch?: Flag;
  /** Above 0 when the lamp is on. */
  value?: Id;
  dayIcon?: string;
  nightIcon?: string;
  [field: string]: unknown;
}

/** A group of lamps is a device itself. */
export interface DaliGroupRecord extends DaliDeviceRecord {
  /** Decides which panel opens. */
  subAttributeTypeName?: string;
  /** Its number on the bus, from 1. */
  deviceIndex?: Id;
}

/** Every request but the list may take two minutes. `deviceId` is the gateway's. */
export interface DaliApi {
  daliDeviceList: Call<
    { deviceId: Id },
    { deviceList?: DaliDeviceRecord[]; groupList?: DaliGroupRecord[] } | undefined
  >;
  /** Makes every lamp blink. */
  daliDeviceBroadcastFlashing: Call<{ deviceId: Id }>;
  /** Searches the bus, adds new lamps to the house, and answers all lamps found. */
  daliScan: Call<{ deviceId: Id }, DaliDeviceRecord[] | undefined>;
  /** Gives each lamp an address that no other lamp has. */
  daliAssigned: Call<{ deviceId: Id }>;
  clearDaliDeviceAddress: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends DaliApi {}
}
