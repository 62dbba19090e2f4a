import { GetdeviceRouter } from '../../navigation/deviceRouter';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import type { Navigation } from '../../navigation/useNavigation';
import { isSet } from '../../utils/json';

/** The row of a gateway's list as its panel takes it. */
export const asDevice = (device: GatewayChildRow) => ({
  ...device,
  deviceName: device.name,
  attributeTypeName: device.attributeTypeName ?? '',
  islock: isSet(device.islock),
  // Only a dimmer's is a level as panels know it: others say that they are on, or count from the other end.
  value: Number(device.type) === 2 ? device.value : undefined,
});

/** A device of a gateway opens in its panel; one without a panel, and a camera, in its settings. */
export function openPanelOf(device: GatewayChildRow, { push }: Navigation): void {
  const deviceData = asDevice(device);
  const route = GetdeviceRouter(deviceData.attributeTypeName);
  if (route && route !== 'Camera') push(route, { title: device.name, deviceData });
  else push('DeviceSetting', { deviceData, isFromManager: true });
}
