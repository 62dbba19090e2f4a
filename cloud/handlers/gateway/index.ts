/*
 * Merges the handler tables of the gateway subjects into one, keyed by request path; if two tables
 * held the same path, the one spread later would answer.
 */
import { daliHandlers } from './dali';
import { daliSettingHandlers } from './daliSetting';
import { gatewayHandlers } from './gateway';
import { gatewayDevicesHandlers } from './gatewayDevices';
import { gatewayLinksHandlers } from './gatewayLinks';
import { gatewaySettingHandlers } from './gatewaySetting';
import { relayGatewayHandlers } from './relayGateway';

export const gateway = {
  ...daliHandlers,
  ...daliSettingHandlers,
  ...gatewayHandlers,
  ...gatewayDevicesHandlers,
  ...gatewayLinksHandlers,
  ...gatewaySettingHandlers,
  ...relayGatewayHandlers,
};
