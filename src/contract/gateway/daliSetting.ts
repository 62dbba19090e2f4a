import type { Call, Id } from '../call';
import type { DaliDeviceRecord } from './dali';

/** What the driver of a lamp is set to. */
export interface DaliDeviceConfig {
  driverName?: string;
  /** A `value` of "dali_device_address". */
  address?: Id;
  /** Percent: when the power returns, and the most that it may be. */
  powerOn?: Id;
  maxLev?: Id;
  /** A `value` of "dali_device_gradient_level". */
  fadetLev?: Id;
}

export interface DaliDictItem {
  name: string;
  value: Id;
}

/** What asks the bus may take two minutes. */
export interface DaliSettingApi {
  /** Answers the new group's id. `parentId`: of the gateway. */
  daliGroupEdit: Call<
    { parentId: Id; groupName: string; groupType: number; roomId: Id | null },
    Id | undefined
  >;
  daliGroupDetail: Call<{ deviceId: Id }, { devices?: DaliDeviceRecord[] } | undefined>;
  daliGroupDel: Call<{ groupId: Id; parentId: Id }>;
  /** All members from now on. */
  daliOperate: Call<{ groupId: Id; devices: Pick<DaliDeviceRecord, 'deviceId' | 'attributeTypeName'>[] }>;

  /** The numbers, 1 to 16, of the groups that a lamp belongs to. */
  getDaliDeviceExistGroup: Call<{ deviceId: Id }, Id[] | undefined>;
  /** What differs between the two lists is changed. */
  setDeliGroup: Call<{ deviceId: Id; groupIndexList: Id[]; originalIndexList: Id[] }>;

  getDaliDeviceConfig: Call<{ deviceId: Id }, DaliDeviceConfig | undefined>;
  daliLoadByType: Call<
    { type: 'dali_device_address' | 'dali_device_gradient_level' },
    DaliDictItem[] | undefined
  >;
  /** 1 `powerOn`, 2 `maxLev`, 3 `fadetLev`. */
  daliSaveSetting: Call<{ deviceId: Id; type: 1 | 2 | 3; configValue: Id }>;
  daliDeviceBlink: Call<{ deviceId: Id }>;
  setDaliDeviceAddress: Call<{ deviceId: Id; address: Id }>;
  /** Refused when another lamp has the address. */
  detectingDaliAddressConflict: Call<{ deviceId: Id; address: Id }>;
  delDaliDeviceAddress: Call<{ deviceId: Id }>;
}

declare module '..' {
  interface CloudApi extends DaliSettingApi {}
}
