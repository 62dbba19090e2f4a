import type { Call, Flag, Id } from '../call';
import type { DeviceRecord } from './device';
import type { Placed } from '../places';

/** What can be set of a device. Its setting pages receive it as `deviceData`. */
export interface DeviceSettingRecord extends Placed {
  id: Id;
  name?: string;
  serialNumber?: string;
  attributeTypeName?: string;
  roomId?: Id;
  /** Of its gateway. */
  controllerName?: string;
  /** Keys of the rows that this person may see. */
  showMenu?: string[];
  /** The scenes that set it. */
  sceneList?: ({ id: Id; name: string } & Placed)[];
  relationDevices?: ({ img?: string; name: string } & Placed)[];
  /** Above the others in lists. */
  istop?: Flag;
  ishidden?: Flag;
  islock?: Flag;
  isCollect?: Flag;
  /** It can be switched on and off. */
  isPower?: Flag;
  timerCount?: Id;
  /** How many switches are bound to it. */
  switchbinding?: Id;
  /** How many other names it has. */
  labelCount?: Id;
  /** Minutes until it switches itself off; none: never. */
  longestopen?: Id;
  /** Seconds without motion until nobody counts as there. */
  noHumanTimeout?: Id;
  /** When power returns: 0 on, 1 off, 2 as it was. */
  powerOnStatusValue?: Id;
  /** Its motor turns the other way. */
  unwindPositive?: Flag;
  /** A panel glows while nobody uses it. */
  backLightMode?: Flag;
  /** `nameEn` of its class. */
  naturalClassification?: string;
  /** `name` of its class of the second level. */
  subAttributeTypeName?: string;
  /** Amperes and volts at which it cuts the circuit. */
  overcurrent?: Id;
  voltageStatus?: Flag;
  minvoltage?: Id;
  maxvoltage?: Id;
  /** Its remark in the list of a relay gateway. */
  multiRemark?: string;
}

/** The gateway that a device belongs to. */
export interface ControllerDetailRecord {
  name?: string;
  icon?: string;
  serialNumber?: string;
  /** The device's number on it. */
  deviceOrder?: Id;
  functionParameters?: string;
  electricalParameters?: string;
  deviceList?: DeviceRecord[];
}

/** Something that a device measures or does. */
export interface DeviceAttribute {
  type: string;
  name: string;
  icon?: string;
  /** 0 not in use, 1 in use, 2 in use for good. */
  state: Id;
}

export interface DeviceSettingApi {
  setDeviceV2: Call<{ id: Id }, DeviceSettingRecord | undefined>;
  lockDevice: Call<{ id: Id; islock: 0 | 1 }>;
  /** `type` 1 a scene, 2 a device. */
  setTopScene: Call<{ id: Id; istop: 0 | 1; type: 1 | 2 }>;
  controlBackLightMode: Call<{ id: Id; backLightStatus: 0 | 1 }>;
  clearDeviceCache: Call<{ deviceId: Id }>;
  controllerDetail: Call<{ id: Id }, ControllerDetailRecord | undefined>;
  getAttribute: Call<{ deviceId: Id }, { list?: DeviceAttribute[] } | undefined>;
  /** The types of those not in use, joined by ",". */
  disableAttributes: Call<{ deviceId: Id; disabledAttributes: string }>;
  naturalClassList: Call<{ deviceId: Id }, { name: string; nameEn: string }[] | undefined>;
  subAttributeTypeList: Call<{ deviceId: Id }, { name: string; img?: string }[] | undefined>;
}

declare module '..' {
  interface CloudApi extends DeviceSettingApi {}
}
