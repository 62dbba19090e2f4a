import { NotificationKeys } from '../config/constants';
import { eventBus } from './eventBus';

/** Makes all tabs start over and the push socket reconnect, because another house is the current one now. */
export function refreshAllInfos(houseName?: string): void {
  eventBus.emit(NotificationKeys.kOtherHouseNotification, houseName);
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  eventBus.emit(NotificationKeys.kSceneInfoNotification);
  eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
  eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);
}
