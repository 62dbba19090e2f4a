/*
 * Answers with the bounds for a presence time and stores a device's voltage limits. The limits are
 * compared before the settings are touched, and equal values are refused as well.
 */
import type { LimitsApi } from '../../../src/contract/device/limits';
import { handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { settingsOf } from '../../world/settings';

export const limitsHandlers = handlers<LimitsApi>({
  '/device/getHumanTime': { answer: () => ({ minTime: 10, maxTime: 1800 }) },
  '/device/voltage': {
    needs: ['deviceid', 'minvoltage', 'maxvoltage'],
    answer({ body: { deviceid, status, minvoltage, maxvoltage }, house, account }) {
      if (minvoltage >= maxvoltage) throw new Refusal('过压值应高于欠压值');
      const settings = settingsOf(deviceOf(managed(house, account), deviceid));
      // Without a `status`, the stored switch stays as it was.
      Object.assign(settings, { minvoltage, maxvoltage, voltageStatus: status ?? settings.voltageStatus });
    },
  },
});
