/*
 * Reads and stores the settings of motion sensors. Input passes through small converters that turn
 * switches into 0 or 1 and check numbers against a maximum, while missing values stay undefined.
 * The results are merged into the record from `inductionOf`, which the detail request reads back.
 * The converters run before `Object.assign` writes, so a refused number leaves the stored settings
 * as they were.
 */
import type { DetectionSetting, InductionApi } from '../../../src/contract/device/induction';
import { controlled, deviceOf } from '../../accounts/membership';
import { inductionOf } from '../../world/sensing';
import { handlers, Refusal } from '../handler';

/** Keeps missing values undefined, where `Number(null)` would make them 0. */
const given = <Value, Read>(value: Value | null | undefined, read: (value: Value) => Read) =>
  value == null ? undefined : read(value);

const flag = (value: unknown) => given(value, (on) => (Number(on) ? 1 : 0));
const upTo = (most: number, value: unknown) =>
  given(value, (number) => {
    // The negated form also refuses NaN, since comparisons with it are false: 'abc' fails just
    // like 3600 with a maximum of 3599.
    if (!(Number(number) >= 0 && Number(number) <= most)) throw new Refusal('参数超出范围');
    return Number(number);
  });
const detectionOf = (setting: unknown) =>
  given(setting as DetectionSetting | null, ({ range, sensitive }) => ({
    range: upTo(450, range),
    sensitive: upTo(99, sensitive),
  }));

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
    answer({ body, house }) {
      // All members' apps read these settings, so only checked values are stored.
      Object.assign(inductionOf(controlled(house, body.deviceId)), {
        lightFlash: flag(body.lightFlash),
        lightOnOff: flag(body.lightOnOff),
        delayTime: upTo(3599, body.delayTime),
        sportDetection: detectionOf(body.sportDetection),
        staticDetection: detectionOf(body.staticDetection),
      });
    },
  },
  '/induction/light/flash': {
    needs: ['deviceId'],
    answer({ body: { deviceId, lightFlash, lightOnOff }, house }) {
      // Just one of the two switches is written, so the other keeps its stored value.
      const light =
        lightFlash === undefined ? { lightOnOff: flag(lightOnOff) } : { lightFlash: flag(lightFlash) };
      Object.assign(inductionOf(controlled(house, deviceId)), light);
    },
  },
});
