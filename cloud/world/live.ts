import { change } from './control';
import { energyToday, powerNow } from './energy';
import type { House } from './house';
import { byItself, noteDevice } from './journal';
import { kinds } from './kinds';
import { card } from './records';

const seconds = 6;

/** What happens without anybody's doing. */
export function live(house: House) {
  let counted = energyToday(house);
  house.cloud.every(seconds * 1000, () => {
    for (const device of house.devices) {
      const changes = device.online && kinds[device.type].live?.(device.state, seconds);
      if (!changes) continue;
      const before = card(device).statusText;
      change(house, device, changes);
      const { statusText } = card(device);
      if (statusText && statusText !== before) noteDevice(house, device, statusText, byItself);
    }
    const totalEnergyDay = energyToday(house);
    if (totalEnergyDay === counted) return;
    counted = totalEnergyDay;
    house.cloud.push(house, { type: 'power_data', totalEnergyDay, quantity: powerNow(house) });
  });
}
