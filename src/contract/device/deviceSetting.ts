import type { Call, Flag, Id } from '../call';
import type { DeviceRecord } from './device';
import type { Placed } from '../places';

/** A device's settings, which its setting pages receive as `deviceData`. */
export interface DeviceSettingRecord extends Placed {
  id: Id;
  name?: string;
  serialNumber?: string;
  attributeTypeName?: string;
  roomId?: Id;
  /** The name of its gateway. */
  controllerName?: string;
  /** The rows of the settings page that this account may see. */
  showMenu?: string[];
  /** The scenes that use the device. */
  sceneList?: ({ id: Id; name: string } & Placed)[];
  relationDevices?: ({ img?: string; name: string } & Placed)[];
  /** Listed above the others. */
  istop?: Flag;
  ishidden?: Flag;
  islock?: Flag;
  isCollect?: Flag;
  /** It can be switched on and off. */
  isPower?: Flag;
  timerCount?: Id;
  /** How many switches are bound to it. */
  switchbinding?: Id;
  /** How many other names the device has. */
  labelCount?: Id;
  /** Minutes after which the device switches itself off; missing if it never does. */
  longestopen?: Id;
  /** Seconds without motion after which a room counts as empty. */
  noHumanTimeout?: Id;
  /** What the device does when the power returns: 0 on, 1 off, 2 as before. */
  powerOnStatusValue?: Id;
  /** The motor's direction is reversed. */
  unwindPositive?: Flag;
  /** The panel glows while nobody uses it. */
  backLightMode?: Flag;
  /** The `nameEn` of its category. */
  naturalClassification?: string;
  /** The `name` of its subtype within the category. */
  subAttributeTypeName?: string;
  /** Limits in amperes and volts beyond which the device cuts the circuit. */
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
  /** `disabledAttributes` joins the types of the unused attributes by ",". */
  disableAttributes: Call<{ deviceId: Id; disabledAttributes: string }>;
  naturalClassList: Call<{ deviceId: Id }, { name: string; nameEn: string }[] | undefined>;
  subAttributeTypeList: Call<{ deviceId: Id }, { name: string; img?: string }[] | undefined>;
}

declare module '..' {
  interface CloudApi extends DeviceSettingApi {}
}
