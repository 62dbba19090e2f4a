import type { GatewayRecord } from '../../../src/contract/gateway/gateway';
import type { GatewayPicture } from '../../../tools/pictures/served';
import { part } from '../part';
import { find, type Device, type House, type Room } from '../house';
import { nextId } from '../ids';
import { picture, place } from '../records';

/** An electrical cabinet that contains gateways. */
export interface ElectricityBox {
  id: number;
  name: string;
}

export interface Gateway {
  /** Unique among the ids of devices, too. */
  id: number;
  name: string;
  /** Decides which screen opens it. */
  type: string;
  picture: GatewayPicture;
  serialNumber: string;
  /** The number printed on the gateway. */
  number?: string;
  box: ElectricityBox;
  room?: Room;
  online: boolean;
  functions: string;
  power: string;
  /** The type of panel, if the gateway is a wall panel itself. */
  panelType?: string;
  /** The path of its own settings page on this cloud. */
  page?: string;
}

/** Every house has a first box, for gateways without another one. */
const installation = part((house: House) => ({
  boxes: [{ id: nextId(house, 'box'), name: '默认电箱' }] as ElectricityBox[],
  gateways: [] as Gateway[],
}));

export const boxesOf = (house: House) => installation(house).boxes;
export const gatewaysOf = (house: House) => installation(house).gateways;

export function addBox(house: House, name: string) {
  const box: ElectricityBox = { id: nextId(house, 'box'), name };
  boxesOf(house).push(box);
  return box;
}

/** The gateway that a device is connected to; undefined for devices in the network itself. */
export const gatewayOf = (house: House, { gateway }: Device) => find(gatewaysOf(house), gateway);

export const devicesUnder = (house: House, { id }: Gateway) =>
  house.devices.filter(({ gateway }) => gateway === id);

/** Gateways of a removed box move to the first one. */
export function removeBox(house: House, box: ElectricityBox) {
  const all = installation(house);
  const [first] = all.boxes;
  for (const gateway of all.gateways) if (gateway.box === box) gateway.box = first;
  all.boxes = all.boxes.filter((each) => each !== box);
}

/** A gateway as lists show it. */
export const gatewayRecord = (gateway: Gateway, origin: string): GatewayRecord => ({
  id: gateway.id,
  name: gateway.name,
  attributeTypename: gateway.type,
  gatewayNumber: gateway.number,
  serialNumber: gateway.serialNumber,
  panelType: gateway.panelType,
  h5Url: gateway.page && origin + gateway.page,
  dayIcon: picture(origin, `gateway/${gateway.picture}`, 'day'),
  nightIcon: picture(origin, `gateway/${gateway.picture}`, 'night'),
  ...(gateway.room && place(gateway.room)),
});
