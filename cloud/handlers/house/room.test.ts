import { expect, test, vi } from 'vitest';
import { startClock } from '../../world/time/clock';
import { demoHouses } from '../../world';
import { roomHandlers } from './room';

test('a new room is there once on each of its storeys, and goes only when nothing is left in it', () => {
  const push = vi.fn();
  const [house] = demoHouses({ push, houses: [], ...startClock(vi.fn()) });
  house.members.push({ accountId: 2, memberType: 2, isHouseHolder: false });
  const ask = (path: keyof typeof roomHandlers, body: object, id = 1) =>
    roomHandlers[path].answer({ body, house, account: { id } } as never);
  const roomsCalled = (name: string) => house.rooms.filter((room) => room.name === name);

  ask('/room/addRoom', { name: '走廊', floor: '-1,3', imgId: '11' });
  const [cellar, upstairs] = roomsCalled('走廊');
  expect([cellar, upstairs]).toMatchObject([{ floor: -1, picture: 'cloakroom' }, { floor: 3 }]);
  ask('/room/addRoom', { id: upstairs.id, name: '露台', floor: '后院' });
  expect(upstairs).toMatchObject({ name: '露台', floor: 0, area: '后院', picture: 'cloakroom' });
  ask('/room/addRoom', { id: upstairs.id, name: '露台', floor: '3' });
  expect(upstairs).toMatchObject({ floor: 3, area: undefined });
  expect(push).toHaveBeenCalledTimes(3);

  expect(() => ask('/room/delete', { id: cellar.id }, 2)).toThrow('普通成员');
  house.devices[0].room = cellar;
  expect(() => ask('/room/delete', { id: cellar.id })).toThrow('设备');
  house.devices[0].room = upstairs;
  ask('/room/delete', { id: cellar.id });
  expect(roomsCalled('走廊')).toEqual([]);
});
