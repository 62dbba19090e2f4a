import type { DeviceSettingRecord } from '../../src/contract/device/deviceSetting';
import { part } from './part';
import { attributesOf } from './attributes';
import { change, limitTime } from './control';
import { find, type Device, type House } from './house';
import { kinds } from './kinds';
import { categoryOf } from './lists';

/** Sorts of things within a category. */
export const sorts: Partial<Record<ReturnType<typeof categoryOf>, string[]>> = {
  LIGHT: ['筒灯', '射灯', '灯带', '吊灯', '壁灯', '台灯', '主灯'],
  CURTAIN: ['布帘', '纱帘', '卷帘', '百叶帘', '开窗器'],
};

interface Settings extends Partial<DeviceSettingRecord> {
  /** What of it is not in use. */
  disabledAttributes: string[];
}

/** What people have set of a device, besides what lists show. */
export const settingsOf = part((device: Device): Settings => {
  const isLamp = categoryOf(device) === 'LIGHT';
  return {
    disabledAttributes: [],
    subAttributeTypeName: sorts[categoryOf(device)]?.find((sort) => device.name.includes(sort)),
    ...(isLamp && { powerOnStatusValue: 2 }),
  };
});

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

export const hasPower: Test = (device) => attributesOf(device).some(({ text }) => text === '开关');

/** Which devices have which row of the settings. */
const rows: Record<string, Test> = {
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

/** What concerns the one who uses the device, not the whole house. */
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

export const menuOf = (device: Device, isMember: boolean) =>
  Object.keys(rows).filter((row) => rows[row](device) && (!isMember || forMembers.includes(row)));

/** As it came from the factory; its name and its place stay. */
function restore(house: House, device: Device) {
  const { state, extra } = kinds[device.type];
  const settings: Partial<Settings> = settingsOf(device);
  for (const name of Object.keys(settings)) delete settings[name as keyof Settings];
  settings.disabledAttributes = [];
  device.extra = structuredClone({ ...extra });
  device.longestOn = undefined;
  change(house, device, state);
  limitTime(house, device);
}

/** Sets what is the same for every kind of device. */
export function setDevice(house: House, device: Device, property: string, value: unknown) {
  if (property === 'name') device.name = String(value);
  else if (property === 'roomId') device.room = find(house.rooms, value) ?? device.room;
  else if (property === 'ishidden') device.hidden = Boolean(Number(value));
  else if (property === 'naturalClassification') device.category = value as Device['category'];
  else if (property === 'restoreFactory') restore(house, device);
  else if (property === 'longestopen') {
    device.longestOn = Number(value);
    limitTime(house, device);
  } else Object.assign(settingsOf(device), { [property]: value });
}
