import { GetdeviceRouter } from '../../config/deviceRouter';
import type { GatewayDevice } from '../../network/contract/gatewayDevices';
import type { Navigation } from '../useNavigation';

/** A device of a gateway opens in its panel; one without a panel, and a camera, in its settings. */
export function openPanelOf(device: GatewayDevice, { push }: Navigation): void {
  const { name, attributeTypeName = '' } = device;
  const deviceData = {
    ...device,
    deviceName: name,
    attributeTypeName,
    islock: Boolean(Number(device.islock)),
    // Here it may only say that the device is on, or count a shade's way from its other end.
    value: undefined,
  };
  const route = GetdeviceRouter(attributeTypeName);
  if (route && route !== 'Camera') push(route, { title: name, deviceData });
  else push('DeviceSetting', { deviceData, isFromManager: true });
}
