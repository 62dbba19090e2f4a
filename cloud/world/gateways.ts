/*
 * Derives which gateway a device hangs on from the device's type alone, using a fixed table.
 * Nothing is stored on the device: each lookup runs the patterns again, and the list under a
 * gateway is found by asking that question of every device in the house.
 */
import type { Device, House } from './house';

interface Gateway {
  name: string;
  /** Names its picture. */
  picture: string;
  serialNumber: string;
  functions: string;
  power: string;
  holds: RegExp;
}

/**
 * The first match wins, so order and anchors matter: `light$` takes only the plain `light`, which
 * leaves `flash-light` to the relay gateway.
 */
const gateways: Gateway[] = [
  {
    name: '一楼Zigbee网关',
    picture: 'zigbee',
    serialNumber: 'GW-0117',
    functions: 'Zigbee 3.0，最多连接 128 个设备',
    power: 'DC 5V / 1A',
    holds: /zigbee/,
  },
  {
    name: '一楼弱电箱DALI照明网关',
    picture: 'dali',
    serialNumber: 'GW-0203',
    functions: 'DALI-2，两路总线，每路 64 个地址',
    power: 'DC 24V / 0.5A',
    holds: /^(dali|light$|tape-light|CCT-light|color-light)/,
  },
  {
    name: '多功能继电器网关',
    picture: 'relay',
    serialNumber: 'GW-0308',
    functions: '12 路继电器，每路可手动操作',
    power: 'AC 220V / 16A',
    holds: /^(multi-function|relay|air-switch|flash-light|lora)/,
  },
  {
    name: '二楼蓝牙网关',
    picture: 'bluetooth',
    serialNumber: 'GW-0412',
    functions: '蓝牙 Mesh 5.0，最多连接 64 个设备',
    power: 'DC 5V / 1A',
    holds: /^(ble|comgateble)/,
  },
  {
    name: '设备间总线网关',
    picture: 'bus',
    serialNumber: 'GW-0526',
    functions: 'RS-485，四路总线',
    power: 'DC 12V / 2A',
    holds: /^(air-condition|curtain|window|shutter$|louver|dream|ventilation|underfloor|dehumidifier|.*485)/,
  },
];

/** What a device is connected to; none where it is in the network itself. */
export const gatewayOf = ({ type }: Device) => gateways.find(({ holds }) => holds.test(type));

/**
 * Compares by identity, so a copied gateway object would have no devices.
 */
export const devicesUnder = (house: House, gateway: Gateway) =>
  house.devices.filter((device) => gatewayOf(device) === gateway);
