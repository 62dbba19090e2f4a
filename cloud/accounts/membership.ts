import type { Account } from './accounts';
import { Refusal } from './refusal';
import type { State } from './state';
import { narrowed } from '../world/part';
import { find, type Action, type House, type Member, type Room } from '../world/house';
import { grantsOf } from '../world/debugGrants';
import { isAtHome } from '../world/members';
import { tellManagers } from '../world/messages';
import { ordersOf } from '../world/workOrders';

/** The household member with this account id, if their membership is valid now. */
export const residentOf = (house: House, id: number) =>
  house.members.find((member) => member.accountId === id && isAtHome(house, member));

/** A disabled account is refused at sign-in. */
export const isBarred = (houses: House[], { id }: Account) =>
  houses.some((house) => residentOf(house, id)?.isBarred);

/**
 * Gives after-sales staff access while their visit to the house goes on, without making them members. The access ends
 * early when the member who called them leaves the house.
 */
function visitorIn(house: House, id: number): Member | undefined {
  const visits = [
    ...ordersOf(house).map(({ status, service }) => ({
      status,
      host: service?.host,
      visitor: service?.accountId,
    })),
    ...grantsOf(house),
  ];
  const isThere = visits.some(
    ({ status, host, visitor }) => status === 2 && visitor === id && host && isAtHome(house, host),
  );
  return isThere ? { accountId: id, memberType: 1, isHouseHolder: false } : undefined;
}

/** The account's membership or visit in this house; undefined when it has no access now. */
export const memberOf = (house: House | undefined, { id }: Account) =>
  house && (residentOf(house, id) ?? visitorIn(house, id));

/**
 * The house as this account may see it: an ordinary member gets the granted rooms and devices, and the scenes and
 * automations that use nothing else; an account without access gets none of them.
 */
export function seenBy(account: Account, house: House): House {
  const member = memberOf(house, account);
  if (member && member.memberType !== 2) return house;
  const { devices = [], rooms = [] } = member ?? {};
  const sees = ({ room, actions }: { room?: Room; actions: Action[] }): boolean =>
    (!room || rooms.includes(room.id)) &&
    actions.every((action) =>
      'device' in action
        ? devices.includes(action.device)
        : !('scene' in action) || house.scenes.every((scene) => scene.id !== action.scene || sees(scene)),
    );
  return narrowed(house, {
    rooms: house.rooms.filter(({ id }) => rooms.includes(id)),
    devices: house.devices.filter(({ id }) => devices.includes(id)),
    scenes: house.scenes.filter(sees),
    automations: house.automations.filter(sees),
  });
}

/** A house named by its id, which need not be the current one. */
export function houseOf(cloud: State, account: Account, id: unknown) {
  const house = find(cloud.houses, id);
  if (!house || !memberOf(house, account)) throw new Refusal('您不是该房屋的成员');
  return house;
}

export function staffOnly({ afterSales }: Account) {
  if (!afterSales) throw new Refusal('您不是售后人员');
}

export function housesByPhone(cloud: State, phone: unknown) {
  const customer = cloud.accounts.find((account) => account.phone === phone);
  return customer ? cloud.houses.filter((house) => memberOf(house, customer)) : [];
}

/** Refuses ordinary members, for changes that affect everybody in the house. */
export function managed(house: House, account: Account) {
  if (memberOf(house, account)?.memberType === 2) throw new Refusal('普通成员无法修改，请联系户主');
  return house;
}

/** Only the owner and administrators let others into the house: staff on a visit could let themselves in for good. */
export function hostOf(house: House, account: Account): Member {
  const host = residentOf(house, account.id);
  if (!host) throw new Refusal('该操作仅限房屋成员');
  managed(house, account);
  return host;
}

/** The same check as `hostOf`, for requests that let others in or show how to open the house. */
export function hosted(house: House, account: Account) {
  hostOf(house, account);
  return house;
}

/** Whether the account hears of this device. Everybody hears of unknown ids: parts of devices report under them. */
export function seesDevice(account: Account, id: unknown) {
  const member = memberOf(account.house, account);
  return (
    (member && member.memberType !== 2) ||
    member?.devices?.includes(Number(id)) ||
    !find(account.house?.devices ?? [], id)
  );
}

/**
 * When an account has lost access to its current house, another of its houses becomes current, preferably one that it
 * owns. Returns whether access was lost.
 */
export function moveOut(cloud: State, account: Account): boolean {
  const before = account.house;
  if (memberOf(before, account)) return false;
  const others = cloud.houses.filter((other) => memberOf(other, account));
  account.house = others.find((other) => memberOf(other, account)?.isHouseHolder) ?? others[0];
  return before !== undefined;
}

/** The account's other phones still show the previous house, and would now command the new one. */
export function enterHouse(cloud: State, account: Account, house: House | undefined, by?: string) {
  if (account.house === house) return;
  account.house = house;
  cloud.push(account, { type: 'change_house' }, by);
}

/** Tells the owner and administrators, who may have to grant rights, but not the phone `by` that added the member. */
export function welcome(cloud: State, house: House, joined: Account, by?: string) {
  const isLimited = house.members.some((each) => each.accountId === joined.id && each.memberType === 2);
  const message = `${joined.username}（${joined.phone}）已加入“${house.name}”${isLimited ? '，请为其分配权限' : ''}`;
  for (const each of cloud.accounts)
    if (each !== joined && each.house === house && residentOf(house, each.id)?.memberType === 1)
      cloud.push(each, { type: 'join_house', message }, by);
  tellManagers(house, '新成员', `${message}。`);
}

/** Tells everybody who has just lost access to their current house, except the phone `by` that caused it. */
export function showOut(cloud: State, house: House, by?: string) {
  for (const account of cloud.accounts)
    if (account.house === house && moveOut(cloud, account))
      cloud.push(account, { type: 'disabled_member' }, by);
}

/** Those who stay are told what stops working with the member, because it may be in use: a child's fingerprint, say. */
export const tellGone = (house: House, how: string) =>
  tellManagers(house, '成员离开', `${how}“${house.name}”，其添加的开门密码、卡片、指纹和分享已失效。`);

export function leaveHouse(cloud: State, account: Account, house: House, by: string) {
  house.members = house.members.filter(({ accountId }) => accountId !== account.id);
  tellGone(house, `${account.username}已离开`);
  showOut(cloud, house, by);
}

export function endHouse(cloud: State, house: House, by: string) {
  cloud.houses.splice(cloud.houses.indexOf(house), 1);
  house.members = [];
  showOut(cloud, house, by);
}

export function roomOf(house: House, id: unknown) {
  const room = find(house.rooms, id);
  if (!room) throw new Refusal('房间不存在');
  return room;
}

export function deviceOf(house: House, id: unknown) {
  const device = find(house.devices, id);
  if (!device) throw new Refusal('设备不存在');
  return device;
}

/** Returns the device only if it takes commands now. */
export function controlled(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (!device.online) throw new Refusal('设备已离线，暂时无法控制');
  if (device.locked) throw new Refusal('设备已锁定，请先解锁');
  return device;
}

export function sceneOf(house: House, id: unknown) {
  const scene = find(house.scenes, id);
  if (!scene) throw new Refusal('场景不存在');
  return scene;
}
