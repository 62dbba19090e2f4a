import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import { addDevice, addGateway, type GatewayRow } from '../inventory';
import { careOf } from '../gatewayCare';
import { gatewaysOf, type Gateway } from '../gateway/gateways';
import type { Device, House, DeviceRow } from '../house';
import { cameraInfo } from './devices';

interface Box {
  /** The text of the QR code on the box. */
  serialNumber: string;
  /** Its hardware address, over Wi-Fi and Bluetooth. */
  mac: string;
  name: string;
  /** The type under which the app sets it up; left out for things that work without any setup. */
  typeCode?: string;
}

interface NewDevice extends Box {
  type: DeviceTypeName;
  more?: DeviceRow[3];
  /** The serial number of the new gateway that it is connected to. */
  gateway?: string;
}

interface NewGateway extends Box {
  is: Omit<GatewayRow, 'name' | 'serialNumber'>;
}

export type NewThing = NewDevice | NewGateway;

const things: NewThing[] = [
  {
    serialNumber: 'SNO_24L0117',
    mac: '5C:CF:7F:24:01:17',
    name: '智能落地灯',
    typeCode: '110',
    type: 'CCT-light',
  },
  {
    serialNumber: 'SNO_24L0118',
    mac: '5C:CF:7F:24:01:18',
    name: '智能彩光灯',
    typeCode: '110',
    type: 'color-light',
  },
  {
    serialNumber: 'SNO_24R0203',
    mac: '5C:CF:7F:24:02:03',
    name: '智能卷帘',
    typeCode: '120',
    type: 'shutter-wifi',
  },
  {
    serialNumber: 'SNO_24W0308',
    mac: '5C:CF:7F:24:03:08',
    name: 'Wi-Fi网关',
    typeCode: '140',
    is: {
      type: 'zigbee-gateway',
      picture: 'zigbee',
      number: 'GW-0601',
      functions: 'Zigbee 3.0，最多连接 64 个设备',
      power: 'DC 5V / 1A',
    },
  },
  {
    serialNumber: 'SNO_24D0412',
    mac: 'C8:47:8C:24:04:12',
    name: 'Wi-Fi智能门锁',
    typeCode: '310',
    type: 'iot-ttlock',
  },
  { serialNumber: 'SNO_24A0519', mac: '00:1E:C0:24:05:19', name: '新空气检测仪', type: 'air-quality' },
  { serialNumber: 'SNO_24M0526', mac: '00:1E:C0:24:05:26', name: '音乐主机', type: 'iot_background_music' },
  {
    serialNumber: 'ys7C10000004',
    mac: '00:1E:C0:24:06:02',
    name: '门口摄像头',
    type: 'camera',
    more: { extra: cameraInfo('C10000004') },
  },
  {
    serialNumber: 'SNO_24Z0609',
    mac: '00:1E:C0:24:06:09',
    name: '三楼Zigbee网关',
    is: {
      type: 'zigbee-gateway',
      picture: 'zigbee',
      number: 'GW-0609',
      functions: 'Zigbee 3.0，最多连接 128 个设备',
      power: 'DC 5V / 1A',
    },
  },
  {
    serialNumber: 'SNO_24Z0610',
    mac: '00:1E:C0:24:06:10',
    name: '阁楼五孔插座',
    type: 'iot-zigbee-socket-fivehole',
    gateway: 'SNO_24Z0609',
  },
  {
    serialNumber: 'SNO_24Z0611',
    mac: '00:1E:C0:24:06:11',
    name: '阁楼人体感应',
    type: 'iot-zigbee-human-induction',
    gateway: 'SNO_24Z0609',
  },
  {
    serialNumber: 'SNO_24B0712',
    mac: '00:1E:C0:24:07:12',
    name: '庭院蓝牙网关',
    is: {
      type: 'bluetooth-gateway',
      picture: 'bluetooth',
      number: 'GW-0712',
      functions: '蓝牙 Mesh 5.0，最多连接 64 个设备',
      power: 'DC 5V / 1A',
    },
  },
  {
    serialNumber: 'SNO_24B0713',
    mac: '00:1E:C0:24:07:13',
    name: '庭院地灯',
    type: 'ble-light',
    gateway: 'SNO_24B0712',
  },
  {
    serialNumber: 'SNO_24R0720',
    mac: '00:1E:C0:24:07:20',
    name: '客房遥控网关',
    is: {
      type: 'remote-controller-gateway',
      picture: 'radio',
      number: 'GW-0721',
      functions: '红外与 433 MHz 射频，代替家里的遥控器',
      power: 'DC 5V / 1A',
    },
  },
  {
    serialNumber: 'SNO_24Z0701',
    mac: '00:1E:C0:24:07:01',
    name: '新五孔插座',
    type: 'iot-zigbee-socket-fivehole',
  },
  {
    serialNumber: 'SNO_24Z0702',
    mac: '00:1E:C0:24:07:02',
    name: '新水浸报警器',
    type: 'iot-zigbee-water-leaching',
  },
  {
    serialNumber: 'SNO_24Z0703',
    mac: '00:1E:C0:24:07:03',
    name: '新人体感应',
    type: 'iot-zigbee-human-induction',
  },
];

const plain = (serialNumber: string) => String(serialNumber).replace(/\s/g, '').toLowerCase();

/** People type numbers with blanks and small letters. */
export const hasNumber = (serialNumber: string) => (thing: { serialNumber?: string }) =>
  thing.serialNumber !== undefined && plain(thing.serialNumber) === plain(serialNumber);

/** The house that the thing has been added to, if any. */
export const ownerOf = ({ houses }: { houses: House[] }, { serialNumber }: Pick<Box, 'serialNumber'>) =>
  houses.find((house) => [...house.devices, ...gatewaysOf(house)].some(hasNumber(serialNumber)));

/** Things that can be added: never installed, or removed from their house again. */
export const newThings = (cloud: { houses: House[] }) => things.filter((thing) => !ownerOf(cloud, thing));

/** Adds the thing to the house, without a room yet. `wifi` is the network that it was connected to. */
export function install(
  house: House,
  thing: NewThing,
  name = thing.name,
  wifi = { ssid: '', pwd: '' },
): Device | Gateway {
  const { serialNumber, mac } = thing;
  if ('is' in thing) {
    const gateway = addGateway(house, { ...thing.is, name, serialNumber });
    const care = careOf(gateway);
    care.mac = mac;
    care.settings.wifi = wifi;
    return gateway;
  }
  const gateway = gatewaysOf(house).find((each) => each.serialNumber === thing.gateway)?.id;
  const since = house.cloud.now();
  return addDevice(house, [thing.type, name, undefined, { ...thing.more, serialNumber, gateway, since }]);
}
