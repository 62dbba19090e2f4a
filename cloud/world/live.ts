import { change, runAutomation } from './control';
import { energyToday, powerNow } from './energy';
import type { Device, House } from './house';
import { incidentsOn, wordsFrom } from './incidents';
import { byItself, isSetOff, newsOf, noteDevice } from './journal';
import { kinds, type Attributes } from './kinds';
import { dayFrom } from './periods';

const seconds = 6;

function report(house: House, device: Device, changes: Attributes) {
  const before = wordsFrom(device, device.state);
  change(house, device, changes);
  const words = wordsFrom(device, device.state);
  if (words && words !== before) noteDevice(house, device, words, byItself);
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
  for (const automation of house.automations) {
    house.cloud.everyDay(automation.hour ?? 0, 12, () => {
      const isThere = house.automations.includes(automation);
      if (isThere && isSetOff(automation, house.cloud.now())) runAutomation(house, automation);
    });
  }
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
