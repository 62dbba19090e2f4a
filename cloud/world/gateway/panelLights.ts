import type { Device, House } from '../house';
import { part } from '../part';
import { gatewayOf, gatewaysOf, type Gateway } from './gateways';

/** The indicator lights of a wall panel, whether it is wired or in the Wi-Fi. */
export const lightsOf = part((_panel: Device | Gateway) => ({
  /** "red,green,blue" for a key that is on, one that is off, and the same two on standby. */
  colours: ['38,146,255', '255,174,43', '37,202,210', '60,64,75'],
  /** A colour that somebody tries but hasn't saved. */
  preview: undefined as string | undefined,
}));

/** For tests: the lights of the panel with this name. */
export const panelLightControls = (cloud: { houses: House[] }) => ({
  panelLights({ panel: name }: { panel: string }) {
    for (const house of cloud.houses) {
      const panel = house.devices.find((device) => device.name === name);
      const gateway = panel ? gatewayOf(house, panel) : gatewaysOf(house).find((each) => each.name === name);
      // A panel in the Wi-Fi is its own gateway, which has the lights.
      if (gateway?.panelType) return lightsOf(gateway);
      if (panel) return lightsOf(panel);
    }
    throw new Error(`no panel ${name}`);
  },
});
