import { devices } from '../cloud/world/demo/devices';
import { GetdeviceRouter } from '../src/navigation/deviceRouter';
import type { ParamsOf, RouteName } from '../src/navigation/routes';

const idOf = (type: string) => 1001 + devices.findIndex((device) => device[0] === type);
const panel = (attributeTypeName: string) => ({
  deviceData: { deviceId: idOf(attributeTypeName), attributeTypeName },
});
const wired = 'switch_control_panel';

/**
 * What a screen is opened with when every screen is tried: a line here, where the common values below say too little
 * or something else.
 */
const own: { [Name in RouteName]?: Partial<ParamsOf<Name>> } = {
  AssociateGatewayList: { serialNumber: 'WP4_20261107_A0C9E4' },
  AddAssociate: { serialNumber: 'WP4_20261107_A0C9E4' },
  Setting_ParamsSetting: { deviceData: { id: idOf('relay-1p'), attributeTypeName: 'relay-1p' } },
  VXMusicAuthorize: { deviceId: idOf('iot_background_music') },
  UnbindGateway: { type: 3, ids: [1], deviceData: [{ deviceId: 1001, deviceName: '客厅双色温筒灯' }] },
  PanelConfig: panel(wired),
  SwitchPanelButtonConfig: panel(wired),
  LedButtonSetting: panel('led_control_panel'),
  PanelRGBSetting: { deviceId: idOf(wired), attributeType: wired },
  THubPanel: panel('iot-wifi-switch-panel'),
};

/** Gateways are numbered after the devices. */
const gateway = { id: 1001 + devices.length, name: '网关' };

/** Whatever a screen may want to know; a panel gets a device of its own kind. */
export function paramsFor(name: RouteName): object {
  const kind = devices.findIndex(([type]) => GetdeviceRouter(type) === name);
  const index = Math.max(kind, 0);
  const [attributeTypeName, deviceName] = devices[index];
  const deviceId = 1001 + index;
  return {
    title: deviceName,
    name: deviceName,
    type: 1,
    url: 'about:blank',
    searchType: 'Device',
    id: 1,
    houseId: 1,
    roomId: 1001,
    sceneId: 1001,
    controlId: gateway.id,
    getwayId: gateway.id,
    getwayData: gateway,
    deviceId,
    businessId: deviceId,
    deviceData: { id: deviceId, deviceId, deviceName, attributeTypeName, controllerStatus: 1 },
    ...own[name],
  };
}
