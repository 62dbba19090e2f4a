/*
 * Manages lamp groups and the settings that lamps keep in their drivers. A group holds no list of
 * lamps: each driver has a list of group numbers, and membership means having the group's number
 * in it. Handlers that change membership therefore edit the drivers and then call followLamps for
 * the gateway, except when the group itself is removed. Requests that talk to drivers go through
 * reached, directly or by way of lampOf, which waits for the answer and refuses when no driver is
 * online.
 */
import type { DaliSettingApi } from '../../../src/contract/gateway/daliSetting';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import {
  busRecord,
  driverOf,
  groupNumber,
  groupsOn,
  isGroup,
  lampsOn,
  membersOf,
} from '../../world/gateway/dali';
import { followLamps } from '../../world/control';
import { addDevice, removeDevice } from '../../world/inventory';
import { gatewayOf } from '../../world/gateway/gateways';
import { find, nowhere, type Device, type House } from '../../world/house';
import { blink, busOf, wait } from './dali';

/**
 * Both ends are included, so numbers(1, 16) has 16 entries.
 */
const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/**
 * Level 1 takes √2 / 2, shown as 0.7 seconds, level 2 takes 1.0 and level 15 takes 90.5. The
 * formula would give 0.5 for level 0, which means at once and so has a name of its own.
 */
const dictionaries = {
  dali_device_address: numbers(0, 63).map((value) => ({ name: `短地址 ${value}`, value })),
  // Each level takes √2 times as long as the one before.
  dali_device_gradient_level: numbers(0, 15).map((value) => ({
    name: value ? `${value}级 (${(Math.sqrt(2 ** value) / 2).toFixed(1)}秒)` : '0级 (立即)',
    value,
  })),
};

/**
 * Maps the type of a settings request to the driver's field. The same field names go out in the
 * answer with the configuration.
 */
const settings = { 1: 'powerOn', 2: 'maxLev', 3: 'fadetLev' } as const;

/**
 * The lookup finds lamps as well, so the id of a lamp has to be refused here.
 */
function groupOf(house: House, id: unknown) {
  const group = deviceOf(house, id);
  if (!isGroup(group)) throw new Refusal('分组不存在');
  return group;
}

/** The drivers that hold a device's settings: a group has none of its own, so those of its lamps. */
async function reached(house: House, id: unknown) {
  const device = deviceOf(house, id);
  const lamps = isGroup(device) ? membersOf(house, device) : [device];
  // Only online drivers are returned, but lamps keeps the offline ones, so the two lists need not
  // match by position. A group without lamps ends in the same refusal as one whose lamps are all
  // offline.
  const drivers = lamps.filter(({ online }) => online).map(driverOf);
  if (!drivers.length) throw new Refusal('驱动器无响应，请检查供电');
  // The drivers answer side by side, so the slowest decides: 300 and 900 ms take 900. The check
  // for an empty list must come first, because Math.max of nothing is -Infinity.
  await wait(house, Math.max(...drivers.map(({ answersIn }) => answersIn)));
  return { drivers, lamps };
}

async function lampOf(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (isGroup(device)) throw new Refusal('分组没有短地址，请在单个设备中设置');
  // Called only for its wait and its refusal of an offline lamp.
  await reached(house, id);
  return { lamp: device, driver: driverOf(device) };
}

/**
 * Returns the other lamp itself, so that the caller can name it. The lamp's own address is no
 * conflict, offline lamps count too, and a lamp without a gateway has nobody to clash with.
 */
function sharesAddress(house: House, lamp: Device, address: unknown) {
  const gateway = gatewayOf(house, lamp);
  const others = gateway ? lampsOn(house, gateway).filter((each) => each !== lamp) : [];
  return others.find((each) => driverOf(each).address === Number(address));
}

