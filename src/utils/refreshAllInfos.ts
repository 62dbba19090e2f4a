import { NotificationKeys } from '../config/constants';
import { eventBus } from './eventBus';

/** Makes all tabs reload and the push socket reconnect, because the current house may be another one now. */
export function refreshAllInfos(): void {
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  eventBus.emit(NotificationKeys.kSceneInfoNotification);
  eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
  eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);
}
