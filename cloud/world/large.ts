import { addDevice } from './furnish';
import type { House } from './house';

/** More of the same, all of them favourites, until there are so many: for measuring lists. */
export function enlarge(house: House, count: number) {
  const models = [...house.devices];
  for (let index = models.length; index < count; index++) {
    const { type, name, room } = models[index % models.length];
    const device = addDevice(house, [type, `${name}${Math.floor(index / models.length) + 1}`, room.name]);
    house.favourites[1].push(device.id);
  }
}
