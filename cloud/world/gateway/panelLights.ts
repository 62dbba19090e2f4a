import type { Device, House } from '../house';
import { part } from '../part';
import { gatewayOf, gatewaysOf, type Gateway } from './gateways';

/** The indicator lights of a panel on the wall, whether it hangs on a bus or is in the Wi-Fi itself. */
export const lightsOf = part((_panel: Device | Gateway) => ({
  /** "red,green,blue": where the key is on, off, and the same on standby. */
  colours: ['38,146,255', '255,174,43', '37,202,210', '60,64,75'],
  /** What somebody only tries. */
  preview: undefined as string | undefined,
}));

/** For tests: `panel` by its name. */
export const panelLightControls = (cloud: { houses: House[] }) => ({
  panelLights({ panel: name }: { panel: string }) {
    for (const house of cloud.houses) {
      const panel = house.devices.find((device) => device.name === name);
      const gateway = panel ? gatewayOf(house, panel) : gatewaysOf(house).find((each) => each.name === name);
      // In the Wi-Fi it is its own gateway.
      if (gateway?.panelType) return lightsOf(gateway);
      if (panel) return lightsOf(panel);
    }
    throw new Error(`no panel ${name}`);
  },
});
