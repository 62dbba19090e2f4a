import type { Id } from './call';

/** A gateway as its lists return it and as its screens receive it in `getwayData`. Only the first two are certain. */
export interface GatewayRecord {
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
  floorText?: string;
  roomName?: string;
}

/** A device that cannot go unasked, since scenes or automations use it: the result of code 1000. */
export interface AffectedDevice {
  deviceId: Id;
  deviceName: string;
  floorText?: string;
  roomName?: string;
  scene?: { name: string; floorText?: string; roomName?: string }[];
  intelligent?: { name: string }[];
}
