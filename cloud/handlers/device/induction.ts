import type { DetectionSetting, InductionApi } from '../../../src/contract/device/induction';
import { controlled, deviceOf } from '../../accounts/membership';
import { inductionOf } from '../../world/sensing';
import { handlers, Refusal } from '../handler';

const isSound = ({ range = 0, sensitive = 0 }: DetectionSetting) =>
  range >= 0 && range <= 450 && sensitive >= 0 && sensitive <= 99;

export const inductionHandlers = handlers<InductionApi>({
  '/induction/device/detail': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const device = deviceOf(house, body.deviceId);
      return { ...device.state, ...inductionOf(device) };
    },
  },
  '/induction/config/save': {
    needs: ['deviceId'],
    answer({ body: { deviceId, luxLevel, ...settings }, house }) {
      const { sportDetection, staticDetection } = settings;
      if (![sportDetection, staticDetection].every((each) => isSound(each ?? {})))
        throw new Refusal('参数超出范围');
      const kept = inductionOf(controlled(house, deviceId));
      // What doesn't come back is no longer set.
      for (const name of Object.keys(kept)) delete kept[name];
      Object.assign(kept, settings);
    },
  },
  '/induction/light/flash': {
    needs: ['deviceId'],
    answer({ body: { deviceId, ...lights }, house }) {
      Object.assign(inductionOf(controlled(house, deviceId)), lights);
    },
  },
});
