import { GetdeviceRouter } from '../../navigation/deviceRouter';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import type { Navigation } from '../../navigation/useNavigation';

/** A device of a gateway opens in its panel; one without a panel, and a camera, in its settings. */
export function openPanelOf(device: GatewayChildRow, { push }: Navigation): void {
  const { name, attributeTypeName = '' } = device;
  const deviceData = {
    ...device,
    deviceName: name,
    attributeTypeName,
    islock: Boolean(Number(device.islock)),
    // Only a dimmer's is a level as panels know it: others say that they are on, or count from the other end.
    value: Number(device.type) === 2 ? device.value : undefined,
  };
  const route = GetdeviceRouter(attributeTypeName);
  if (route && route !== 'Camera') push(route, { title: name, deviceData });
  else push('DeviceSetting', { deviceData, isFromManager: true });
}
