import { NotificationKeys } from '../config/constants';
import { eventBus } from './eventBus';

/** Everything that belongs to the current house may be another one's now: all tabs ask again. */
export function refreshAllInfos(): void {
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  eventBus.emit(NotificationKeys.kSceneInfoNotification);
  eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
  eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);
}
