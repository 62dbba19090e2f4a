import type { Call, Id } from '../call';
import type { Placed } from '../places';

export interface DependencyAttribute {
  key: string;
  keyLabel: string;
  /** The values that can be chosen. */
  list?: { value: Id; valueLabel: string }[];
}

/** A device on which another one depends. */
export interface DependencyRecord extends Placed {
  id: Id;
  dpyDeviceName: string;
  dayIcon?: string;
  nightIcon?: string;
  /** The conditions that the device must meet. */
  dpyAttributes?: { key: string; keyLabel: string; valueLabel: string }[];
  /** The attributes that a condition can test. */
  attributes?: DependencyAttribute[];
}

/** A device as the pickers of conditions and actions show it. */
export interface OfferedDevice extends Placed {
  deviceId: Id;
  deviceName: string;
  dayIcon?: string;
  nightIcon?: string;
}

/** 1 adds an attribute, 2 deletes one, 3 deletes the dependency, 4 changes a value. */
export type DependencyChange =
  { type: 1 | 4; key: string; value: Id } | { type: 2; key: string } | { type: 3 };

export interface DependencyApi {
  dependencyList: Call<{ deviceId: Id }, DependencyRecord[] | undefined>;
  chooseDpyDevice: Call<{ deviceId: Id; dpyDeviceId: Id }>;
  saveDpyAttribute: Call<{ deviceId: Id; id: Id } & DependencyChange>;
}

declare module '..' {
  interface CloudApi extends DependencyApi {}
}
