import type { Call, Id } from '../call';
import type { DaliDeviceRecord } from './dali';

/** The settings in a lamp's driver. */
export interface DaliDeviceConfig {
  driverName?: string;
  /** A `value` of "dali_device_address". */
  address?: Id;
  /** Brightness after a power failure, and the highest brightness, both in percent. */
  powerOn?: Id;
  maxLev?: Id;
  /** A `value` of "dali_device_gradient_level". */
  fadetLev?: Id;
}

export interface DaliDictItem {
  name: string;
  value: Id;
}

/** Requests that the bus has to answer may take two minutes. */
export interface DaliSettingApi {
  /** Adds a group, and answers its id. `parentId` is the gateway's. */
  daliGroupEdit: Call<
    { parentId: Id; groupName: string; groupType: number; roomId: Id | null },
    Id | undefined
  >;
  daliGroupDetail: Call<{ deviceId: Id }, { devices?: DaliDeviceRecord[] } | undefined>;
  daliGroupDel: Call<{ groupId: Id; parentId: Id }>;
  /** Makes these devices the group's only members. */
  daliOperate: Call<{ groupId: Id; devices: Pick<DaliDeviceRecord, 'deviceId' | 'attributeTypeName'>[] }>;

  /** The numbers, 1 to 16, of the groups that a lamp belongs to. */
  getDaliDeviceExistGroup: Call<{ deviceId: Id }, Id[] | undefined>;
  /** Changes only the groups that differ between the two lists. */
  setDeliGroup: Call<{ deviceId: Id; groupIndexList: Id[]; originalIndexList: Id[] }>;

  getDaliDeviceConfig: Call<{ deviceId: Id }, DaliDeviceConfig | undefined>;
  daliLoadByType: Call<
    { type: 'dali_device_address' | 'dali_device_gradient_level' },
    DaliDictItem[] | undefined
  >;
  /** `type`: 1 `powerOn`, 2 `maxLev`, 3 `fadetLev`. */
  daliSaveSetting: Call<{ deviceId: Id; type: 1 | 2 | 3; configValue: Id }>;
  daliDeviceBlink: Call<{ deviceId: Id }>;
  setDaliDeviceAddress: Call<{ deviceId: Id; address: Id }>;
  /** Refused if another lamp already has the address. */
  detectingDaliAddressConflict: Call<{ deviceId: Id; address: Id }>;
  delDaliDeviceAddress: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends DaliSettingApi {}
}
