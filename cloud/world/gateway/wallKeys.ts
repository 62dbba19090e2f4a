import { part } from '../part';
import { find, type Device, type House } from '../house';
import { gatewayOf } from './gateways';

/** What a press does: it runs a scene, or switches devices, which go over to their other state unless `work` says more. */
export type Job = { scene: number } | { devices: number[]; work?: string };

export interface WallKey {
  id: number;
  name: string;
  job?: Job;
  /** The device that is wired to it. The list of the keys has that in its place. */
  load?: number;
}

/** The keys of a panel that is in the network itself. */
export const wallKeysOf = part((_panel: Device): WallKey[] => []);

export const wallPanelsOf = (house: House) =>
  house.devices.filter(({ type }) => ['zigbee-panel', 'wifi-485-panel'].includes(type));

/** To the apps a panel is a gateway with its keys under it: in the Wi-Fi it is one indeed. */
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
