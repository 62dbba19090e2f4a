import type { Account } from './accounts';
import { Refusal } from './handler';
import type { State } from './state';
import { find, type House } from './world/house';

export const memberOf = (house: House | undefined, account: Account) =>
  house?.members.find(({ accountId }) => accountId === account.id);

/** A house named by its id, which need not be the current one. */
export function houseOf(cloud: State, account: Account, id: unknown) {
  const house = find(cloud.houses, id);
  if (!house || !memberOf(house, account)) throw new Refusal('您不是该房屋的成员');
  return house;
}

/** For what concerns everybody in the house. */
export function managed(house: House, account: Account) {
  if (memberOf(house, account)?.memberType === 2) throw new Refusal('普通成员无法修改，请联系户主');
  return house;
}

/** Whoever was at home in it finds themselves in another of their houses: in one that they own, if there is any. */
export function leaveHouse(cloud: State, account: Account, house: House) {
  house.members = house.members.filter(({ accountId }) => accountId !== account.id);
  if (account.house !== house) return;
  const others = cloud.houses.filter((other) => memberOf(other, account));
  account.house = others.find((other) => memberOf(other, account)?.isHouseHolder) ?? others[0];
}
