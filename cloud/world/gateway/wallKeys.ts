import { part } from '../part';
import { find, type Device, type House } from '../house';
import { gatewayOf } from './gateways';

/** What a press does: it runs a scene, or toggles devices unless `work` names a state to set. */
export type Job = { scene: number } | { devices: number[]; work?: string };

export interface WallKey {
  id: number;
  name: string;
  job?: Job;
  /** The device wired to this key, which lists show in place of the key. */
  load?: number;
}

/** The keys of a panel that is connected to the network itself. */
export const wallKeysOf = part((_panel: Device): WallKey[] => []);

export const wallPanelsOf = (house: House) =>
  house.devices.filter(({ type }) => ['zigbee-panel', 'wifi-485-panel'].includes(type));

/** The app treats every such panel as a gateway with its keys below it; a panel in the Wi-Fi really is one. */
export function keyGatewayOf(house: House, panel: Device) {
  const gateway = gatewayOf(house, panel);
  return gateway?.panelType ? gateway.id : panel.id;
}

export const wallPanelBy = (house: House, gatewayId: unknown) =>
  wallPanelsOf(house).find((panel) => keyGatewayOf(house, panel) === Number(gatewayId));

export function wallKeyBy(house: House, id: unknown) {
  for (const panel of wallPanelsOf(house)) {
    const key = find(wallKeysOf(panel), id);
    if (key) return { panel, key };
  }
  return undefined;
}
