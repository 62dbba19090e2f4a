/*
 * Calls the group and driver settings handlers directly on a demo house, without sign-in or
 * requests over the cloud. Each test builds its own house and clock through bus, and its ask
 * function moves the clock so that the simulated drivers answer.
 */
import { expect, test } from 'vitest';
import { startClock } from '../../world/time/clock';
import { demoHouses } from '../../world/demo';
import type { House } from '../../world/house';
import { command } from '../../world/control';
import { driverOf } from '../../world/gateway/dali';
import { gatewaysOf } from '../../world/gateway/gateways';
import { daliSettingHandlers } from './daliSetting';

function bus() {
  // An error in a timed job is thrown on, so it isn't lost in the clock.
  const clock = startClock((error) => {
    throw error;
  });
  const houses: House[] = [];
  // The demo houses receive this array before it is filled. It has to be filled in place, because
  // a new array would leave them holding an empty one.
  houses.push(...demoHouses({ push: () => {}, houses, ...clock }));
  const [house] = houses;
  const lamp = (name: string) => house.devices.find((device) => device.name === name)!;
  return {
    house,
    lamp,
    parentId: gatewaysOf(house).find(({ type }) => type === 'dali-gateway')!.id,
    async ask(path: keyof typeof daliSettingHandlers, body: object): Promise<any> {
      const request = { body, house, account: { id: 1 }, origin: '' };
      // A handler runs up to its first wait before this returns, so its timer is already set when
      // the clock moves on. A handler that set a timer later would never be answered.
      const answer = Promise.resolve(daliSettingHandlers[path].answer(request as never));
      clock.pass(10_000);
      return answer;
    },
  };
}

test('lamps join and leave a group from both sides', async () => {
  const { ask, lamp, parentId } = bus();
  const { id: deviceId } = lamp('客厅主灯');
  const create = { parentId, groupName: '新分组', groupType: 1, roomId: null };
  const groupId = await ask('/device/group/edit', create);
  const members = async () => {
    const { devices } = await ask('/device/group/detail', { deviceId: groupId });
    return devices.map(({ name }: { name: string }) => name);
  };
  const groups = () => ask('/device/getDaliDeviceExistGroup', { deviceId });

  expect(await members()).toEqual([]);
  await ask('/device/group/device/edit', { groupId, devices: [{ deviceId }] });
  expect(await members()).toEqual(['客厅主灯']);
  // The lamp was in group 1 before, and 5 is the lowest number that was free for the new group.
  expect(await groups()).toEqual([1, 5]);
  // Mixes text and numbers, as both must be understood. Compared with the original 5 and 1, the
  // lamp leaves 5, joins 9 and keeps 1.
  await ask('/deli/group/join', { deviceId, groupIndexList: [1, '9'], originalIndexList: ['5', 1] });
  expect(await groups()).toEqual([1, 9]);
  expect(await members()).not.toContain('客厅主灯');
  await ask('/device/group/device/edit', { groupId, devices: [{ deviceId }] });
  await ask('/device/group/del', { groupId, parentId });
  // Deleting the group has taken its number 5 off the lamp again.
  expect(await groups()).toEqual([1, 9]);
});

test('an address in use is reported as a conflict, but can be set all the same', async () => {
  const { ask, lamp } = bus();
  const { id: deviceId } = lamp('客厅主灯');
  const check = (address: number) => ask('/device/detectingDaliAddressConflict', { deviceId, address });
  // Address 0 belongs to another lamp, whose name the refusal has to give, while 40 is free.
  await expect(check(0)).rejects.toThrow('客厅双色温筒灯');
  await check(40);
  await ask('/device/setDaliDeviceAddress', { deviceId, address: '0' });
  // The address was sent as text and comes back as the number 0.
  expect(await ask('/device/getDaliDeviceConfig', { deviceId })).toMatchObject({ address: 0, maxLev: 100 });
  await ask('/device/delDaliDeviceAddress', { deviceId });
  expect(driverOf(lamp('客厅主灯')).address).toBeUndefined();
});

test('a lamp shines no brighter than its driver lets it', async () => {
  const { ask, house, lamp } = bus();
  // Type 2 is the highest level a driver allows, here 40: a command for 80 is cut to 40, while 30
  // passes unchanged.
  await ask('/deli/config/set', { deviceId: lamp('客厅主灯').id, type: 2, configValue: '40' });
  for (const [light, shown] of [
    [80, 40],
    [30, 30],
  ]) {
    command(house, lamp('客厅主灯'), { light });
    expect(lamp('客厅主灯').state.light).toBe(shown);
  }
});
