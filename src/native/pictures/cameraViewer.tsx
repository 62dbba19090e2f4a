/*
 * Hands a camera's credentials to the platform's native viewer, or shows a toast if that module is
 * missing.
 */
import { NativeModules } from 'react-native';
import { NetParams } from '../../config/environment';
import type { CameraRecord } from '../../contract/device/device';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { isIOS } from '../platform';

/** Opens the live picture of a camera. */
export function openCameraView(camera: CameraRecord, isDark: boolean): void {
  const { TevoCameraRNUtils, TevoCameraAndRNUtils } = NativeModules;
  const viewer = isIOS ? TevoCameraRNUtils : TevoCameraAndRNUtils;
  if (!viewer) return Toast.show('当前版本暂不支持查看监控');
  const { serialNumber, ysAppKey, ysAccessToken, cameraNo, deviceName } = camera;
  // The viewer's channels start at 1: a missing `cameraNo` gives 1, and 2 or "2" gives 3.
  const channel = (numberOf(cameraNo) ?? 0) + 1;
  // The last parameter differs by platform: the dark mode flag on iPhones, the server's base URL
  // on Android.
  const last = isIOS ? isDark : NetParams.baseUrl;
  viewer.openCameraView(serialNumber, ysAppKey, ysAccessToken, channel, deviceName || '视频监控', last);
}
