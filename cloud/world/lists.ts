/*
 * Answers the queries behind lists: which devices or scenes match a place, a name and codes, how
 * many there are by category, and which rows belong on a page. The counts go through the same
 * filter as the device list, so both agree on what is hidden or in a room. Filtering makes new
 * arrays, so sorting them leaves the order in the house as it is.
 */
import type { BodyOf } from '../../src/contract';
import type { Page } from '../../src/contract/call';
import type { CategoryAnswer } from '../../src/contract/device/device';
import type { Device, House } from './house';
import { categories, kinds } from './kinds';

interface Filter {
  /** 0 or missing for the whole house. */
  floor?: unknown;
  roomId?: unknown;
  name?: string;
}

interface DeviceFilter extends Filter {
  /** Joined by ",": categories, any of which may match, and ONLINE, OFFLINE or HIDDEN. */
  codes?: string;
}

/** Upper and lower case don't matter in a search. */
export const isNamed = (thing: { name: string }, part: string) =>
  String(thing.name).toLowerCase().includes(String(part).toLowerCase());

/** The category that people chose for the device, else that of its type. */
export const categoryOf = ({ type, category = kinds[type].category }: Device) => category;

/**
 * Since 0 stands for the whole house, 0, "0", null and an empty text all switch the condition off.
 * Text that isn't a number switches it on and then matches nothing, as NaN equals no id.
 */
const asked = (value: unknown) => value !== undefined && Number(value) !== 0;

/** Pinned devices come first. Hidden ones are only found with the code HIDDEN. */
export function filterDevices(
  house: House,
  { floor, roomId, name = '', codes = '' }: DeviceFilter,
): Device[] {
  // Splitting an empty text gives one empty code, which is dropped here.
  const chosen = codes.split(',').filter(Boolean);
  // Unknown codes are ignored. If no category is left, the category isn't checked at all.
  const classes = chosen.filter((code) => code in categories);
  const found = house.devices.filter(
    (device) =>
      Boolean(device.hidden) === chosen.includes('HIDDEN') &&
      (!asked(floor) || device.room.floor === Number(floor)) &&
      (!asked(roomId) || device.room.id === Number(roomId)) &&
      isNamed(device, name) &&
      (!classes.length || classes.includes(categoryOf(device))) &&
      (!chosen.includes('ONLINE') || device.online) &&
      (!chosen.includes('OFFLINE') || !device.online),
  );
  // The sort is stable, so devices keep the house's order within the pinned and the other ones.
  return found.sort(pinnedFirst);
}

/**
 * Gives 1 when just `b` is pinned, which moves it ahead of `a`, and 0 when both are alike.
 */
const pinnedFirst = (a: { pinned?: boolean }, b: { pinned?: boolean }) =>
  Number(Boolean(b.pinned)) - Number(Boolean(a.pinned));

/**
 * A scene without a room is found only when neither floor nor room is asked for.
 */
export const filterScenes = (house: House, { floor, roomId, name = '' }: Filter) =>
  house.scenes
    .filter(
      (scene) =>
        isNamed(scene, name) &&
        (!asked(floor) || scene.room?.floor === Number(floor)) &&
        (!asked(roomId) || scene.room?.id === Number(roomId)),
    )
    .sort(pinnedFirst);

/** With `type` 1 only favourites count. */
export function categoryCounts(
  house: House,
  { type, ...place }: BodyOf<'natural_classification'>,
): CategoryAnswer {
  const counts = ({ id }: Device) => Number(type) !== 1 || house.favourites[1].includes(id);
  // Hidden devices are missing here, so they count neither as online or offline nor in a category;
  // hiddenCount needs its own query.
  const devices = filterDevices(house, place).filter(counts);
  const online = devices.filter((device) => device.online).length;
  return {
    categoryList: Object.entries(categories)
      .map(([nameEn, name]) => ({
        nameEn,
        name,
        count: devices.filter((device) => categoryOf(device) === nameEn).length,
      }))
      .filter(({ count }) => count),
    onLineCount: online,
    offLineCount: devices.length - online,
    hiddenCount: filterDevices(house, { ...place, codes: 'HIDDEN' }).filter(counts).length,
  };
}

/**
 * Pages count from 1. With 45 rows and a size of 20, page 3 holds rows 40 to 44 by index and
 * totalPageNum is 3. A page past the end is empty, and no rows give 0 pages.
 */
export function pageOf<Row>(rows: Row[], page: unknown = 1, size = 20): Page<Row> {
  const curPage = Number(page);
  return {
    list: rows.slice((curPage - 1) * size, curPage * size),
    totalPageNum: Math.ceil(rows.length / size),
    curPage,
  };
}
