import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import { part } from '../part';
import { devicesUnder, type Gateway } from './gateways';
import type { Device, House } from '../house';
import { kinds } from '../kinds';

interface Controller {
  /** Unique among the ids of devices, too. */
  id: number;
  name: string;
  type: string;
  serialNumber: string;
  /** 1 has overheating protection, 2 overcurrent protection, 3 sixteen channels. */
  protection: 1 | 2 | 3;
  temperature: number;
  current: number;
  /** The channels that switch back by themselves. */
  resets: number[];
}

export const temperatures = [40, 85] as const;
export const maxCurrent = 32;

/** The types of lamps that a light controller can drive. */
export const lightTypes: { categoryName: string; attributeTypeName: DeviceTypeName }[] = [
  { categoryName: '普通灯', attributeTypeName: 'multi-function-light' },
  { categoryName: '色温灯', attributeTypeName: 'multi-function-cct-light' },
  { categoryName: '彩光灯', attributeTypeName: 'multi-function-rgb-light' },
];

const rows: [name: string, type: string, protection: Controller['protection']][] = [
  ['照明控制器', 'multi-function-rgb-light-controller', 1],
  ['继电器控制器', 'multi-function-relay-controller', 2],
  ['输入控制器', 'multi-function-io-controller', 3],
];

/** A multi-function gateway consists of these controllers. */
export const controllersOf = part((gateway: Gateway): Controller[] =>
  rows.map(([name, type, protection], index) => ({
    name,
    type,
    protection,
    id: gateway.id * 100 + index + 1,
    serialNumber: `${gateway.serialNumber}_${index + 1}`,
    temperature: 70,
    current: 25,
    resets: [0, 15],
  })),
);

const placeOf = ({ type }: Device) =>
  type === 'relay-light-read' ? 2 : type === 'multi-function-relay-light' ? 1 : 0;

export const drivenBy = (house: House, gateway: Gateway, controller: Controller) =>
  devicesUnder(house, gateway).filter((device) => controllersOf(gateway)[placeOf(device)] === controller);

/** Gives a lamp another driver; attributes that both types have keep their values. */
export function changeType(device: Device, type: DeviceTypeName) {
  const { state, extra } = kinds[type];
  device.type = type;
  device.state = { ...state, ...device.state };
  device.extra = { ...structuredClone(extra), ...device.extra };
}
