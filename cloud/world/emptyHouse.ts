import type { House } from './house';
import { happen } from './smart/rules';
import type { Clock } from './time/clock';

/** What houses need from the cloud around them. A house's timers end when it is no longer among `houses`. */
export interface Surroundings extends Pick<Clock, 'now' | 'during'>, Pick<House['cloud'], 'push'> {
  houses: House[];
}

export function emptyHouse(cloud: Surroundings, about: Partial<House> & Pick<House, 'id' | 'name'>): House {
  const house: House = {
    city: [],
    district: '',
    address: '',
    longitudeLatitude: '',
    remark: '',
    members: [],
    since: cloud.now(),
    rooms: [],
    devices: [],
    scenes: [],
    automations: [],
    favourites: { 1: [], 2: [], 3: [] },
    ...about,
    cloud: { push: cloud.push, ...cloud.during(() => cloud.houses.includes(house)) },
    happen: (event) => happen(house, event),
  };
  return house;
}
