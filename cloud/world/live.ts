import { change } from './control';
import { energyToday, powerNow } from './measures/energy';
import type { Device, House } from './house';
import { incidentsOn, wordsFrom } from './measures/incidents';
import { byItself, newsOf, noteDevice } from './journal';
import { kinds, type Attributes } from './kinds';
import { forecast } from './measures/outdoors';
import { dayFrom } from './time/periods';
import { changeWeather } from './smart/rules';

const seconds = 6;

function report(house: House, device: Device, changes: Attributes) {
  const words = wordsFrom(device, { ...device.state, ...changes });
  if (words && words !== wordsFrom(device, device.state)) noteDevice(house, device, words, byItself);
  change(house, device, changes);
}

function planIncidents(house: House) {
  const now = house.cloud.now();
  for (const { at, device, changes } of incidentsOn(house, dayFrom(now))) {
    const happen = () => house.devices.includes(device) && report(house, device, changes);
    if (at > now) house.cloud.at(at, happen);
  }
}

/** What happens without anybody's doing. */
export function live(house: House) {
  // Before anything changes: what the devices say now is part of what was.
  newsOf(house);
  planIncidents(house);
  house.cloud.everyDay(0, 0, () => planIncidents(house));
  house.cloud.every(3_600_000, () => changeWeather(house, forecast(house.cloud.now())));
  let counted = energyToday(house);
  house.cloud.every(seconds * 1000, () => {
    for (const device of house.devices) {
      const changes = device.online && kinds[device.type].live?.(device.state, seconds);
      if (changes) report(house, device, changes);
    }
    const totalEnergyDay = energyToday(house);
    if (totalEnergyDay === counted) return;
    counted = totalEnergyDay;
    house.cloud.push(house, { type: 'power_data', totalEnergyDay, quantity: powerNow(house) });
  });
}
