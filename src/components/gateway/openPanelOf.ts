import { GetdeviceRouter } from '../../navigation/deviceRouter';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import type { Navigation } from '../../navigation/useNavigation';
import { isSet } from '../../utils/json';

/** Converts a row of a gateway's list to the device record that panels take. */
export const asDevice = (device: GatewayChildRow) => ({
  ...device,
  deviceName: device.name,
  attributeTypeName: device.attributeTypeName ?? '',
  islock: isSet(device.islock),
  // Only dimmers report a level as panels expect it. Others report on or off, or count in the opposite direction.
  value: Number(device.type) === 2 ? device.value : undefined,
});

/** Opens the panel of a gateway's device, or its settings if it has no panel or is a camera. */
export function openPanelOf(device: GatewayChildRow, { push }: Navigation): void {
  const deviceData = asDevice(device);
  const route = GetdeviceRouter(deviceData.attributeTypeName);
  if (route && route !== 'Camera') push(route, { title: device.name, deviceData });
  else push('DeviceSetting', { deviceData, isFromManager: true });
}
