/*
 * Builds the six demo houses and returns them in the order of their ids. The first is furnished
 * from the row tables in the neighbouring modules, then goes through steps whose rows refer to its
 * devices and scenes by name, so they come after `furnish`. Three smaller homes need only one
 * `furnish` call, and two houses stay empty. Nothing moves until all six exist: only with `live`
 * do they start, and the first then gets its timers.
 */
import { wire } from '../gateway/dali';
import { labelWallKeys } from '../keys/jobs';
import { labelPanels } from '../keys/wiredPanels';
import { stickSwitches } from '../keys/wirelessSwitches';
import { apartment } from './apartment';
import { bus } from './dali';
import { deliver } from './deliveries';
import { devices, favouriteDevices } from './devices';
import { gateways } from './gateways';
import { machines } from './machines';
import { panels } from './panels';
import { doorPasses, passes } from './passes';
import { appliances, remotes } from './remotes';
import { rooms } from './rooms';
import { automations, scenes } from './scenes';
import { flat, parentsHouse } from './family';
import { timers } from './timers';
import { wallKeys, wirelessSwitches } from './wallKeys';
import { demoOrders } from './workOrders';
import { emptyHouse, type Surroundings } from '../emptyHouse';
import { energyReport } from '../measures/energy';
import { furnish } from './furnish';
import { gatewaysOf } from '../gateway/gateways';
import { isRemoteGateway, setVibration } from '../gateway/remoteGateway';
import { teach } from '../gateway/remotes';
import { connect } from '../gateway/serialLines';
import type { House } from '../house';
import { addRooms, enlarge } from './large';
import { live } from '../live';
import { monthFrom } from '../time/periods';
import { furnishLock } from '../doorLocks';
import { demoGrants, grantsOf } from '../debugGrants';
import { ordersOf } from '../workOrders';

export interface WorldOptions {
  /** Lets time change the house: sensors, music, meters and timers run, and last month's energy report is due. */
  live?: boolean;
  /** Adds devices up to this number, and rooms on nine floors. */
  devices?: number;
  /**
   * Rooms are added after the extra devices and bring a lamp each, so the house can end up with
   * more devices than `devices` asks for.
   */
  rooms?: number;
}

const at = (district: string, address: string, longitudeLatitude: string) => ({
  city: [district],
  district,
  address,
  longitudeLatitude,
  since: monthFrom(Date.now(), -24),
});

/**
 * The first account's own houses (a furnished one, a small one, and an empty one without even an address), those of the
 * family and of a friend, and the house of the after-sales staff.
 */
export function demoHouses(
  cloud: Surroundings,
  { live: lives = false, devices: count = 0, rooms: roomCount = 0 }: WorldOptions = {},
): House[] {
  const home = emptyHouse(cloud, {
    id: 1,
    name: '云栖花园',
    ...at('浙江省杭州市滨江区', '闻涛路1818号云栖花园6幢', '120.211997,30.208311'),
  });
  // `timers` is left out here and follows below for a live world only.
  furnish(home, { rooms, devices, gateways, favouriteDevices, scenes, automations });
  // The bus rows name devices, and the gateway is looked up in the house, so both must have been
  // furnished by now.
  wire(
    home,
    gatewaysOf(home).find(({ type }) => type === 'dali-gateway')!,
    bus,
  );
  labelPanels(home, panels);
  labelWallKeys(home, wallKeys);
  stickSwitches(home, wirelessSwitches);
  teach(home, remotes, appliances);
  connect(home, machines);
  setVibration(home, gatewaysOf(home).find(isRemoteGateway)!, true);
  furnishLock(home, '阳台门锁', 'C8:47:8C:23:01:17', passes);
  furnishLock(home, '入户智能门锁', '', doorPasses);
  // Comes after the steps that go by name. With 40 devices and a count of 100 it adds 60 copies,
  // numbered from 2; a count of 0 adds none.
  enlarge(home, count);
  addRooms(home, roomCount);
  ordersOf(home).push(...demoOrders(home));
  grantsOf(home).push(...demoGrants(cloud.now()));
  deliver(home);

  const lake = at('浙江省杭州市西湖区', '曙光路122号3幢502室', '120.135617,30.262104');
  const small = furnish(emptyHouse(cloud, { id: 2, name: '西湖小寓', ...lake }), apartment);
  const bare = emptyHouse(cloud, { id: 3, name: '新家待装' });
  const south = at('浙江省杭州市萧山区', '湘湖路88号湘湖人家12幢', '120.223190,30.148872');
  const parents = furnish(emptyHouse(cloud, { id: 4, name: '爸妈在萧山的房子', ...south }), parentsHouse);
  const river = at('浙江省杭州市滨江区', '江汉路1515号滨江青年公寓2幢908室', '120.207415,30.203820');
  const friends = furnish(emptyHouse(cloud, { id: 5, name: '滨江青年公寓', ...river }), flat);

  const office = emptyHouse(cloud, { id: 6, name: '岫川售后中心' });

  const houses = [home, small, bare, parents, friends, office];
  if (lives) {
    houses.forEach(live);
    // The lists missing from this second call count as empty, so nothing is furnished twice.
    // Timers find their device or scene by name among what the first call added.
    furnish(home, { timers });
    energyReport(home).isDue = true;
  }
  return houses;
}
