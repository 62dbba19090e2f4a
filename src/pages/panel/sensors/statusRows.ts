import type { BatteryProps } from '../../../components/panel/Battery';
import { flag, text, truth, whole, type Field } from '../../../components/panel/fields';
import type { PanelSpec } from '../../../components/panel/usePanel';
import type { IconName } from '../../../images/iconName';
import type { TypesOf } from '../../../navigation/deviceRouter';
import { callCloud } from '../../../network/callCloud';

export interface Status {
  /** Whether what the device watches for is there: smoke, somebody, a card, an open door. */
  on: boolean;
  /** In percent. */
  battery: number;
  isBatteryLow: boolean;
  isBatteryBroken: boolean;
  isOnMains: boolean;
  /** The time that the device reports together with `on`, in its own words. */
  time: string;
  /** How bright it is, in lux. */
  light: string;
  /** Whether a card switch lets power through. */
  power: boolean;
}

/** A device that shows little more than one state. */
export interface StatusRow extends Pick<PanelSpec<Status>, 'load' | 'push' | 'without'> {
  /** The attributes that this device reports. */
  fields: { [Name in keyof Status]?: Field<Status[Name]> };
  icons: readonly [on: IconName, off: IconName];
  words: readonly [on: string, off: string];
  /** What it means that `on` is true, where that changes more than icon and words. */
  shows?: 'alarm' | 'presence' | 'offline';
  /** Whether the words are red while `on` is true. */
  isRed?: boolean;
  /** What `Battery` shows where that is more than `battery`; false hides it. */
  batteryOf?: (status: Partial<Status>) => BatteryProps | false;
  /** Icons in front of the words. */
  signs?: readonly [on: IconName, off: IconName];
  /** Shows whether the device is online while `on` is false. */
  hasOnline?: boolean;
  /** Adds a row that opens the device's log. */
  hasLog?: boolean;
  /** The value that the button below switches. */
  switches?: 'on' | 'power';
  /** The icon on that button, where it isn't that of a power switch. */
  switchIcon?: IconName;
}

const percent = (wire: string) => whole(wire, { min: 0, max: 100 });

/** What a sensor doesn't notice now, it may leave out of its status. */
const nothing = { Alarm: 0, Occupancy: 0, human: 0 };

const warning = (icon: IconName): StatusRow => ({
  fields: { on: flag('Alarm'), battery: percent('BatPercentage'), isOnMains: flag('PowerSource') },
  without: nothing,
  icons: [icon, icon],
  words: ['设备报警', '无报警'],
  shows: 'alarm',
  isRed: true,
  batteryOf: ({ on, isOnMains, battery }) => !on && !isOnMains && { percent: battery },
  signs: ['error', 'check_circle'],
  hasOnline: true,
});

const presence: Omit<StatusRow, 'fields'> = {
  without: nothing,
  icons: ['sensor_occupied', 'sensor_occupied'],
  words: ['当前有人', '当前无人'],
  shows: 'presence',
  isRed: true,
};

const doors = ['door_open', 'door_front'] as const;

const lock: StatusRow = {
  fields: { on: truth('status'), battery: percent('batlevel') },
  icons: doors,
  words: ['门已开锁', '门已上锁'],
  isRed: true,
  switches: 'on',
  switchIcon: 'key',
};

/** A lock that only reports whether it is offline. */
const narrowbandLock: StatusRow = {
  fields: { on: truth('deviceStatus'), battery: percent('batteryLevel') },
  load: (deviceId, options) =>
    callCloud('nbLockDetail', { deviceId }, { ...options, spinner: true, whenLeft: 'end' }),
  push: () => undefined,
  icons: doors,
  words: ['门已离线', '门已上锁'],
  shows: 'offline',
  batteryOf: ({ on, battery }) => !on && { percent: battery },
  signs: ['cloud_off', 'lock'],
};

/** All types of the panels that `StatusPanel` draws: a new one needs its row. */
type StatusType = TypesOf<
  | 'ZigBeeWarning'
  | 'ZigbeeSmokeAlarm'
  | 'ZigbeeHumanInduction'
  | 'BleDoorsensor'
  | 'BleHumanInduction'
  | 'BleElectricCard'
  | 'BleDoorLock'
  | 'NBDoorLock'
>;

export const statusRows: Record<StatusType, StatusRow> = {
  'iot-zigbee-water-leaching': warning('water_damage'),
  'iot-zigbee-gas-alarm': warning('propane'),
  'iot-zigbee-emergency-alarm': warning('e911_emergency'),
  'zigbee-smoke-alarm': {
    fields: {
      on: truth('Alarm'),
      isBatteryLow: flag('BatteryLevel'),
      isBatteryBroken: flag('BatteryStatus'),
    },
    without: nothing,
    icons: ['detector_smoke', 'detector_smoke'],
    words: ['检测到报警', '未检测到报警'],
    shows: 'alarm',
    isRed: true,
    batteryOf: ({ isBatteryLow, isBatteryBroken }) => {
      if (isBatteryBroken) return { percent: 0, word: '电池故障' };
      if (isBatteryLow) return { percent: 20, word: '电量低' };
      return isBatteryLow === false && { percent: 100, word: '电量正常' };
    },
    hasLog: true,
  },
  'zigbee-human-illuminance': {
    ...presence,
    fields: { on: flag('Occupancy'), light: text('MeasuredValue'), battery: percent('BatPercentage') },
    words: ['有人移动', '无人移动'],
    isRed: false,
    hasLog: true,
  },
  'iot-zigbee-human-induction': {
    ...presence,
    fields: { on: flag('Occupancy'), battery: percent('BatPercentage') },
  },
  'ble-human-exist': {
    ...presence,
    fields: { on: truth('human'), battery: percent('batlevel'), time: text('time') },
  },
  'ble-door-contact': {
    fields: { on: truth('state'), battery: percent('batlevel'), time: text('time') },
    icons: doors,
    words: ['开启中', '关闭中'],
    isRed: true,
    batteryOf: ({ battery }) => ({ percent: battery, low: 25 }),
  },
  'ble-smartplug-card': {
    fields: { on: flag('state'), power: truth('status') },
    icons: ['credit_card', 'credit_card_off'],
    words: ['卡已插上', '卡已抽出'],
    switches: 'power',
  },
  'ble-door-lock': lock,
  'ble-door-contract': lock,
  'nb-lock': narrowbandLock,
  'iot-nb-lock': narrowbandLock,
};
