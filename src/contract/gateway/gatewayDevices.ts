import type { Call, Flag, Id } from '../call';
import type { Placed } from '../places';
import type { WallKeyFields } from '../switchPanel/wallKey';

/** The fields that all lists of a gateway's devices share. */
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
   * The control that the row shows: 1 a switch, 2 a switch with a level, 3 only a level, 4 and 5 the buttons of a radio
   * motor that moves up and down, or out and in. Other types show none.
   */
  type?: Id;
  /** Above 0 when a switch is on; a level from 0 to 100. */
  value?: Id;
  /** JSON text of its attributes. */
  deviceStatus?: string;
  statusText?: string;
  /** For wall panels: the model, in words. */
  model?: string;
  /** For controllers: "OTHER" has only keys that people have added. */
  brand?: string;
  /** For remotes: the phone vibrates with each press. */
  isVibration?: boolean;
  /** For remotes: the layout, once one is chosen. */
  templateId?: Id;
}

/** A controller inside a multi-function gateway, which drives some of its devices. */
export interface ControllerRecord {
  deviceId: Id;
  name: string;
  controllerSerialNumber?: string;
  /** Determines how the controller's devices are controlled. */
  attributeTypeName?: string;
  children?: ControllerChild[];
}

export interface ControllerChild extends GatewayDevice {
  /** 1 on. */
  status?: Id;
  onLine?: Flag;
  statusText?: string;
}

/** A type that a light controller's device can be changed to. */
export interface DeviceTypeOption {
  categoryName: string;
  attributeTypeName: string;
  deviceId: Id;
}

/** `type`: 1 has overheating protection, 2 overcurrent protection, 3 sixteen channels. */
export interface ControllerInfo {
  controllerSerialNumber?: string;
  controllerName?: string;
  controllerVersion?: string;
  index?: Id;
  type?: Id;
  /** "40-85", in ℃. */
  temperatureLimit?: string;
  /** The highest current, in A. */
  currentLimit?: Id;
}

/** The settings that the controller itself reports. */
export interface ControllerConfig {
  temperature?: Id;
  /** Measured at its sides. */
  sidesTemperature?: Id;
  overloadCurrent?: Id;
  overloadCurrentOne?: string;
  overloadCurrentTwo?: string;
  checkList?: ResetChannel[];
}

/** A channel that switches back by itself, counted from 0. */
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
  /** Typed values are sent as text. Channels that aren't in `checkList` become ordinary switches. */
  contronDistribute: Call<
    { deviceId: Id; type: Id } & (
      { temperature: string } | { overloadCurrent: string } | { checkList: ResetChannel[] }
    )
  >;
}

declare module '..' {
  interface CloudApi extends GatewayDevicesApi {}
}