export const daliSettingHandlers = handlers<DaliSettingApi>({
  '/device/group/edit': {
    needs: ['parentId', 'groupName', 'groupType'],
    answer({ body, house, account }) {
      const gateway = busOf(managed(house, account), body.parentId);
      // Lamps may still have the number of a deleted group: a new group must not take them over.
      const taken = [
        ...groupsOn(house, gateway).map((group) => groupNumber(group).is),
        ...lampsOn(house, gateway).flatMap((lamp) => driverOf(lamp).groups),
      ];
      // Takes the lowest free number: with 1 to 4 taken, the group gets 5. Numbers start at 1, so
      // the test below for a missing one cannot mistake a valid number.
      const free = numbers(1, 16).find((number) => !taken.includes(number));
      if (!free) throw new Refusal('一条总线最多16个分组');
      const off = { state: { status: 0, light: 0 } };
      // A full bus or a bad name throws before the device is added, so no half-made group stays in
      // the house.
      const group = addDevice(house, ['dali-group-light', checkedName(body.groupName), undefined, off]);
      // No room, or one that isn't in the house, puts the group nowhere.
      group.room = find(house.rooms, body.roomId) ?? nowhere;
      group.gateway = gateway.id;
      groupNumber(group).is = free;
      return group.id;
    },
  },
  '/device/group/detail': {
    needs: ['deviceId'],
    answer: ({ body, house, origin }) => ({
      devices: membersOf(house, groupOf(house, body.deviceId)).map((lamp) => busRecord(house, lamp, origin)),
    }),
  },
  '/device/group/del': {
    needs: ['groupId', 'parentId'],
    answer({ body, house, account }) {
      const group = groupOf(managed(house, account), body.groupId);
      // The lamps leave while the group still exists, since its number is read from it. Otherwise
      // they would keep the number, and it would stay taken for new groups.
      for (const lamp of membersOf(house, group)) leave(lamp, group);
      removeDevice(house, group);
    },
  },
  '/device/group/device/edit': {
    needs: ['groupId', 'devices'],
    answer({ body, house, account }) {
      const group = groupOf(managed(house, account), body.groupId);
      // All lamps are looked up and an empty list is refused before the first lamp leaves, so a
      // failed request keeps the old members.
      const members = body.devices.map(({ deviceId }) => deviceOf(house, deviceId));
      if (!members.length) throw new Refusal('至少选择一个设备');
      // The list sent replaces the members. Everyone leaves first, so a lamp that stays doesn't
      // get the group's number twice.
      for (const lamp of membersOf(house, group)) leave(lamp, group);
      for (const lamp of members) driverOf(lamp).groups.push(groupNumber(group).is);
      followLamps(house, gatewayOf(house, group));
    },
  },
  '/device/getDaliDeviceExistGroup': {
    needs: ['deviceId'],
    answer: async ({ body, house }) => (await lampOf(house, body.deviceId)).driver.groups,
  },
  '/deli/group/join': {
    needs: ['deviceId', 'groupIndexList', 'originalIndexList'],
    async answer({ body, house, account }) {
      const { driver, lamp } = await lampOf(managed(house, account), body.deviceId);
      const wanted = body.groupIndexList.map(Number);
      const before = body.originalIndexList.map(Number);
      // Only groups that the app knew of and no longer wants are left, so memberships missing from
      // its original list survive.
      const left = before.filter((number) => !wanted.includes(number));
      const joined = wanted.filter((number) => !before.includes(number));
      // With groups 1 and 5, original 5 and 1, and wanted 1 and 9, the lamp leaves 5, joins 9 and
      // ends with 1 and 9. The set drops a number that the driver already had.
      driver.groups = [...new Set([...driver.groups.filter((number) => !left.includes(number)), ...joined])];
      followLamps(house, gatewayOf(house, lamp));
    },
  },
  '/device/getDaliDeviceConfig': {
    needs: ['deviceId'],
    async answer({ body, house }) {
      const { drivers, lamps } = await reached(house, body.deviceId);
      // For a group, the first driver that is online speaks for all. The address is left out when
      // there are several lamps, since each has its own.
      const [{ powerOn, maxLev, fadetLev, address }] = drivers;
      const driverName = /cct/i.test(lamps[0].type) ? 'DT8-CCT 恒流驱动' : 'DT6 恒流驱动';
      return { driverName, powerOn, maxLev, fadetLev, ...(lamps.length === 1 && { address }) };
    },
  },
  '/dict/loadByType': { needs: ['type'], answer: ({ body }) => dictionaries[body.type] },
  '/deli/config/set': {
    needs: ['deviceId', 'type', 'configValue'],
    async answer({ body, house, account }) {
      const { drivers } = await reached(managed(house, account), body.deviceId);
      // In a group, each online driver gets the value and offline ones keep their old one. The
      // value may come as text, so 40 is stored as a number.
      for (const driver of drivers) driver[settings[body.type]] = Number(body.configValue);
    },
  },
  '/device/daliDeviceBlink': {
    needs: ['deviceId'],
    answer: async ({ body, house }) => blink(house, (await reached(house, body.deviceId)).lamps),
  },
  '/device/setDaliDeviceAddress': {
    needs: ['deviceId', 'address'],
    async answer({ body, house, account }) {
      const { driver } = await lampOf(managed(house, account), body.deviceId);
      // Stores the address even if another lamp has it. Checking is a separate request, and with a
      // shared address a search hears only one of the lamps.
      driver.address = Number(body.address);
    },
  },
  '/device/detectingDaliAddressConflict': {
    needs: ['deviceId', 'address'],
    async answer({ body, house }) {
      const { lamp } = await lampOf(house, body.deviceId);
      const other = sharesAddress(house, lamp, body.address);
      // The refusal itself reports the conflict. A free address gives an empty answer.
      if (other) throw new Refusal(`地址冲突：“${other.name}”已使用该地址`);
    },
  },
  '/device/delDaliDeviceAddress': {
    needs: ['deviceId'],
    async answer({ body, house, account }) {
      const { driver } = await lampOf(managed(house, account), body.deviceId);
      driver.address = undefined;
    },
  },
});

/**
 * Puts a new list without the group's number into the driver. A lamp that isn't in the group keeps
 * the same numbers.
 */
function leave(lamp: Device, group: Device) {
  const driver = driverOf(lamp);
  driver.groups = driver.groups.filter((number) => number !== groupNumber(group).is);
}
