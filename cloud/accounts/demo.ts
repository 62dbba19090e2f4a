/*
 * Turns a fixed table of people into accounts and joins them to the houses passed in. The houses
 * are changed in place: they gain members and messages about who joined, so a second call with the
 * same houses would add everything twice. Rooms and devices must exist beforehand, because each
 * membership copies their ids.
 */
import { createHash } from 'node:crypto';
import { ownPasses } from '../world/doorLocks';
import type { House, Member } from '../world/house';
import { tellManagers } from '../world/messages';
import { dayFrom } from '../world/time/periods';
import type { Account } from './accounts';
import { givePhones } from './phones';
import { demoVisits, visitsOf } from './visits';

export const demoPassword = 'home1234';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/**
 * Leaves out what is worked out later: the id comes from the position in the table, the current
 * house from the list of houses.
 */
interface Person extends Omit<Account, 'id' | 'house' | 'outside'>, Partial<Pick<Account, 'outside'>> {
  /** The person's role in each house, by house id. */
  houses?: Record<number, 'owner' | 'administrator' | 'member'>;
  /** The name that the other members gave this person. */
  remark?: string;
  /** Rooms whose devices an ordinary member may use; all rooms when left out. */
  rooms?: string[];
  /** The membership was for a month that has passed. */
  over?: boolean;
}

/**
 * The order matters: ids count up from 1 in this order, and the first person also gets the demo
 * visits. A new entry belongs at the end, or the ids after it shift.
 */
const people: Person[] = [
  {
    phone: '13800138000',
    username: '林岫',
    houses: { 1: 'owner', 2: 'owner', 3: 'owner', 4: 'administrator', 5: 'member' },
    outside: [
      { type: 2, uid: 'bound-2', name: '岫云' },
      { type: 0, uid: 'bound-0', name: '一只不爱说话的小狐狸与它的山谷' },
      { type: 3, uid: 'bound-3' },
    ],
  },
  { phone: '13800138001', username: '林小禾', houses: { 1: 'member' }, remark: '小禾' },
  { phone: '13800138002', username: '周远', houses: { 1: 'administrator', 5: 'owner' }, remark: '舅舅' },
  { phone: '13800138003', username: '新朋友' },
  {
    phone: '13800138004',
    username: '售后小陈',
    houses: { 1: 'administrator', 4: 'administrator' },
    afterSales: true,
  },
  { phone: 'apple-00001', username: 'Apple 用户', outside: [{ type: 3, uid: 'phoneless-3' }] },
  { phone: '13800138005', username: '林建国', houses: { 4: 'owner' } },
  {
    phone: '13800138006',
    username: '王秀英',
    houses: { 1: 'member' },
    remark: '奶奶',
    rooms: ['客厅', '餐厅', '厨房', '玄关', '阳台'],
  },
  {
    phone: '13800138007',
    username: '李阿姨',
    houses: { 1: 'member' },
    remark: '保洁李阿姨',
    rooms: ['玄关', '阳台'],
    over: true,
  },
  { phone: '13700137000', username: '售后郑工', houses: { 6: 'owner' }, afterSales: true },
  { phone: '13700137001', username: '售后黄师傅', houses: { 6: 'member' }, afterSales: true },
];

/**
 * Expects a person who has a role in this house. Owners and administrators both get type 1 and
 * differ only in `isHouseHolder`.
 */
function membership(house: House, accountId: number, { houses, remark, rooms: names, over }: Person): Member {
  const role = houses![house.id];
  // Without a list of names every room passes. Names that this house lacks are ignored, so one
  // list can serve several houses.
  const rooms = house.rooms.filter(({ name }) => names?.includes(name) ?? true);
  const today = dayFrom(house.cloud.now());
  // A membership that is over began 60 days before today and ended just before the day 30 days
  // ago. Others get neither date. Devices follow from the rooms: one outside the granted rooms is
  // left out.
  return {
    accountId,
    memberType: role === 'member' ? 2 : 1,
    isHouseHolder: role === 'owner',
    remark,
    ...(over && { start: dayFrom(today, -60), end: dayFrom(today, -30) - 1 }),
    rooms: rooms.map(({ id }) => id),
    devices: house.devices.filter(({ room }) => rooms.includes(room)).map(({ id }) => id),
    messages: [1, 2, 3],
  };
}

/**
 * Needs at least one house, since the clock and the address of the visits come from the first.
 */
export function demoAccounts(houses: House[]): Account[] {
  const accounts = people.map((person, index) => {
    const id = index + 1;
    const { phone, username, outside = [], afterSales } = person;
    // Keeps the order of `houses`, whose first match becomes the current house. Somebody without
    // roles gets an empty list and so no current house.
    const own = houses.filter((house) => person.houses && house.id in person.houses);
    for (const house of own) {
      const member = membership(house, id, person);
      house.members.push(member);
      if (member.isHouseHolder) ownPasses(house, member);
      // Members joined about a month apart, after the house was furnished.
      const joined = house.since + (id * 35 + 0.45) * 86_400_000;
      // Owners aren't announced. Account 2, for example, joins 2 * 35 + 0.45 = 70.45 days after
      // `since`, and the fraction adds 10 hours 48 minutes.
      if (!member.isHouseHolder) tellManagers(house, '新成员', `${username}已加入“${house.name}”。`, joined);
    }
    const password = md5(demoPassword);
    const account: Account = { id, phone, username, outside, afterSales, password, house: own[0] };
    givePhones(account, houses[0].cloud.now());
    return account;
  });
  const [{ cloud, district, address }] = houses;
  visitsOf(accounts[0]).push(...demoVisits(cloud.now(), district + address));
  return accounts;
}
