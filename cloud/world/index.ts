import { apartment } from './demo/apartment';
import { devices, favouriteDevices } from './demo/devices';
import { rooms } from './demo/rooms';
import { automations, scenes } from './demo/scenes';
import { furnish } from './furnish';
import type { House } from './house';
import { enlarge } from './large';
import { live } from './live';
import { monthFrom } from './periods';

export type { House } from './house';

export interface WorldOptions {
  /** Sensors drift, players play on, meters count, and last month's energy report is out. */
  live?: boolean;
  /** At least so many devices. */
  devices?: number;
}

type Cloud = House['cloud'];

const emptyHouse = (cloud: Cloud, about: Partial<House> & Pick<House, 'id' | 'name'>): House => ({
  city: ['浙江省', '杭州市', '滨江区'],
  district: '浙江省杭州市滨江区',
  address: '',
  longitudeLatitude: '120.211997,30.208311',
  remark: '',
  members: [],
  since: monthFrom(Date.now(), -14),
  rooms: [],
  devices: [],
  scenes: [],
  automations: [],
  favourites: { 1: [], 2: [], 3: [] },
  ...about,
  cloud,
});

/** A furnished house, still without members, and two more of the first account: a small one, and one with nothing in it. */
export function demoHouses(
  cloud: Cloud,
  { live: lives = false, devices: count = 0 }: WorldOptions = {},
): House[] {
  const home = emptyHouse(cloud, {
    id: 1,
    name: '云栖花园',
    address: '江南大道云栖花园6幢',
  });
  furnish(home, { rooms, devices, favouriteDevices, scenes, automations });
  enlarge(home, count);

  const small = furnish(emptyHouse(cloud, { id: 2, name: '西湖小寓' }), apartment);
  const bare = emptyHouse(cloud, { id: 3, name: '新家待装' });
  for (const { members } of [small, bare]) members.push({ accountId: 1, memberType: 1, isHouseHolder: true });

  const houses = [home, small, bare];
  if (lives) houses.forEach(live);
  return houses;
}
