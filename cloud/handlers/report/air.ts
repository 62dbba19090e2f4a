/*
 * Connects the air quality requests with the house's measurements. Charts and indicator settings
 * are read, while the chosen detector, the shown monitors and the ranges are stored in the object
 * that airOf gives for a house. Some requests name the house by id, which houseOf resolves for the
 * account; others use the current house. Each write goes through managed before it reaches airOf.
 */
import type { AirApi } from '../../../src/contract/report/air';
import { handlers, Refusal } from '../handler';
import { houseOf, managed, seenBy } from '../../accounts/membership';
import { airChart, airConfig, airOf, detectors, indicatorByType, monitors } from '../../world/measures/air';
import { find } from '../../world/house';

export const airHandlers = handlers<AirApi>({
  '/house/airQualityChart': {
    needs: ['id', 'type'],
    answer: ({ body, account, cloud, origin }) =>
      airChart(seenBy(account, houseOf(cloud, account, body.id)), body, origin),
  },
  '/house/homePageDevice': {
    needs: ['id', 'deviceId'],
    answer({ body, account, cloud }) {
      const house = managed(houseOf(cloud, account, body.id), account);
      // Searches only the house's air detectors, so the id of any other device is refused.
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
      // An empty list passes and leaves no monitor chosen; three or more are refused.
      if (body.configs.length > 2) throw new Refusal('最多只能选择两个属性');
      // Replaces the whole selection and keeps just the key of each config.
      airOf(managed(houseOf(cloud, account, body.houseId), account)).monitors = body.configs.map(
        ({ key }) => key,
      );
    },
  },
  '/house/airQuality/config': {
    needs: ['type'],
    answer({ body, house }) {
      // The type may arrive as text, so it is made a number before the lookup.
      const config = airConfig(house, Number(body.type));
      if (!config) throw new Refusal('暂不支持该指标');
      return config;
    },
  },
  '/house/airQuality/save': {
    needs: ['id', 'min'],
    answer({ body, account, house }) {
      // The result is a pair whose first element is the name under which the range is stored.
      const found = indicatorByType(body.id);
      if (!found) throw new Refusal('暂不支持该指标');
      // A maximum that is absent, not numeric or 0 is stored as undefined. A request with min "35"
      // and no max gives min 35 and max undefined.
      airOf(managed(house, account)).ranges[found[0]] = {
        min: Number(body.min),
        max: Number(body.max) || undefined,
      };
    },
  },
});
