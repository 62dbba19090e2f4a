/*
 * Decides where a tap on a device leads. A lock is asked about before anything else; after that
 * the route for the device's type decides, with the settings page as the fallback.
 */
import { GetdeviceRouter } from '../../navigation/deviceRouter';
import { openCameraView } from '../../native/pictures/cameraViewer';
import type { DeviceRecord } from '../../contract/device/device';
import { Alert } from '../../utils/overlays';
import type { Navigation } from '../../navigation/useNavigation';

/** Opens a device's panel, or its settings if it has no panel or is locked. */
export async function openDevice(
  device: DeviceRecord,
  { navigate, push }: Navigation,
  isDark: boolean,
): Promise<void> {
  const settings = { deviceData: device, isFromManager: true };
  if (device.islock) {
    const buttons = [{ text: '去解锁', primary: true }, { text: '取消' }];
    const choice = await Alert.open({ title: '提示', message: '该设备被锁定,是否去解锁?', buttons });
    // Only the first button goes on. Any other outcome leaves the user on the page.
    if (choice === 0) navigate('DeviceSetting', settings);
    return;
  }
  const route = GetdeviceRouter(device.attributeTypeName);
  if (route === 'Camera') {
    // Cameras open in the native viewer instead of a route, which needs `cameraInfo`.
    if (device.cameraInfo) openCameraView(device.cameraInfo, isDark);
    else navigate('DeviceSetting', settings);
  } else if (route) {
    push(route, { title: device.deviceName, deviceData: device });
  } else {
    push('DeviceSetting', settings);
  }
}
