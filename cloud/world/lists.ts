import type { Page } from '../../src/network/contract/call';
import type { CategoryAnswer } from '../../src/network/contract/home';
import type { Device, House } from './house';
import { categories, kinds } from './kinds';

interface DeviceFilter {
  /** 0 and none: the whole house. */
  floor?: unknown;
  roomId?: unknown;
  name?: string;
  /** Codes joined by ",": categories, of which one must hold, and ONLINE, OFFLINE or HIDDEN. */
  codes?: string;
}

const asked = (value: unknown) => value !== undefined && Number(value) !== 0;

/** Hidden devices show up only where they are asked for. */
export function filterDevices(
  house: House,
  { floor, roomId, name = '', codes = '' }: DeviceFilter,
): Device[] {
  const chosen = codes.split(',').filter(Boolean);
  const classes = chosen.filter((code) => code in categories);
  return house.devices.filter(
    (device) =>
      Boolean(device.hidden) === chosen.includes('HIDDEN') &&
      (!asked(floor) || device.room.floor === Number(floor)) &&
      (!asked(roomId) || device.room.id === Number(roomId)) &&
      device.name.includes(name) &&
      (!classes.length || classes.includes(kinds[device.type].category)) &&
      (!chosen.includes('ONLINE') || device.online) &&
      (!chosen.includes('OFFLINE') || !device.online),
  );
}

export function categoryCounts(house: House, place: Pick<DeviceFilter, 'floor' | 'roomId'>): CategoryAnswer {
  const devices = filterDevices(house, place);
  const online = devices.filter((device) => device.online).length;
  return {
    categoryList: Object.entries(categories)
      .map(([nameEn, name]) => ({
        nameEn,
        name,
        count: devices.filter(({ type }) => kinds[type].category === nameEn).length,
      }))
      .filter(({ count }) => count),
    onLineCount: online,
    offLineCount: devices.length - online,
    hiddenCount: filterDevices(house, { ...place, codes: 'HIDDEN' }).length,
  };
}

export function pageOf<Row>(rows: Row[], page: unknown = 1, size = 20): Page<Row> {
  const curPage = Number(page);
  return {
    list: rows.slice((curPage - 1) * size, curPage * size),
    totalPageNum: Math.ceil(rows.length / size),
    curPage,
  };
}
