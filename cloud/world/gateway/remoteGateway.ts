import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import type { Device, House } from '../house';
import { part } from '../part';
import { devicesUnder, type Gateway } from './gateways';

interface RemoteType {
  id: number;
  group: string;
  name: string;
  type: DeviceTypeName;
  picture: DeviceTypeName;
}

type TypeRow = [name: string, picture: DeviceTypeName, type?: DeviceTypeName];

/** The kinds of devices that a gateway can control; those without a type of their own learn their keys. */
const groups: Record<string, TypeRow[]> = {
  影音设备: [
    ['电视', 'tv', 'ir-control-tv'],
    ['机顶盒', 'thirdparty-tv-iptv'],
    ['投影仪', 'yea_link_zk'],
    ['功放', 'loudspeaker'],
    ['蓝光播放器', 'music'],
  ],
  空调新风: [
    ['空调', 'ir-control-air', 'ir-control-air'],
    ['新风', 'ventilation'],
  ],
  风扇取暖: [
    ['风扇', 'ventilation'],
    ['取暖器', 'underfloor-heating'],
  ],
  射频窗帘: [
    ['射频卷帘', 'rf-rf443-roller', 'rf-rf443-roller'],
    ['射频开合帘', 'rf-rf443-open', 'rf-rf443-open'],
    ['幕布升降电机', 'shutter', 'remote-controller-rf'],
  ],
  灯光开关: [
    ['灯', 'relay-light', 'remote-controller-rf'],
    ['开关', 'iot-wifi-switch-panel', 'remote-controller-rf'],
  ],
  其他: [['自定义遥控', 'remote-controller-ir']],
};

export const remoteTypes = Object.entries(groups)
  .flatMap(([group, rows]) => rows.map((row) => ({ group, row })))
  .map(({ group, row: [name, picture, type = 'remote-controller-ir'] }, index): RemoteType => ({
    id: index + 1,
    group,
    name,
    type,
    picture,
  }));

/** The type and the number by which a gateway knows a device. */
export const registered = part((_device: Device) => ({ type: 0, number: 0 }));

const numbers = [1, 2, 3, 4];

export function freeNumbers(house: House, gateway: Gateway, type: RemoteType) {
  const taken = devicesUnder(house, gateway)
    .map(registered)
    .filter((each) => each.type === type.id);
  return numbers.filter((number) => taken.every((each) => each.number !== number));
}

export const isRemoteGateway = ({ type }: Gateway) => type.includes('remote-controller-gateway');

export const remoteSettings = part((_gateway: Gateway) => ({
  isVibration: true,
  wavelength: '560',
  macAddresses: ['', '', ''],
}));

/** Applies to all remotes of the gateway: phones vibrate with each press, or don't. */
export function setVibration(house: House, gateway: Gateway, isVibration: boolean) {
  remoteSettings(gateway).isVibration = isVibration;
  for (const device of devicesUnder(house, gateway)) device.extra.isVibration = isVibration;
}

/** A radio motor only obeys the code that it was paired with, `heard`; `sent` is the code that its gateway uses. */
export const motorOf = part(({ id }: Device): { sent: string; heard?: string } => ({
  sent: `A${id}`,
  heard: `A${id}`,
}));

/** Whether the motor hears what is sent to it. */
export const isPaired = (device: Device) => motorOf(device).heard === motorOf(device).sent;
