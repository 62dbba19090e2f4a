import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';
import type { WallKeyFields } from '../switchPanel/wallKey';

/** A device in the lists of its gateway, whatever else such a list says about it. */
export interface GatewayDevice extends Placed {
  deviceId: Id;
  name: string;
  /** The device's kind: see `GetdeviceRouter`. */
  attributeTypeName?: string;
  islock?: Flag;
  dayIcon?: string;
  nightIcon?: string;
}

export interface GatewayChildRow extends GatewayDevice, WallKeyFields {
  /**
   * What controls it: 1 a switch, 2 a switch with a level, 3 a level alone, 4 and 5 the buttons of a radio motor that goes
   * up and down, or out and in. Any other has none.
   */
  type?: Id;
  /** Of a switch above 0 when it is on; a level from 0 to 100. */
  value?: Id;
  /** JSON text of its attributes. */
  deviceStatus?: string;
  statusText?: string;
  /** Of a panel on the wall, in words. */
  model?: string;
  /** Of a controller: "OTHER" has no keys but those that people add. */
  brand?: string;
  /** Of a remote: the phone answers each press with a short vibration. */
  isVibration?: boolean;
  /** Of a remote: how it looks, once that is chosen. */
  templateId?: Id;
}

/** A part of a multi-function gateway, which drives some devices. */
export interface ControllerRecord {
  deviceId: Id;
  name: string;
  controllerSerialNumber?: string;
  /** Decides how its devices are controlled. */
  attributeTypeName?: string;
  children?: ControllerChild[];
}

export interface ControllerChild extends GatewayDevice {
  /** 1 on. */
  status?: Id;
  onLine?: Flag;
  statusText?: string;
}

/** What a device of a light controller can be. */
export interface DeviceTypeOption {
  categoryName: string;
  attributeTypeName: string;
  deviceId: Id;
}

/** `type`: 1 protects itself from heat, 2 from too much current, 3 has sixteen channels. */
export interface ControllerInfo {
  controllerSerialNumber?: string;
  controllerName?: string;
  controllerVersion?: string;
  index?: Id;
  type?: Id;
  /** "40-85", in ℃. */
  temperatureLimit?: string;
  /** The most, in A. */
  currentLimit?: Id;
}

/** As the controller itself answers. */
export interface ControllerConfig {
  temperature?: Id;
  /** Measured at its sides. */
  sidesTemperature?: Id;
  overloadCurrent?: Id;
  overloadCurrentOne?: string;
  overloadCurrentTwo?: string;
  checkList?: ResetChannel[];
}

/** A channel, from 0, that switches back by itself. */
export interface ResetChannel {
  index: Id;
}

export interface GatewayDevicesApi {
  /** The devices under the gateway `deviceId`. */
  setmanageSecond: Call<{ deviceId: Id }, GatewayChildRow[] | undefined>;
  /** Lets new Zigbee devices join the gateway for so many seconds. */
  zigBeeDuration: Call<{ id: Id; time: number }>;

  /** The controllers of the gateway `deviceId`. */
  getChildrenList: Call<{ deviceId: Id }, ControllerRecord[] | undefined>;
  /** Renames a controller. */
  deviceEdit: Call<{ deviceId: Id; name: string }>;
  getCategoryList: Call<{ deviceId: Id }, DeviceTypeOption[] | undefined>;
  changeDeviceType: Call<{
    controllerSerialNum?: string;
    deviceId: Id;
    targetDeviceId: Id;
    newAttributeTypeName: string;
  }>;

  contronInfo: Call<{ deviceId: Id }, ControllerInfo | undefined>;
  /** Asks the controller itself, which may take a minute. */
  contronQuery: Call<{ deviceId: Id; type: Id }, ControllerConfig | undefined>;
  /** What is typed goes as text. Channels that `checkList` doesn't name become ordinary switches. */
  contronDistribute: Call<
    { deviceId: Id; type: Id } & (
      { temperature: string } | { overloadCurrent: string } | { checkList: ResetChannel[] }
    )
  >;
}

declare module '..' {
  interface CloudApi extends GatewayDevicesApi {}
}
