/*
 * Checks which screen a gateway record leads to, and which params go with it. The push is a bare
 * mock, so the route is read from its last call and no screen is rendered.
 */
import { expect, test, vi } from 'vitest';
import type { Navigation } from '../../navigation/useNavigation';
import { openGateway } from './openGateway';

const page = 'https://cloud/h5Index';

// Some rows fit more than one rule and so pin their order: an h5Url wins over the type name, and
// multi-function4-gateway wins over a wifi_panel_led panel. The name multi-function-io-gateway2
// must not pass for multi-function-io-gateway.
test.each([
  [{ attributeTypename: 'multi-function4-gateway', h5Url: page }, 'BleConfigWebPage', ['url']],
  [
    { attributeTypename: 'multi-function4-gateway', panelType: 'wifi_panel_led' },
    'MultiFunctionRelay',
    ['callBack'],
  ],
  [
    { attributeTypename: 'dali-gateway', panelType: 'wifi_panel_led' },
    'WifiPanelButtonList',
    ['showSetting', 'callBack'],
  ],
  [{ attributeTypename: 'multi-function-io-gateway' }, 'MultiGateway', ['callBack']],
  [{ attributeTypename: 'multi-function-io-gateway2' }, 'GroupManageList', ['attributeType', 'callBack']],
  [{ attributeTypename: 'instruction-protocol-gateway' }, 'ProtocolControlList', ['attributeType']],
  [{ attributeTypename: 'ble-remote-controller-gateway-2' }, 'ProtocolerList', ['attributeType']],
  [{ attributeTypename: 'dali-gateway-2' }, 'DaliHome', ['callBack']],
  [{ attributeTypename: 'panel-gateway-3' }, 'PanelGatewayList', ['attributeType']],
  [{ attributeTypename: 'wifi-panel-gateway' }, 'GroupManageList', ['attributeType', 'callBack']],
  [{}, 'GroupManageList', ['attributeType', 'callBack']],
])('%o opens %s', (kind, route, more) => {
  const push = vi.fn();
  const gateway = { id: 7, name: '网关', ...kind };
  openGateway({ push } as unknown as Navigation, gateway, vi.fn());
  const [opened, params] = push.mock.lastCall!;
  expect(opened).toBe(route);
  // Compares the keys in order, so title and getwayData have to come first.
  expect(Object.keys(params)).toEqual(route === 'BleConfigWebPage' ? more : ['title', 'getwayData', ...more]);
});
