import type { DetectionSetting, InductionApi, InductionDetail } from '../../../src/contract/device/induction';
import { controlled, deviceOf } from '../../accounts/membership';
import { inductionOf } from '../../world/sensing';
import { handlers, Refusal } from '../handler';

const isUpTo = (most: number, value: number | null = 0) => Number(value) >= 0 && Number(value) <= most;
const isSound = (detection?: DetectionSetting | null) =>
  isUpTo(450, detection?.range) && isUpTo(99, detection?.sensitive);

export const inductionHandlers = handlers<InductionApi>({
  '/induction/device/detail': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const device = deviceOf(house, body.deviceId);
      return { ...inductionOf(device), ...device.state };
    },
  },
  '/induction/config/save': {
    needs: ['deviceId'],
    answer({ body: { deviceId, ...settings }, house }) {
      const { sportDetection, staticDetection, delayTime }: InductionDetail = settings;
      if (!isSound(sportDetection) || !isSound(staticDetection) || !isUpTo(3599, delayTime))
        throw new Refusal('参数超出范围');
      const kept = inductionOf(controlled(house, deviceId));
      // What doesn't come back is no longer set.
      for (const name of Object.keys(kept)) delete kept[name];
      Object.assign(kept, settings);
    },
  },
  '/induction/light/flash': {
    needs: ['deviceId'],
    answer({ body: { deviceId, lightFlash, lightOnOff }, house }) {
      const light = lightFlash === undefined ? { lightOnOff } : { lightFlash };
      Object.assign(inductionOf(controlled(house, deviceId)), light);
    },
  },
});
