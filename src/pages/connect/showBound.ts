import type { useNavigation } from '../../components/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../network/contract/call';
import type { WifiBindResult } from '../../network/contract/provisioning';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

const tellLists = () => eventBus.emit(NotificationKeys.kDeviceStatusNotification);

/** A device goes on to its room and name; a gateway ends in its list, with its settings on top. */
export function showBound(
  bound: WifiBindResult,
  { wifiDeviceType, deviceIcon }: { wifiDeviceType?: Id; deviceIcon?: string },
  { pop, push, replace }: ReturnType<typeof useNavigation>,
  isReplaced = false,
): void {
  if (String(wifiDeviceType) === '140') {
    const { id = '', name = '' } = bound;
    const getwayData = { ...bound, id, name };
    // This screen, the password and the guide.
    pop(3);
    push('GroupManageList', { getwayData, title: name, callBack: tellLists });
    push('GatewaySetting', { getwayData, callBack: tellLists });
  } else {
    (isReplaced ? replace : push)('WiFiSettingRoom', { deviceData: bound, deviceIcon });
  }
  tellLists();
  Toast.show('设备添加成功。');
}
