import type { HomeApi } from '../../../src/contract/house/home';
import { handlers, Refusal } from '../handler';
import { houseOf, managed, memberOf, seenBy } from '../../accounts/membership';
import {
  airChart,
  airConfig,
  airOf,
  detectors,
  indicatorByType,
  monitors,
  readings,
} from '../../world/measures/air';
import { runScene } from '../../world/control';
import {
  energyOverview,
  energyRanking,
  energyReport,
  energyToday,
  energyTotal,
  monthReport,
  powerNow,
  priceOf,
} from '../../world/measures/energy';
import { find, type House } from '../../world/house';
import { byApp } from '../../world/journal';
import { categoryCounts, filterDevices, filterScenes, pageOf } from '../../world/lists';
import { skies, weatherAt } from '../../world/measures/outdoors';
import { deviceRecord, picture, sceneRecord, smartRecord } from '../../world/records';

/** Told once, and again for a moment in case that the app asks twice while it starts. */
function reportDue(house: House) {
  const report = energyReport(house);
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
      const lastMonth = new Date(new Date(house.cloud.now()).setDate(0)).getMonth() + 1;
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
  '/account/homeOwnerFeedback': {
    needs: ['result'],
    answer({ body, account, cloud }) {
      if (!Number(body.result)) return;
      const others = cloud.houses.filter((house) => house !== account.house);
      account.house = others.findLast((house) => memberOf(house, account)?.isHouseHolder) ?? account.house;
    },
  },
  '/house/get': {
    answer: ({ house: { id, name, city, address, longitudeLatitude, remark } }) => {
      return { id, name, city, address, longitudeLatitude, remark };
    },
  },

  '/home/infoTop10Favorite': {
    needs: ['type'],
    answer({ body, house, origin }) {
      const among = <Row extends { id: number }>(rows: Row[]) =>
        house.favourites[body.type].flatMap((id) => find(rows, id) ?? []);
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
      return among(devices).map((row) => deviceRecord(house, row, origin));
    },
  },
  '/favorite/add': {
    needs: ['ids', 'type', 'isAdd'],
    answer({ body: { ids, type, isAdd }, house }) {
      const rows = { 1: house.devices, 2: house.scenes, 3: house.automations }[type];
      if (!find<{ id: number }>(rows, ids)) throw new Refusal('收藏的内容不存在');
      const others = house.favourites[type].filter((id) => id !== Number(ids));
      house.favourites[type] = isAdd ? [...others, Number(ids)] : others;
    },
  },
  '/device/naturalClassification': { answer: ({ body, house }) => categoryCounts(house, body) },

  '/scene/updateStatus': {
    needs: ['id', 'status'],
    answer({ body, house, account }) {
      const scene = find(house.scenes, body.id);
      if (!scene) throw new Refusal('场景不存在');
      if (!scene.actions.length) throw new Refusal('该场景暂无设备');
      runScene(house, scene, byApp(account));
    },
  },
  '/scene/list_v3': {
    answer({ body: { page, sceneName, ...place }, house, origin }) {
      const scenes = filterScenes(house, { name: sceneName, ...place });
      const rows = scenes.map((scene) => sceneRecord(house, scene, origin));
      return pageOf(rows, page, 10);
    },
  },
  '/intelligent/activitedOrInactivate': {
    needs: ['intelligentId', 'activited'],
    answer({ body, house }) {
      const automation = find(house.automations, body.intelligentId);
      if (!automation) throw new Refusal('智能不存在');
      automation.active = Boolean(Number(body.activited));
    },
  },

  '/house/energyTotal': {
    needs: ['id'],
    answer: ({ body, account, cloud }) => energyTotal(houseOf(cloud, account, body.id), body),
  },
  '/house/energyTotalRanking': {
    needs: ['id', 'ranking'],
    answer: ({ body, account, cloud }) => ({
      list: energyRanking(seenBy(account, houseOf(cloud, account, body.id)), body, body.ranking),
    }),
  },
  '/house/monthEnergyReport': {
    needs: ['houseId'],
    answer: ({ body, account, cloud, origin }) =>
      monthReport(seenBy(account, houseOf(cloud, account, body.houseId)), origin),
  },
  '/account/energy': { needs: ['type'], answer: ({ body, house }) => energyOverview(house, body.type) },
  '/house/electrodetails': {
    answer: ({ house }) => ({ maxPrice: priceOf(house).max, minPrice: priceOf(house).min }),
  },
  '/house/electrovalence': {
    needs: ['maxPrice', 'minPrice'],
    answer({ body, account, house }) {
      const price = priceOf(managed(house, account));
      Object.assign(price, { max: Number(body.maxPrice), min: Number(body.minPrice) });
    },
  },

  '/house/airQualityChart': {
    needs: ['id', 'type'],
    answer: ({ body, account, cloud, origin }) =>
      airChart(seenBy(account, houseOf(cloud, account, body.id)), body, origin),
  },
  '/house/homePageDevice': {
    needs: ['id', 'deviceId'],
    answer({ body, account, cloud }) {
      const house = managed(houseOf(cloud, account, body.id), account);
      const detector = find(detectors(house), body.deviceId);
      if (!detector) throw new Refusal('空气检测设备不存在');
      airOf(house).detector = detector.id;
    },
  },
  '/house/monitor/query': {
    needs: ['type', 'houseId'],
    answer: () => monitors.map(({ name, value }) => ({ name, value })),
  },
  '/house/monitor/edit': {
    needs: ['configs', 'houseId'],
    answer({ body, account, cloud }) {
      if (body.configs.length > 2) throw new Refusal('最多只能选择两个属性');
      airOf(managed(houseOf(cloud, account, body.houseId), account)).monitors = body.configs.map(
        ({ key }) => key,
      );
    },
  },
  '/house/airQuality/config': {
    needs: ['type'],
    answer({ body, house }) {
      const config = airConfig(house, Number(body.type));
      if (!config) throw new Refusal('暂不支持该指标');
      return config;
    },
  },
  '/house/airQuality/save': {
    needs: ['id', 'min'],
    answer({ body, account, house }) {
      const found = indicatorByType(body.id);
      if (!found) throw new Refusal('暂不支持该指标');
      airOf(managed(house, account)).ranges[found[0]] = {
        min: Number(body.min),
        max: Number(body.max) || undefined,
      };
    },
  },
});
