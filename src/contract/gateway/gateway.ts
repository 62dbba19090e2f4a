import type { Call, Id } from '../call';
import type { Placed } from '../places';

/** A gateway as its lists return it and as its screens receive it in `getwayData`. Only the first two are certain. */
export interface GatewayRecord extends Placed {
  id: Id;
  name: string;
  /** The gateway's kind. The service spells it like this. */
  attributeTypename?: string;
  gatewayNumber?: string;
  serialNumber?: string;
  /** "wifi_panel_led": a wall panel that is its own gateway. */
  panelType?: string;
  /** Its own page of settings. */
  h5Url?: string;
  dayIcon?: string;
  nightIcon?: string;
}

/** A device that cannot go unasked, since scenes or automations use it: the result of code 1000. */
export interface AffectedDevice extends Placed {
  deviceId: Id;
  deviceName: string;
  scene?: ({ name: string } & Placed)[];
  intelligent?: { name: string }[];
}

/** A cabinet with gateways in it. */
export interface ElectricityBox {
  id: Id;
  name: string;
  /** 1: the first one, which stays, and takes the gateways of those that are deleted. */
  type?: Id;
  devices?: GatewayRecord[];
}

type Discovered = Pick<GatewayRecord, 'id' | 'name' | 'dayIcon' | 'nightIcon'>;

/** A gateway that belongs to nobody yet, with what is connected to it. */
export interface DiscoveredGateway extends Discovered {
  list?: Discovered[];
}

export interface GatewayApi {
  /** The boxes with their gateways; with a `key` those that it finds, also by the names of their devices. */
  setmanage_v2: Call<{ key: string }, ElectricityBox[] | undefined>;
  saveElectricityBox: Call<{ name: string }>;
  electricEdit: Call<{ boxId: Id; name: string }>;
  deleteElectricityBox: Call<{ id: Id }>;
  /** Puts gateways into a box: their `ids`, joined by ",". */
  moveElectricityBox: Call<{ boxId: Id; ids: string }>;

  discoverDevice: Call<object, DiscoveredGateway[] | undefined>;
  /** The ids of gateways and of devices under them. */
  discoverDeviceBind: Call<{ idList: Id[] }>;

  /** Unbinds a gateway with all its devices. Code 1000: as for `deletDeviceV2`. */
  delGateway: Call<{ id: Id }>;
  /** Takes a device out of service. Code 1000: nothing happened yet, since scenes or automations use it. */
  deletDeviceV2: Call<{ id: Id; type: 1 }>;
  /** Does what code 1000 held back: with devices, or with all of a gateway. */
  confirmUnBindDevice: Call<{ ids: Id[] }>;
}

declare module '..' {
  interface CloudApi extends GatewayApi {}
}
