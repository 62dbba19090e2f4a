/*
 * Manages the caller's grants to an appliance maker: lists them, gives out a login address with a
 * ticket, and adds or removes the devices that belong to a grant. A grant keeps each device
 * together with its house, so cancelling also reaches devices in houses other than the current
 * one.
 */
import type { AuthorisationApi } from '../../../src/contract/account/authorisation';
import type { Account } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import { appliances, giveTicket, grantsOf } from '../../accounts/maker';
import { hosted } from '../../accounts/membership';
import { makerPath } from '../../pages/maker';
import { wholeOf } from '../../world/part';
import { addDevice, removeDevice } from '../../world/inventory';
import { timeText } from '../../world/time/periods';

function grantOf(account: Account, openUid: string) {
  const grant = grantsOf(account).find((each) => each.openUid === openUid);
  if (!grant) throw new Refusal('授权已取消');
  return grant;
}

export const authorisationHandlers = handlers<AuthorisationApi>({
  '/midea/userList': {
    answer: ({ account }) =>
      grantsOf(account).map(({ openUid, userName, at }) => ({
        openUid,
        userName,
        createTime: timeText(at, 5),
        deviceCount: appliances.length,
      })),
  },
  '/midea/getLoginUrl': {
    answer: ({ account, origin }) => `${origin}${makerPath}?ticket=${giveTicket(account)}`,
  },
  '/midea/syncDevice': {
    needs: ['openUid'],
    answer({ body, account, house: seen }) {
      const house = wholeOf(hosted(seen, account));
      const { devices } = grantOf(account, body.openUid);
      if (!house.rooms.length) throw new Refusal('请先为房屋添加房间');
      // A device counts only if this grant added it, the house still has it and its name is
      // unchanged. One that was deleted or renamed is therefore added again by the next sync.
      const isHere = (name: string) =>
        devices.some(({ device }) => house.devices.includes(device) && device.name === name);
      const added = appliances.filter((name) => !isHere(name));
      for (const name of added) {
        // Takes the first room whose name occurs in the appliance's name, so '客厅空调' would go to
        // '客厅'. Failing that, it takes the first room, which exists because of the check above.
        const room = house.rooms.find((each) => name.includes(each.name)) ?? house.rooms[0];
        devices.push({ house, device: addDevice(house, ['midea-air-condition', name, room.name]) });
      }
      return added.length;
    },
  },
  '/midea/cancelAuth': {
    needs: ['openUid'],
    answer({ body, account }) {
      const grant = grantOf(account, body.openUid);
      // Devices removed earlier are left out: of three with one already gone, two are removed and
      // the answer is 2.
      const left = grant.devices.filter(({ house, device }) => house.devices.includes(device));
      for (const { house, device } of left) removeDevice(house, device);
      grantsOf(account).splice(grantsOf(account).indexOf(grant), 1);
      return left.length;
    },
  },
});
