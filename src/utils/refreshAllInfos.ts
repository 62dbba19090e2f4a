import { NotificationKeys } from '../config/constants';
import { eventBus } from './eventBus';

/** What is in the house, and where, or what of it one may use, is no longer as it was: all tabs ask again. */
export function refreshLists(): void {
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  eventBus.emit(NotificationKeys.kSceneInfoNotification);
  eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
}

/** Everything that belongs to the current house may be another one's now. */
export function refreshAllInfos(): void {
  refreshLists();
  eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);
}
