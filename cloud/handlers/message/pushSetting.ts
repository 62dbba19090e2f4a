/*
 * Answers requests about what an account wants to be notified of: its general config, its kinds
 * and the devices it has muted. Everything is kept in the one object that wishesOf gives for the
 * account, and the handlers change that object in place. The device list joins this state with the
 * houses that the account belongs to, so a muted device shows up there with jpushStatus 0.
 */
import type { PushSettingApi } from '../../../src/contract/message/pushSetting';
import { handlers } from '../handler';
import { memberOf, seenBy } from '../../accounts/membership';
import { wishesOf } from '../../accounts/inbox';
import { pageOf } from '../../world/lists';
import { drawnAs, picture, place } from '../../world/records';

export const pushSettingHandlers = handlers<PushSettingApi>({
  '/message/getConfig_V2': { answer: ({ account }) => wishesOf(account).config },
  '/message/setConfig_V2': {
    answer({ body: { jpushSystematic, jpushAlarm, isDnd, dndTimeStart, dndTimeEnd }, account }) {
      const given = { jpushSystematic, jpushAlarm, isDnd, dndTimeStart, dndTimeEnd };
      // Fields that the request leaves out are undefined here and would erase stored values if
      // assigned. A request with only isDnd thus keeps the stored dndTimeStart, while values such
      // as 0 or an empty string do get through.
      const changes = Object.entries(given).filter(([, value]) => value !== undefined);
      Object.assign(wishesOf(account).config, Object.fromEntries(changes));
    },
  },
  '/device/relay1pList': {
    needs: ['page'],
    answer({ body: { houseId, page }, account, cloud, origin }) {
      // A houseId that is missing, 0 or not a number selects all houses of the account. Membership
      // is required in either case, so the id of someone else's house gives an empty list.
      const houses = cloud.houses.filter(
        (house) => memberOf(house, account) && (!Number(houseId) || house.id === Number(houseId)),
      );
      const devices = houses.flatMap((house) =>
        seenBy(account, house).devices.map((device) => ({ device, houseName: house.name })),
      );
      const { list = [], ...pages } = pageOf(devices, page);
      const { silent } = wishesOf(account);
      return {
        ...pages,
        list: list.map(({ device, houseName }) => ({
          deviceId: device.id,
          deviceName: device.name,
          houseName,
          ...place(device.room),
          dayImg: picture(origin, drawnAs(device), 'day'),
          nightImg: picture(origin, drawnAs(device), 'night'),
          jpushStatus: silent.has(device.id) ? 0 : 1,
        })),
      };
    },
  },
  '/device/deviceJpushStatus': {
    needs: ['deviceId', 'jpushStatus'],
    answer({ body: { deviceId, jpushStatus }, account }) {
      const { silent } = wishesOf(account);
      // The set holds the muted devices, so a device that isn't in it has notifications on. Ids
      // become numbers because a Set tells '12' from 12.
      if (Number(jpushStatus)) silent.delete(Number(deviceId));
      else silent.add(Number(deviceId));
    },
  },
  '/account/getJpushStatus': {
    answer: ({ account }) => ({ jpushStatus: wishesOf(account).kinds }),
  },
  '/account/jpushStatus': {
    needs: ['status'],
    answer({ body, account }) {
      wishesOf(account).kinds = body.status;
    },
  },
});
