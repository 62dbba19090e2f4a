import type { House } from '../house';
import { pressWallKey } from './jobs';
import { wallKeysOf, wallPanelsOf } from '../gateway/wallKeys';
import { isWired, keysOf, pressKey, type Press } from './wiredPanels';

interface Pressed {
  /** The names of the panel and its key. */
  panel: string;
  key: string;
  press?: Press;
}

/** For tests: somebody presses a key on a wall, whatever kind of panel it is on. */
export const pressControls = (cloud: { houses: House[] }) => ({
  pressKey({ panel: name, key: label, press = 1 }: Pressed) {
    for (const house of cloud.houses) {
      const panel = house.devices.find((device) => device.name === name);
      if (!panel) continue;
      const wired = isWired(panel) && keysOf(panel).find((key) => key.name === label);
      if (wired) return pressKey(house, panel, wired, press);
      const wireless =
        wallPanelsOf(house).includes(panel) && wallKeysOf(panel).find((key) => key.name === label);
      // Keys of these panels only know a single press.
      if (wireless) return press === 1 && void pressWallKey(house, panel, wireless);
    }
    throw new Error(`no panel ${name} with a key ${label}`);
  },
});
