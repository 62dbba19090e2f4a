/*
 * Keeps the settings of each device and decides which rows its settings page has. `settingsOf`
 * starts from defaults derived from the device's category and name, and `keepSetting` writes into
 * that same object, so later reads see the change. The page is worked out separately: `menuOf`
 * runs the test of each row on the device as it is now, then narrows the rows for ordinary
 * members.
 */
import type { DeviceSettingRecord } from '../../src/contract/device/deviceSetting';
import { part } from './part';
import { attributesOf } from './attributes';
import type { Device } from './house';
import { kinds } from './kinds';
import { categoryOf } from './lists';

/** The subtypes that people can choose within a category. */
export const sorts: Partial<Record<ReturnType<typeof categoryOf>, string[]>> = {
  LIGHT: ['筒灯', '射灯', '灯带', '吊灯', '壁灯', '台灯', '主灯'],
  CURTAIN: ['布帘', '纱帘', '卷帘', '百叶帘', '开窗器'],
};

/** Settings that are stored as they are sent. */
const kept: string[] = [
  'multiRemark',
  'noHumanTimeout',
  'overcurrent',
  'powerOnStatusValue',
  'subAttributeTypeName',
  'unwindPositive',
] satisfies (keyof DeviceSettingRecord)[];

export interface Settings extends Partial<DeviceSettingRecord> {
  /** Attributes that people have disabled. */
  disabledAttributes: string[];
}

/** The factory settings. */
export function newSettings(device: Device): Settings {
  // The subtype is guessed from the name: a lamp called 书房蓝牙台灯 gets 台灯. The first match in the
  // order of `sorts` wins, and without a match it stays undefined.
  const isLamp = categoryOf(device) === 'LIGHT';
  return {
    disabledAttributes: [],
    subAttributeTypeName: sorts[categoryOf(device)]?.find((sort) => device.name.includes(sort)),
    ...(isLamp && { powerOnStatusValue: 2 }),
  };
}

/** A device's settings, apart from those that lists show. */
export const settingsOf = part(newSettings);

/**
 * Throws before anything is written. Arrays and null count as objects here, so they are refused
 * too, and `disabledAttributes` can't be changed this way.
 */
export function keepSetting(device: Device, name: string, value: unknown) {
  // All members' apps read the settings, so nothing else may be stored.
  if (!kept.includes(name) || typeof value === 'object') throw new Error(`no setting of a device: ${name}`);
  Object.assign(settingsOf(device), { [name]: value });
}

/**
 * Only whether the result is truthy counts, so a test may return a length, a list or a motor
 * description.
 */
type Test = (device: Device) => unknown;

const any: Test = () => true;
const obeys: Test = (device) => attributesOf(device).length;
const is =
  (...types: Device['type'][]): Test =>
  ({ type }) =>
    types.includes(type);
const isIn =
  (...categories: ReturnType<typeof categoryOf>[]): Test =>
  (device) =>
    categories.includes(categoryOf(device));

/**
 * Goes by the displayed text: rewording 开关 in the attributes would take the `longestopen` row
 * away.
 */
export const hasPower: Test = (device) => attributesOf(device).some(({ text }) => text === '开关');

/** The rows of the settings page, and the devices that have them. */
export const menuRows: Record<string, Test> = {
  auth: is('iot_background_music'),
  top: any,
  hide_device: any,
  lock: any,
  favorite: (device) => !is('robot', 'wifi-485-panel')(device),
  location: any,
  sceneList: obeys,
  dependency: obeys,
  naturalClassification: any,
  subAttributeTypeName: (device) => sorts[categoryOf(device)],
  circadianLight: ({ state }) => 'cct' in state,
  timing: obeys,
  longestopen: (device) => isIn('LIGHT', 'SWITCH')(device) && hasPower(device),
  noHumanTimeout: is(
    'iot-zigbee-human-induction',
    'zigbee-human-illuminance',
    'human-induction485',
    'ble-human-exist',
  ),
  param_config: is('relay-1p', 'out-air-condition'),
  disabledAttributes: is('air-quality', 'zigbee-air-quality', 'sensor-merge'),
  electric_price: isIn('ENERGY'),
  powerOnStatus: isIn('LIGHT'),
  reverse: ({ type }) => kinds[type].motor,
  backLightMode: is(
    'iot-wifi-switch-panel',
    'zigbee-panel',
    'wifi-485-panel',
    'switch_control_panel',
    'temp_control_panel',
    'led_control_panel',
  ),
  switchbinding: isIn('LIGHT', 'CURTAIN'),
  deviceOtherName: obeys,
  controller: ({ gateway }) => gateway,
  log: any,
  cleanDeviceCache: any,
  inactivate: any,
  restoreFactory: ({ gateway }) => gateway,
};

/** Rows for personal use, which ordinary members see, too. */
const forMembers = [
  'favorite',
  'location',
  'sceneList',
  'dependency',
  'timing',
  'longestopen',
  'controller',
  'log',
];

/**
 * Rows keep the order of `menuRows`. A member sees a row only if it passes the device's test and
 * is in `forMembers`, so a new row stays hidden from members until it is added there.
 */
export const menuOf = (device: Device, isMember: boolean) =>
  Object.keys(menuRows).filter((row) => menuRows[row](device) && (!isMember || forMembers.includes(row)));
