/*
 * Gathers what the home page shows: the summary of the house, its counts and the favourites. The
 * first two handlers start from `account.house`, because reading the request's `house` would
 * refuse an account without one, and these answer it with no result. Favourites are lists of ids,
 * one per type, in the order they were added; one handler turns them into records and the other
 * rewrites them.
 */
import type { HomeApi } from '../../../src/contract/house/home';
import { handlers, Refusal } from '../handler';
import { seenBy } from '../../accounts/membership';
import { airOf, monitors, readings } from '../../world/measures/air';
import { energyReport, energyToday, powerNow } from '../../world/measures/energy';
import { trustOf } from '../../pages/cameras';
import { find, type House } from '../../world/house';
import { filterDevices } from '../../world/lists';
import { skies, weatherAt } from '../../world/measures/outdoors';
import { deviceRecord, picture, sceneRecord, smartRecord } from '../../world/records';

/** A report is due once, and for another 10 seconds because the app may ask twice while it starts. */
function reportDue(house: House) {
  const report = energyReport(house);
  // Cleared later instead of at once, so this call and a repeat within the window both still
  // return true.
  if (report.isDue) house.cloud.after(10_000, () => void (report.isDue = false));
  return report.isDue;
}

export const homeHandlers = handlers<HomeApi>({
  '/home/houseInfo': {
    answer({ account, origin }) {
      const house = account.house && seenBy(account, account.house);
      if (!house) return undefined;
      const air = airOf(house);
      const detector = find(house.devices, air.detector);
      const { sky, temperature } = weatherAt(house);
      // Day 0 is the last day of the month before, and `getMonth` counts from 0. On 15 March this
      // gives February, 1 + 1 = 2; in January it gives 12, with no special case for the year.
      const lastMonth = new Date(new Date(house.cloud.now()).setDate(0)).getMonth() + 1;
      // Without a detector, the readings, their list and the room stay undefined; without a
      // district, so does the weather.
      return {
        id: house.id,
        name: house.name,
        status: detector && JSON.stringify(readings(detector)),
        monitorConfigList: detector && monitors.filter(({ value }) => air.monitors.includes(value)),
        homePageDeviceRoom: detector?.room.name,
        district: house.district,
        weather: house.district && sky,
        temperature,
        weatherIconDay: picture(origin, `weather/${skies[sky]}`, 'day'),
        weatherIconNight: picture(origin, `weather/${skies[sky]}`, 'night'),
        totalEnergyDay: energyToday(house),
        quantity: powerNow(house),
        cameraCount: house.devices.filter(({ type }) => type === 'camera').length,
        hasEnergyPush: reportDue(house),
        energyPushTitle: `${lastMonth}月用电报告出来啦`,
        alert: [],
      };
    },
  },
  '/home/extend': {
    answer({ account }) {
      const house = account.house && seenBy(account, account.house);
      return house && { sceneCount: house.scenes.length, intelligentCount: house.automations.length };
    },
  },

  '/home/infoTop10Favorite': {
    needs: ['type'],
    answer({ body, house, account, origin }) {
      // Walks the favourites and not the rows, which keeps the order of adding. Favourites 7, 3, 9
      // with only rows 3 and 7 give 7, 3: ids without a row are dropped.
      const among = <Row extends { id: number }>(rows: Row[]) =>
        house.favourites[body.type].flatMap((id) => find(rows, id) ?? []);
      // With no room asked for, everything passes, even what has no room; otherwise things without
      // a room drop out.
      const inRoom = (room?: { id: number }) => !body.roomId || room?.id === Number(body.roomId);
      if (Number(body.type) === 2) {
        return among(house.scenes.filter(({ room }) => inRoom(room))).map((row) =>
          sceneRecord(house, row, origin),
        );
      }
      if (Number(body.type) === 3) {
        return among(house.automations.filter(({ room }) => inRoom(room))).map((row) =>
          smartRecord(house, row, origin),
        );
      }
      const devices = filterDevices(house, { roomId: body.roomId, codes: body.naturalClassification });
      return among(devices).map((row) => deviceRecord(house, row, origin, trustOf(account).key));
    },
  },
  '/favorite/add': {
    needs: ['ids', 'type', 'isAdd'],
    answer({ body: { ids, type, isAdd }, house }) {
      const rows = { 1: house.devices, 2: house.scenes, 3: house.automations }[type];
      if (!find<{ id: number }>(rows, ids)) throw new Refusal('收藏的内容不存在');
      // Taking the id out first prevents duplicates: adding 9 to 4, 9, 6 gives 4, 6, 9. Removing
      // one that isn't there changes nothing.
      const others = house.favourites[type].filter((id) => id !== Number(ids));
      house.favourites[type] = isAdd ? [...others, Number(ids)] : others;
    },
  },
});
