/*
 * Answers the requests that list, enter, add, edit and remove houses. A house named by id is first
 * resolved for the asking account with houseOf, and edits also pass through managed. Lists are
 * built for one account at a time, because its role and what it may see shape each record.
 */
import type { HouseApi, HouseListResult, HouseRecord } from '../../../src/contract/house/house';
import type { Account } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import {
  endHouse,
  enterHouse,
  houseOf,
  housesByPhone,
  leaveHouse,
  managed,
  memberOf,
  residentOf,
  seenBy,
  staffOnly,
} from '../../accounts/membership';
import type { State } from '../../accounts/state';
import type { House } from '../../world/house';
import { lookedAfter } from '../../world/members';

/**
 * The account must be a member of the house, since the result of memberOf is used unchecked;
 * housesOf filters for that first. Devices and rooms are counted in the house as passed in, which
 * is the account's own view from seenBy. Only members of type 1 get memberCount.
 */
function houseRecord(house: House, account: Account): HouseRecord {
  const { id, name, city, address, longitudeLatitude: location, remark, devices, rooms } = house;
  const { memberType, isHouseHolder } = memberOf(house, account)!;
  return {
    id,
    name,
    city,
    address,
    location,
    remark,
    memberType,
    householder: isHouseHolder,
    deviceCount: devices.length,
    roomCount: rooms.length,
    memberCount: memberType === 1 ? lookedAfter(house).length : undefined,
  };
}

/**
 * An account without a current house gets 0 as defaultHouse, so the field is a number either way.
 */
const housesOf = (cloud: State, account: Account): HouseListResult => ({
  defaultHouse: account.house?.id ?? 0,
  listhouse: cloud.houses
    .filter((house) => memberOf(house, account))
    .map((house) => houseRecord(seenBy(account, house), account)),
});

export const houseHandlers = handlers<HouseApi>({
  '/house/list': { answer: ({ cloud, account }) => housesOf(cloud, account) },
  '/house/list/phone': {
    answer({ body, cloud, account }) {
      const { phone = account.phone } = body;
      // A missing phone has already become the account's own, so the staff check applies only when
      // somebody else's houses are asked for. The result isn't used: staffOnly can stop the
      // request only by throwing.
      if (phone !== account.phone) staffOnly(account);
      return housesByPhone(cloud, phone).map(({ id, name }) => ({ id, name }));
    },
  },
  '/after/service/houses': {
    answer({ cloud, account }) {
      staffOnly(account);
      return housesOf(cloud, account);
    },
  },
  '/house/changeUpdate': {
    needs: ['id'],
    answer({ body, cloud, account, token }) {
      enterHouse(cloud, account, houseOf(cloud, account, body.id), token);
    },
  },
  '/house/del': {
    needs: ['id'],
    answer({ body, cloud, account, token }) {
      const house = houseOf(cloud, account, body.id);
      const resident = residentOf(house, account.id);
      // houseOf can also yield a house where the account is no resident. Such an account can't
      // leave by request; the message says that it drops out by itself once the work there ends.
      if (!resident) throw new Refusal('调试结束后将自动退出该房屋');
      // Only the holder gets past this line, so a resident who isn't the holder can't end the
      // house for the others.
      if (!resident.isHouseHolder) return leaveHouse(cloud, account, house, token);
      endHouse(cloud, house, token);
    },
  },
  '/house/add': {
    needs: ['name', 'city', 'address'],
    answer({ body: { id, name, city, address, location, remark }, cloud, account, token }) {
      // Blank text counts as missing: a city of ['', ' '] joins to ' ', which trims to nothing and
      // is refused. The check comes before cloud.build, so a refused request adds no house.
      if (![name, city.join(''), address].every((text) => text.trim())) throw new Refusal('房屋信息不完整');
      const house = id ? managed(houseOf(cloud, account, id), account) : cloud.build(name);
      Object.assign(house, { name, city, address, district: city.join('') });
      // Only a location or remark that is absent keeps the old value. An empty text isn't nullish,
      // so sending '' as remark clears it.
      house.longitudeLatitude = location ?? house.longitudeLatitude;
      house.remark = remark ?? house.remark;
      // An edit ends here; the steps below would enter the holder as a member a second time.
      if (id) return;
      house.members.push({ accountId: account.id, memberType: 1, isHouseHolder: true });
      // A current house takes precedence, so only an account without one moves into the new house.
      // The holder is already in the list of members at this point.
      enterHouse(cloud, account, account.house ?? house, token);
    },
  },
  '/house/get': {
    answer: ({ house: { id, name, city, address, longitudeLatitude, remark } }) => {
      return { id, name, city, address, longitudeLatitude, remark };
    },
  },
});
