/*
 * Checks how rooms are sorted, filled with devices, created and deleted. The first two tests go
 * through a running test cloud with several accounts. The last calls the handlers directly on a
 * demo house, where it can place devices in rooms by hand and count the pushes.
 */
import { expect, test, vi } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type { RoomRecord } from '../../../src/contract/house/room';
import { testCloud } from '../../testCloud';
import { startClock } from '../../world/time/clock';
import { demoHouses } from '../../world/demo';
import { roomHandlers } from './room';

const { signIn } = testCloud();
type Ask = Awaited<ReturnType<typeof signIn>>;

const roomsOf = async (ask: Ask, body: object = {}): Promise<RoomRecord[]> =>
  (await ask('/room/list_v3', body)).result.list;
const namesOf = async (ask: Ask, floor?: number) => (await roomsOf(ask, { floor })).map(({ name }) => name);

test('rooms move within the rooms that are shown, even when two people sort at once', async () => {
  const [owner, other, member] = [await signIn(), await signIn('13800138002'), await signIn('13800138001')];
  // Taken before any move, to look up ids by name and to prove at the end that no room was lost.
  const before = await roomsOf(owner);
  const move = (ask: Ask, name: string, type: number, floor = 0) =>
    ask('/room/roomSort', { floor, type, roomId: before.find((room) => room.name === name)!.id });

  // Both accounts sort at once on different floors, and neither order may overwrite the other.
  await Promise.all([move(owner, '主卫', 1, 2), move(other, '客厅', 3, 1)]);
  expect(await namesOf(owner, 2)).toEqual(['主卫', '主卧', '儿童房', '书房']);
  expect((await namesOf(other, 1)).slice(0, 3)).toEqual(['餐厅', '客厅', '厨房']);
  // These moves leave the floor at 0 and are checked against the list of all rooms.
  await move(other, '餐厅', 2);
  await move(other, '影音室', 2);
  const names = await namesOf(owner);
  expect(names[0]).toBe('餐厅');
  // Sorting both lists ignores the order, so this fails if a room is missing or appears twice.
  expect(names.toSorted()).toEqual(before.map(({ name }) => name).toSorted());
  // An ordinary member may not change the order that everybody sees.
  expect(await move(member, '客厅', 1)).toMatchObject({ code: 1 });
});

test('devices that are put into a room count there, unless one of them is locked', async () => {
  const owner = await signIn();
  const cellar = (await roomsOf(owner)).find(({ name }) => name === '设备间')!;
  const devices: DeviceRecord[] = (await owner('/device/listSecondV2', { deviceId: 0, roomid: -1 })).result;
  const idOf = (name: string) => devices.find(({ deviceName }) => deviceName === name)!.deviceId;
  // Turns device names into the comma-separated ids that the request takes.
  const put = (...names: string[]) =>
    owner('/device/more', { roomId: cellar.id, deviceId: names.map(idOf).join(',') });

  // The lamp is accepted in the next call, so the lock of the distribution box is what makes this
  // one fail.
  expect(await put('客厅主灯', '配电箱门锁')).toMatchObject({ code: 1 });
  await put('客厅主灯', '空气检测仪');
  const { result } = await owner('/room/roomDetail', { id: String(cellar.id) });
  // Two devices arrive but only one counts as running. The description shows the temperature
  // rounded, 24.6 as 25.
  expect(result).toMatchObject({
    runDeviceCount: Number(cellar.runDeviceCount) + 1,
    deviceCount: Number(cellar.deviceCount) + 2,
    roomDesc: '25℃',
  });
  // The status is JSON inside a text field, so it has to be parsed before comparing.
  expect(JSON.parse(result.status)).toMatchObject({
    temperature: 24.6,
    temperature_label: '1',
    PM2_5_text: '18',
  });
});

test('a new room is added to each chosen floor, and can only be deleted when empty', () => {
  const push = vi.fn();
  // The house gets a fake push and its own clock, so no server is involved.
  const [house] = demoHouses({ push, houses: [], ...startClock(vi.fn()) });
  // Account 2 becomes an ordinary member, for the refused deletion below.
  house.members.push({ accountId: 2, memberType: 2, isHouseHolder: false });
  // Supplies just body, house and the account's id, and the cast hides the rest from the type
  // check; a handler that starts to read more would fail here.
  const ask = (path: keyof typeof roomHandlers, body: object, id = 1) =>
    roomHandlers[path].answer({ body, house, account: { id } } as never);
  // Filters the house's rooms anew at each call, so it also reflects deletions.
  const roomsCalled = (name: string) => house.rooms.filter((room) => room.name === name);

  // Two floors in one request make two rooms, in the order in which the floors are given.
  ask('/room/addRoom', { name: '走廊', floor: '-1,3', imgId: '11' });
  const [cellar, upstairs] = roomsCalled('走廊');
  expect([cellar, upstairs]).toMatchObject([{ floor: -1, picture: 'cloakroom' }, { floor: 3 }]);
  // A floor that is no number is kept as the area, with 0 as floor; the picture stays because none
  // is sent.
  ask('/room/addRoom', { id: upstairs.id, name: '露台', floor: '后院' });
  expect(upstairs).toMatchObject({ name: '露台', floor: 0, area: '后院', picture: 'cloakroom' });
  // A numeric floor clears the area again.
  ask('/room/addRoom', { id: upstairs.id, name: '露台', floor: '3' });
  expect(upstairs).toMatchObject({ floor: 3, area: undefined });
  // One push for each of the three requests, although the first made two rooms.
  expect(push).toHaveBeenCalledTimes(3);

  expect(() => ask('/room/delete', { id: cellar.id }, 2)).toThrow('普通成员');
  // A single device in the room blocks the deletion; once it is moved elsewhere, the same request
  // succeeds.
  house.devices[0].room = cellar;
  expect(() => ask('/room/delete', { id: cellar.id })).toThrow('设备');
  house.devices[0].room = upstairs;
  ask('/room/delete', { id: cellar.id });
  expect(roomsCalled('走廊')).toEqual([]);
});
