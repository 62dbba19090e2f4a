import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import type { Device, House } from '../house';
import { kinds, type Attributes } from '../kinds';
import { noise } from '../random';

interface Incident {
  /** The incident happens about once in so many days. */
  everyDays: number;
  minutes: number;
  set: Attributes;
}

/** Incidents that sensors and doors report now and then. */
const incidents: Partial<Record<DeviceTypeName, Incident>> = {
  'zigbee-smoke-alarm': { everyDays: 45, minutes: 4, set: { Alarm: 1 } },
  'iot-zigbee-gas-alarm': { everyDays: 160, minutes: 6, set: { Alarm: 1 } },
  'iot-zigbee-water-leaching': { everyDays: 90, minutes: 25, set: { Alarm: 1 } },
  'iot-zigbee-emergency-alarm': { everyDays: 300, minutes: 2, set: { Alarm: 1 } },
  'ble-door-contact': { everyDays: 1.5, minutes: 3, set: { state: 1 } },
  door: { everyDays: 1, minutes: 1, set: { status: 1, statusText: '已开锁' } },
};

const minute = 60_000;

/** A device's state in words: its fault, or else its usual text. */
export function wordsFrom({ type }: Device, state: Attributes) {
  const { fault, text } = kinds[type];
  return fault?.(state) ?? text?.(state) ?? '';
}

/** Whether the device's reports are worth a message. Most sensors only count, or notice people. */
export const speaksUp = ({ type, online }: Device) => type in incidents || !online;

/** The incidents of the day that begins at `midnight`. */
export function incidentsOn(house: House, midnight: number) {
  const day = Math.round(midnight / 1440 / minute);
  return house.devices.flatMap((device) => {
    const incident = incidents[device.type];
    if (!incident || !device.online || noise(device.id, day) * incident.everyDays > 1) return [];
    const { set, minutes } = incident;
    const at = midnight + Math.floor((7 + 15 * noise(day, device.id)) * 60) * minute;
    const usual = Object.entries(kinds[device.type].state).filter(([name]) => name in set);
    return [
      { at, device, changes: set },
      { at: at + minutes * minute, device, changes: Object.fromEntries(usual) },
    ];
  });
}

/** Devices that have a fault from the start reported it some days ago. */
export const troubles = (house: House, now: number) =>
  house.devices.flatMap((device) => {
    const memo = device.online ? kinds[device.type].fault?.(device.state) : '设备已离线，请检查电源和网络。';
    return memo ? { at: now - Math.round((1 + 8 * noise(device.id)) * 1440) * minute, device, memo } : [];
  });
