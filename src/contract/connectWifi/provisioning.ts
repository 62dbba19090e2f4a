import type { Call, Id } from '../call';

/** What a person has to do with a device before it takes the household's Wi-Fi, by either way. */
export interface WifiInstructions {
  /** "310": a door lock, which joins over Bluetooth. "120": the second way only. "140": a gateway. */
  typeCode: Id;
  /** The first way: one key. */
  remarkImg?: string;
  remark?: string;
  /** The second way: the device's own hotspot. */
  apImg?: string;
  apRemark?: string;
  apName?: string;
  apPassword?: string;
  /** Stands in the names of all such hotspots. */
  apPrefix?: string;
  /** The way that suits it better: 1 or 2. */
  configWifiType?: Id;
}

export interface WifiDeviceType extends WifiInstructions {
  /** "2": this app can bring it into the network. */
  code?: Id;
  name?: string;
  img?: string;
}

export interface WifiCategory {
  id: Id;
  name: string;
  list?: WifiDeviceType[];
}

/** What was bound: a device, or a gateway with its `id` and `name`. */
export interface WifiBindResult {
  deviceId?: Id;
  deviceName?: string;
  attributeTypeName?: string;
  id?: Id;
  name?: string;
}

export interface ProvisioningApi {
  getWifiDeviceType: Call<object, WifiCategory[]>;
  /** `sname`: the device's address in the network. Most refusals say that it isn't there yet. */
  bindWifiDevice: Call<{ typeCode: Id; sname: string }, WifiBindResult>;
}

declare module '..' {
  interface CloudApi extends ProvisioningApi {}
}
