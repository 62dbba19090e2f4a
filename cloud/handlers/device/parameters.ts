/*
 * Shows the adjustable parameters of two kinds of devices by joining the fixed descriptions in
 * `kinds/parameters` with the values in the device's state. `ofType` guards both requests, because
 * the descriptions name state fields that belong to one type.
 */
import type { ParametersApi } from '../../../src/contract/device/parameters';
import { handlers, Refusal } from '../handler';
import type { Device } from '../../world/house';
import { relayParameters, unitParameters } from '../../world/kinds/parameters';
import { deviceOf } from '../../accounts/membership';

function ofType(device: Device, type: Device['type']) {
  if (device.type !== type) throw new Refusal('该设备没有可配置的参数');
  return device.state;
}

export const parametersHandlers = handlers<ParametersApi>({
  '/device/getRelay1pInfo': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const state = ofType(deviceOf(house, body.deviceId), 'relay-1p');
      // Both parts are JSON text within the answer. `field` is the key into the state and is left
      // out of the descriptions; `type` links a value to its description.
      return {
        relay1pDefaultConfig: JSON.stringify(relayParameters.map(({ field, ...parameter }) => parameter)),
        relay1pConfig: JSON.stringify(
          relayParameters.map(({ type, field }) => ({ type, value: String(state[field]) })),
        ),
      };
    },
  },
  '/device/getOutAirConditionConfig': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const state = ofType(deviceOf(house, body.deviceId), 'out-air-condition');
      // `cmdText` and `cmdValue` run in parallel: the same index gives a choice's name and its
      // value.
      return unitParameters.map(({ key, text, values }) => ({
        key,
        text,
        cmdText: values.map(([name]) => name),
        cmdValue: values.map(([, value]) => value),
        currentValue: Number(state[key]),
      }));
    },
  },
});
