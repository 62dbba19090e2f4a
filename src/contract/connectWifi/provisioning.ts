import type { Call, Id } from '../call';

/** How to prepare a device for the household's Wi-Fi, in either of two ways. */
export interface WifiInstructions {
  /** "310": a door lock, which joins over Bluetooth. "120": only the second way works. "140": a gateway. */
  typeCode: Id;
  /** The first way: pressing a single key. */
  remarkImg?: string;
  remark?: string;
  /** The second way: the device's own hotspot. */
  apImg?: string;
  apRemark?: string;
  apName?: string;
  apPassword?: string;
  /** Part of the names of all such hotspots. */
  apPrefix?: string;
  /** The preferred way, 1 or 2. */
  configWifiType?: Id;
}

export interface WifiDeviceType extends WifiInstructions {
  /** "2": this app can connect the device. */
  code?: Id;
  name?: string;
  img?: string;
}

export interface WifiCategory {
  id: Id;
  name: string;
  list?: WifiDeviceType[];
}

/** What was added: a device, or a gateway with its `id` and `name`. */
export interface WifiBindResult {
  deviceId?: Id;
  deviceName?: string;
  attributeTypeName?: string;
  id?: Id;
  name?: string;
}

export interface ProvisioningApi {
  getWifiDeviceType: Call<object, WifiCategory[]>;
  /** `sname` is the device's address in the network. Most refusals mean that the device isn't connected yet. */
  bindWifiDevice: Call<{ typeCode: Id; sname: string }, WifiBindResult>;
}

declare module '..' {
  interface CloudApi extends ProvisioningApi {}
}
