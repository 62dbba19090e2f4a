import { nextId } from '../ids';
import { addDevice } from '../inventory';
import type { House } from '../house';

/** Copies devices, as favourites, until the house has `count` of them: for measuring long lists. */
export function enlarge(house: House, count: number) {
  const models = [...house.devices];
  for (let index = models.length; index < count; index++) {
    const { type, name, room } = models[index % models.length];
    const device = addDevice(house, [type, `${name}${Math.floor(index / models.length) + 1}`, room.name]);
    house.favourites[1].push(device.id);
  }
}

/** Adds rooms on nine floors, with a device each, until the house has `count` of them. */
export function addRooms(house: House, count: number) {
  const models = [...house.rooms];
  for (let index = models.length; index < count; index++) {
    const { name, picture } = models[index % models.length];
    const storey = (index % 9) - 3;
    house.rooms.push({
      id: nextId(house, 'room'),
      name: `${name}${Math.floor(index / models.length) + 1}`,
      floor: storey < 0 ? storey : storey + 1,
      picture,
    });
    addDevice(house, ['light', '吸顶灯', house.rooms.at(-1)!.name]);
  }
}
