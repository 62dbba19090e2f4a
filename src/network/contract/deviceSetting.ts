import type { Flag, Id } from './call';
import type { Placed } from './places';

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
}
