/*
 * Describes detectors, alarms and similar devices as records: the state a device starts with, the
 * words shown for it, and for some a fault text or readings that move by themselves. Two factories
 * build the kinds that differ only in a text or in the name of an attribute. Other modules look a
 * record up by the device's type, so the keys of the table must match those types.
 */
import { drift, whileOn, type Kind } from './kind';

const alarm = (words: string): Kind => ({
  category: 'SECURITY',
  state: { Alarm: 0, BatPercentage: 88, PowerSource: 0 },
  item: 'label',
  text: () => '正常',
  // A fault text appears while Alarm is a number other than 0; text that isn't a number counts as
  // no alarm.
  fault: ({ Alarm }) => (Number(Alarm) ? words : undefined),
});

/**
 * The attribute's name becomes a key of the state and is read back by the same name, so both stay
 * in step.
 */
const presence = (attribute: string, others: Kind['state']): Kind => ({
  category: 'SECURITY',
  state: { [attribute]: 0, ...others },
  item: 'label',
  text: (state) => (Number(state[attribute]) ? '有人' : '无人'),
});

const air: Kind = {
  category: 'SENSOR',
  state: { temperature: 24.6, humidity: 48, PM2_5: 18, CH2O: 0.03, CO2: 620, TVOC: 0.18, noise: 38 },
  item: 'sensor',
  live: drift({ temperature: [0.1, 21, 28], humidity: [1, 40, 62], PM2_5: [1, 8, 40], CO2: [10, 420, 900] }),
};

/**
 * Spreading `air` copies its fields, but a `state` or `live` given after it replaces the whole
 * object: sensor-merge has no CO2, for example.
 */
export const sensors = {
  'air-quality': air,
  'zigbee-air-quality': air,
  'sensor-merge': {
    ...air,
    state: { temperature: 24.1, humidity: 52, CH2O: 0.02 },
    live: drift({ temperature: [0.1, 21, 28] }),
  },
  'zigbee-smoke-alarm': {
    category: 'SECURITY',
    state: { Alarm: 0, BatteryLevel: 0, BatteryStatus: 0 },
    item: 'label',
    text: () => '正常',
    // The order ranks the faults: smoke hides a broken battery, which hides a low one.
    // BatteryLevel is a flag here, not a percentage: 0 means no complaint.
    fault: ({ Alarm, BatteryLevel, BatteryStatus }) => {
      if (Number(Alarm)) return '检测到烟雾，请立即查看。';
      if (Number(BatteryStatus)) return '电池故障，请检查电池。';
      return Number(BatteryLevel) ? '电池电量低，请及时更换电池。' : undefined;
    },
  },
  'iot-zigbee-water-leaching': alarm('检测到漏水，请立即查看。'),
  'iot-zigbee-gas-alarm': alarm('检测到燃气泄漏，请关闭阀门并开窗通风。'),
  'iot-zigbee-emergency-alarm': alarm('有人按下了紧急按钮。'),
  'ble-door-contact': {
    category: 'SECURITY',
    state: { state: 0, batlevel: 92, time: '' },
    item: 'label',
    text: ({ state }) => (Number(state) ? '已打开' : '已关闭'),
  },
  'ble-human-exist': presence('human', { batlevel: 90, time: '' }),
  'human-induction485': presence('human', { textValue: '当前无人', luxLevel: 2 }),
  'iot-zigbee-human-induction': presence('Occupancy', { BatPercentage: 81 }),
  'zigbee-human-illuminance': presence('Occupancy', { MeasuredValue: 120, BatPercentage: 74 }),
  health: {
    category: 'OTHER',
    state: { status: 1, heartRate: 68, breathe: 16, bodyMoving: 2 },
    item: 'switch',
    // Switching on restores the starting readings, and switching off sets them to 0, so no old
    // heart rate stays on display.
    command: ({ status }) =>
      Number(status)
        ? { status, heartRate: 68, breathe: 16, bodyMoving: 2 }
        : { status, heartRate: 0, breathe: 0, bodyMoving: 0 },
    live: whileOn(drift({ heartRate: [1, 58, 82], breathe: [1, 12, 20] })),
    extra: { heartRateMin: 56, heartRateMax: 92 },
  },
  camera: { category: 'SECURITY', state: {} },
} satisfies Record<string, Kind>;
