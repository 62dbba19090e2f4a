import type { Navigation } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import type { Id } from '../../../contract/call';
import type { WifiBindResult } from '../../../contract/connectWifi/provisioning';
import { eventBus } from '../../../utils/eventBus';
import { Toast } from '../../../utils/overlays';

const tellLists = () => eventBus.emit(NotificationKeys.kDeviceStatusNotification);

/**
 * After binding, a device goes on to its room and name; a gateway opens its devices, with its settings on top. Without
 * an id nothing could be saved: the steps just close, and the device is listed without a room.
 */
export function showBound(
  bound: WifiBindResult,
  { wifiDeviceType, deviceIcon }: { wifiDeviceType?: Id; deviceIcon?: string },
  { closeWith, push, replace }: Pick<Navigation, 'closeWith' | 'push' | 'replace'>,
  isReplaced = false,
): void {
  const { id, name = '', deviceId } = bound;
  const isGateway = String(wifiDeviceType) === '140';
  if (deviceId && !isGateway)
    (isReplaced ? replace : push)('WiFiSettingRoom', { deviceData: bound, deviceIcon });
  else closeWith('WiFiGuide');
  if (id && isGateway) {
    const getwayData = { ...bound, id, name };
    push('GroupManageList', { getwayData, title: name, callBack: tellLists });
    push('GatewaySetting', { getwayData, callBack: tellLists });
  }
  tellLists();
  Toast.show('设备添加成功。');
}
