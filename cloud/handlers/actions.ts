/*
 * Answers with the attributes of one device, which is looked up by its id through the request's
 * house.
 */
import type { ActionsApi } from '../../src/network/contract/actions';
import { handlers } from '../handler';
import { attributesOf } from '../world/attributes';
import { deviceOf } from './device';

export const actionsHandlers = handlers<ActionsApi>({
  '/intelligent/getExecuteByDeviceId': {
    needs: ['deviceId'],
    answer: ({ body, house }) => attributesOf(deviceOf(house, body.deviceId)),
  },
});
