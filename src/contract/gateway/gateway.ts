import type { Call, Id } from '../call';
import type { Placed } from '../places';

/** A gateway as lists return it, and as its screens receive it in `getwayData`. Only `id` and `name` always come. */
export interface GatewayRecord extends Placed {
  id: Id;
  name: string;
  /** The gateway's kind. The service spells it like this. */
  attributeTypename?: string;
  gatewayNumber?: string;
  serialNumber?: string;
  /** "wifi_panel_led" for a wall panel that is its own gateway. */
  panelType?: string;
  /** The address of the gateway's own settings page. */
  h5Url?: string;
  dayIcon?: string;
  nightIcon?: string;
}

/** A device that scenes or automations use. Code 1000 answers these, for people to confirm its removal. */
export interface AffectedDevice extends Placed {
  deviceId: Id;
  deviceName: string;
  scene?: ({ name: string } & Placed)[];
  intelligent?: { name: string }[];
}

/** An electrical cabinet that contains gateways. */
export interface ElectricityBox {
  id: Id;
  name: string;
  /** 1 for the first box, which can't be deleted and takes over the gateways of deleted ones. */
  type?: Id;
  devices?: GatewayRecord[];
}

type Discovered = Pick<GatewayRecord, 'id' | 'name' | 'dayIcon' | 'nightIcon'>;

/** A gateway that no house has added yet, with the devices connected to it. */
export interface DiscoveredGateway extends Discovered {
  list?: Discovered[];
}

export interface GatewayApi {
  /** All boxes with their gateways. A `key` searches the names of gateways and their devices. */
  setmanage_v2: Call<{ key: string }, ElectricityBox[] | undefined>;
  saveElectricityBox: Call<{ name: string }>;
  electricEdit: Call<{ boxId: Id; name: string }>;
  deleteElectricityBox: Call<{ id: Id }>;
  /** Moves gateways into a box. `ids` are joined by ",". */
  moveElectricityBox: Call<{ boxId: Id; ids: string }>;

  discoverDevice: Call<object, DiscoveredGateway[] | undefined>;
  /** Adds gateways and devices found by `discoverDevice`. */
  discoverDeviceBind: Call<{ idList: Id[] }>;

  /** Removes a gateway with all its devices. Code 1000 as for `deletDeviceV2`. */
  delGateway: Call<{ id: Id }>;
  /** Disables a device. Code 1000: nothing has happened yet, because scenes or automations use the device. */
  deletDeviceV2: Call<{ id: Id; type: 1 }>;
  /** Removes devices, or all devices of a gateway, after people have confirmed what code 1000 said. */
  confirmUnBindDevice: Call<{ ids: Id[] }>;
}

declare module '..' {
  interface CloudApi extends GatewayApi {}
}
