/*
 * Sorts devices into the functions of a relay gateway, reports how many places each has taken, and
 * moves devices onto and off a gateway. A device's function isn't stored: `functionOf` works it
 * out on each request, so the counts, the lists and the limit follow the same rule. Belonging to a
 * gateway means that `device.gateway` holds its id; clearing it makes the device a candidate
 * again. The two handlers that change something go through `managed`, the three that only read
 * don't.
 */
import type { RelayGatewayApi } from '../../../src/contract/gateway/relayGateway';
import { handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { devicesUnder } from '../../world/gateway/gateways';
import type { Device } from '../../world/house';
import { categoryOf, isNamed } from '../../world/lists';
import { card, drawnAs, picture, place } from '../../world/records';
import { settingsOf } from '../../world/settings';
import { gatewayById } from './gateway';

const isLamp = (device: Device) => categoryOf(device) === 'LIGHT';

/** A device is listed under the first function whose `takes` accepts it. */
const functions = [
  {
    type: 1,
    value: '灯光回路',
    max: 4,
    takes: (device: Device) => isLamp(device) && card(device).itemType === 'switch',
  },
  {
    type: 2,
    value: '调光回路',
    max: 2,
    takes: (device: Device) => isLamp(device) && card(device).itemType === 'slider',
  },
  {
    type: 5,
    value: '电源回路',
    max: 2,
    takes: ({ type }: Device) => ['relay-1p', 'air-switch'].includes(type),
  },
  { type: 6, value: '效果灯', max: 4, takes: isLamp },
];

/**
 * The entry for type 6 takes every lamp and so must stay last: a lamp with a switch fits types 1
 * and 6 and gets 1. A device that no entry takes gives undefined.
 */
const functionOf = (device: Device) => functions.find(({ takes }) => takes(device));

const look = (device: Device, origin: string) => ({
  id: device.id,
  name: device.name,
  ...place(device.room),
  dayIcon: picture(origin, drawnAs(device), 'day'),
  nightIcon: picture(origin, drawnAs(device), 'night'),
});

/** The control that the app shows for a device; one that is offline gets none. */
function control(device: Device) {
  if (!device.online) return { type: 3, value: 0, statusText: '离线' };
  const { status, value, itemType } = card(device);
  // A slider that is on at 60 gives type 2 and value 60; one that is on without a value gives 1.
  // When it is off, `value` is the falsy status itself. A missing status is tested apart from an
  // off one, because both are falsy but read differently.
  return {
    type: itemType === 'switch' ? 1 : itemType === 'slider' ? 2 : 3,
    value: status && (value ?? 1),
    statusText: status === undefined ? '在线' : status ? '已打开' : '已关闭',
  };
}

function member(device: Device, origin: string) {
  return {
    ...look(device, origin),
    ...control(device),
    deviceId: String(device.id),
    islock: device.locked ? 1 : 0,
    multiRemark: settingsOf(device).multiRemark,
  } as const;
}

export const relayGatewayHandlers = handlers<RelayGatewayApi>({
  '/controller/multiFunctionTypes': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const devices = devicesUnder(house, gatewayById(house, body.deviceId));
      return functions.map(({ type, value, max }) => {
        // Three switched lamps under the gateway give type 1 a count of '3' beside a max of '4'.
        const count = devices.filter((device) => functionOf(device)?.type === type).length;
        return { type, value, max: String(max), count: String(count) };
      });
    },
  },
  '/controller/multiFunctionDevice': {
    needs: ['deviceId', 'type'],
    // Type 0 lists everything under the gateway, including devices that no function takes.
    answer: ({ body, house, origin }) =>
      devicesUnder(house, gatewayById(house, body.deviceId))
        .filter((device) => Number(body.type) === 0 || functionOf(device)?.type === Number(body.type))
        .map((device) => member(device, origin)),
  },
  '/controller/removeMultiDevice': {
    needs: ['id'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.id);
      // The remark described the place on this gateway, so it is cleared together with the link.
      device.gateway = undefined;
      settingsOf(device).multiRemark = undefined;
    },
  },
  '/controller/getMultiFunctionDevice': {
    needs: ['type'],
    // `remark` is a search text here, matched against the name and room together, whereas in the
    // adding request it is a label to store.
    answer: ({ body, house, origin }) =>
      house.devices
        .filter((device) => !device.gateway && functionOf(device)?.type === Number(body.type))
        .filter(({ name, room }) => isNamed({ name: `${name} ${room.name}` }, body.remark?.trim() ?? ''))
        .map((device) => look(device, origin)),
  },
  '/controller/addDeivceToMultiGateway': {
    needs: ['gatewayId', 'list'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.gatewayId);
      const chosen = body.list.map(({ deviceId, remark }) => ({ device: deviceOf(house, deviceId), remark }));
      // All functions are checked before the first device is changed, so a refusal never leaves
      // half of the list added.
      for (const { type, value, max } of functions) {
        const isOfIt = (device: Device) => functionOf(device)?.type === type;
        // Devices already on this gateway are in the count below and would otherwise count twice.
        // Leaving them out lets a full gateway still take new remarks. With three of four places
        // taken, two new lamps make five and are refused.
        const added = chosen.filter(({ device }) => isOfIt(device) && device.gateway !== gateway.id);
        if (added.length && devicesUnder(house, gateway).filter(isOfIt).length + added.length > max)
          throw new Refusal(`${value}最多添加${max}路`);
      }
      // A device holds one gateway id, so one that was on another gateway moves here.
      for (const { device, remark } of chosen) {
        device.gateway = gateway.id;
        settingsOf(device).multiRemark = remark;
      }
    },
  },
});
