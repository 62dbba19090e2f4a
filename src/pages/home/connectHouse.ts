import { LocalStorageKeys, NotificationKeys } from '../../config/constants';
import { takeIntents } from '../../native/notices/intents';
import { keyValueStore } from '../../native/keyValueStore';
import { isIOS } from '../../native/platform';
import { UserTokenStore } from '../../network/userTokenStore';
import { WebsocketClient } from '../../network/websocketClient';
import { eventBus } from '../../utils/eventBus';
import { openShortcut } from './houseActions';
import type { OutsideWays } from './outsideWays';
import { dispatchPush, type Dashboard } from './pushDispatch';

/** Tells a new person, once, that the cloud has made a first house for them. */
async function checkLocalTokenInfo(showNewHouseAlert: () => void) {
  void keyValueStore.setItem(LocalStorageKeys.kPrivacyProtocol, 'true');
  const record = await UserTokenStore.get();
  if (!record?.isNewHouse) return;
  showNewHouseAlert();
  await UserTokenStore.save({ ...record, isNewHouse: false });
}

/**
 * Joins the Home tab, which stays as long as somebody is signed in, to what comes from outside: pushed messages and
 * what the person asked the phone for. Returns the function that ends it.
 */
export function connectHouse(ways: OutsideWays, dashboard: Dashboard): () => void {
  const socket = new WebsocketClient((data) => dispatchPush(data, dashboard));
  const open = () => socket.open();
  const close = () => socket.close();
  open();
  void checkLocalTokenInfo(dashboard.showNewHouseAlert);
  const ends = [
    close,
    eventBus.on(NotificationKeys.kWebsocketReconnectNotification, open),
    eventBus.on(NotificationKeys.kWebsocketCloseNotification, close),
    eventBus.on(NotificationKeys.kEnterVoiceSetting, () =>
      ways.navigate('VoiceSetting', { fromVoicePop: true }),
    ),
    eventBus.on(NotificationKeys.kJpushMessageNotification, () => ways.switchTab('User', 'Message')),
    eventBus.on(NotificationKeys.kRNShortCutsNotification, (event) => isIOS && openShortcut(ways, event)),
    takeIntents(),
  ];
  return () => ends.forEach((end) => end());
}
