/*
 * Sets a house in motion by putting its recurring work on the cloud's clock: the day's incidents,
 * the weather, people walking about, and a tick for devices, light and battery. Changes of devices
 * go through `report`. The tick ends by comparing the day's energy with the last known total, and
 * tells the apps only when it differs.
 */
import { report } from './control';
import { chargeBattery } from './measures/battery';
import { countedBy, energyToday, powerNow } from './measures/energy';
import { moveIn } from './keys/wirelessSwitches';
import { find, type House } from './house';
import { incidentsOn } from './measures/incidents';
import { newsOf } from './journal';
import { kinds } from './kinds';
import { forecast } from './measures/outdoors';
import { senseLight, stroll } from './sensing';
import { dayFrom, timeText } from './time/periods';
import { changeWeather } from './smart/rules';

/**
 * Both the length of a tick and the time passed on to devices and battery. They must stay equal,
 * or charge and consumption would run faster or slower than the clock.
 */
const seconds = 6;

function planIncidents(house: House) {
  const now = house.cloud.now();
  for (const { at, device, changes } of incidentsOn(house, dayFrom(now))) {
    // Checked when the incident is due, not when it is planned, since the device may have been
    // removed in between.
    const happen = () => house.devices.includes(device) && report(house, device, changes);
    // Incidents earlier today already belong to the past, so they aren't reported again.
    if (at > now) house.cloud.at(at, happen);
  }
}

/** Starts everything in the house that happens by itself. */
export function live(house: House) {
  // First of all, since this reads the past, which depends on the present state of devices.
  for (const { at, ids } of newsOf(house)) {
    const device = find(house.devices, ids[0]);
    // If a device has several entries, the last one in the list sets its time.
    if (device && 'time' in device.state) device.state.time = timeText(at, 5);
  }
  moveIn(house);
  planIncidents(house);
  // The call above covers the rest of today; this one plans each new day at midnight.
  house.cloud.everyDay(0, 0, () => planIncidents(house));
  house.cloud.every(3_600_000, () => changeWeather(house, forecast(house.cloud.now())));
  house.cloud.every(120_000, () => stroll(house));
  let counted = energyToday(house);
  house.cloud.every(seconds * 1000, () => {
    for (const device of house.devices) {
      // Offline devices and kinds without `live` give nothing here and are skipped, so their
      // readings stand still.
      const changes = device.online && kinds[device.type].live?.(device.state, seconds);
      if (!changes) continue;
      report(house, device, changes);
      // A socket counts 0.01 kWh at a time, the house 0.1.
      if (Math.round(100 * Number(changes.Consumption)) % 10 === 0) countedBy(device).push(house.cloud.now());
    }
    senseLight(house);
    // This yields just the readings that differ, so a steady battery causes no reports.
    for (const [device, changes] of chargeBattery(house, seconds)) report(house, device, changes);
    const totalEnergyDay = energyToday(house);
    // Must stay the last step of the tick, as anything after it would be skipped whenever the
    // total is unchanged.
    if (totalEnergyDay === counted) return;
    counted = totalEnergyDay;
    house.cloud.push(house, { type: 'power_data', totalEnergyDay, quantity: powerNow(house) });
  });
}
