/*
 * Passes lamp commands on to the house and stores the colour temperature range a lamp may use.
 * Commands go through `command` with the account as their source, whereas the range is written
 * straight into the device's `extra`.
 */
import type { LampsApi } from '../../../src/contract/device/lamps';
import { handlers, Refusal } from '../handler';
import { command } from '../../world/control';
import { byApp } from '../../world/journal';
import { controlled, deviceOf } from '../../accounts/membership';

export const lampsHandlers = handlers<LampsApi>({
  '/device/control/lora': {
    needs: ['id', 'mode', 'bright', 'speed'],
    answer({ body: { id, mode, bright, speed }, house, account }) {
      command(house, controlled(house, id), { mode, bright, speed }, byApp(account));
    },
  },
  '/device/setDeviceProperties': {
    needs: ['deviceId', 'type', 'value'],
    answer({ body, house }) {
      const { extra } = deviceOf(house, body.deviceId);
      // '2700-6500' becomes 2700 and 6500. With '2700' alone, `max` is undefined, its comparisons
      // are false and the range is refused.
      const [min, max] = String(body.value).split('-').map(Number);
      if (body.type !== 1 || !('cctScope' in extra)) throw new Refusal('设备不支持该操作');
      if (!(min >= 1000 && min <= max && max <= 10000)) throw new Refusal('色温范围有误');
      extra.cctScope = `${min}-${max}`;
    },
  },
});
