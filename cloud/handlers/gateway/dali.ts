/*
 * Plays the slow bus behind a DALI gateway: listing its lamps and groups, blinking, searching for
 * lamps, and giving out or clearing addresses. Requests that need the bus go through busOf, which
 * refuses an offline gateway, and the long ones wait by the house's clock before they read and
 * change the drivers. Lamps of the house and lamps still waiting to be found count as one bus when
 * addresses change. The detail request skips both checks and waiting, so it also answers for an
 * offline gateway.
 */
import type { DaliApi } from '../../../src/contract/gateway/dali';
import { handlers, Refusal } from '../handler';
import { managed } from '../../accounts/membership';
import { busRecord, driverOf, groupRecord, groupsOn, lampsOn, newLamps } from '../../world/gateway/dali';
import { followLamps } from '../../world/control';
import { addDevice } from '../../world/inventory';
import type { Gateway } from '../../world/gateway/gateways';
import type { Device, House } from '../../world/house';
import { messagesOf } from '../../world/records';
import { gatewayById } from './gateway';

export function busOf(house: House, id: unknown) {
  const gateway = gatewayById(house, id);
  if (!gateway.online) throw new Refusal('网关已离线，请检查网络');
  return gateway;
}

/** The bus is slow: whoever asks waits by the house's clock. */
export const wait = (house: House, ms: number) =>
  new Promise<void>((resolve) => void house.cloud.after(ms, resolve));

/** Only the apps are told that the lamps blink. Their state doesn't change, so no automation reacts. */
export function blink(house: House, lamps: Device[]) {
  const tell = (lamp: Device) => messagesOf(lamp).forEach((message) => house.cloud.push(house, message));
  // Six turns, half a second apart, send status 1, 0, 1, 0, 1, 0 from 0 to 2500 ms. Each turn
  // works on copies and checks again which lamps are online.
  for (let turn = 0; turn < 6; turn++) {
    const status = (turn + 1) % 2;
    house.cloud.after(turn * 500, () =>
      lamps.forEach((lamp) => lamp.online && tell({ ...lamp, state: { ...lamp.state, status } })),
    );
  }
  // At 3000 ms the real state goes out, read only then, so a change made during the blinking is
  // what the apps end up showing.
  house.cloud.after(3000, () => lamps.forEach(tell));
}

/** Asks one address after the other. Where two lamps answer at once, only one is understood. */
async function search(house: House, gateway: Gateway) {
  // This is the gateway's own list, not a copy: a lamp taken out of it below is not found as new a
  // second time.
  const { waiting } = newLamps(gateway);
  // A function, because the lamps may change during the wait: it is called once to work out the
  // time and again for the result.
  const answering = () => lampsOn(house, gateway).filter(({ online }) => online);
  const drivers = [...answering().map(driverOf), ...waiting];
  // Five seconds plus the time of each driver, 300 ms where none is given: two such drivers make
  // 5600 ms.
  await wait(house, 5000 + drivers.reduce((sum, { answersIn = 300 }) => sum + answersIn, 0));

  const heard = new Set<number>();
  // Also remembers the address it is asked about, so each lamp may be tested only once. A lamp
  // without an address, or with one already heard, gives false. The house's lamps are tested first
  // and therefore win over new ones.
  const isFirst = ({ address }: { address?: number }) =>
    address !== undefined && !heard.has(address) && Boolean(heard.add(address));
  const found = answering().filter((lamp) => isFirst(driverOf(lamp)));
  // The filter has built its own array before the loop starts, so removing lamps from waiting
  // inside it skips none.
  for (const lamp of waiting.filter(isFirst)) {
    // The row creates the device, and everything else that the waiting lamp carries, such as its
    // address, moves into the new device's driver.
    const { row, ...driver } = lamp;
    const device = addDevice(house, row);
    device.gateway = gateway.id;
    Object.assign(driverOf(device), driver);
    waiting.splice(waiting.indexOf(lamp), 1);
    found.push(device);
  }
  followLamps(house, gateway);
  return found;
}

export const daliHandlers = handlers<DaliApi>({
  '/gateway/device/detail': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const gateway = gatewayById(house, body.deviceId);
      return {
        deviceList: lampsOn(house, gateway).map((lamp) => busRecord(house, lamp, origin)),
        groupList: groupsOn(house, gateway).map((group) => groupRecord(house, group, origin)),
      };
    },
  },
  '/device/daliDeviceBroadcastFlashing': {
    needs: ['deviceId'],
    answer: ({ body, house }) => blink(house, lampsOn(house, busOf(house, body.deviceId))),
  },
  '/gateway/gateway/scan': {
    needs: ['deviceId'],
    async answer({ body, house, account, origin }) {
      // The right to manage the house is checked before the wait, so a refusal comes at once.
      const found = await search(managed(house, account), busOf(house, body.deviceId));
      return found.map((lamp) => busRecord(house, lamp, origin));
    },
  },
  '/gateway/address/assigned': {
    needs: ['deviceId'],
    async answer({ body, house, account }) {
      const gateway = busOf(managed(house, account), body.deviceId);
      await wait(house, 8000);
      // Read after the wait, so lamps that joined meanwhile are included. The position becomes the
      // address: three lamps in the house and two waiting get 0 to 4, whatever they had before and
      // whether or not they are online.
      const drivers = [...lampsOn(house, gateway).map(driverOf), ...newLamps(gateway).waiting];
      drivers.forEach((driver, address) => (driver.address = address));
    },
  },
  '/device/clearDaliDeviceAddress': {
    needs: ['deviceId'],
    async answer({ body, house, account }) {
      const gateway = busOf(managed(house, account), body.deviceId);
      await wait(house, 3000);
      const drivers = [...lampsOn(house, gateway).map(driverOf), ...newLamps(gateway).waiting];
      // Undefined means no address, since 0 is a valid one. Searches then find nothing until
      // addresses are given out again.
      drivers.forEach((driver) => (driver.address = undefined));
    },
  },
});
