import { NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { eventBus } from '../utils/eventBus';
import { Alert, Toast } from '../utils/overlays';
import { callCloud } from './callCloud';
import { UserTokenStore } from './userTokenStore';

/**
 * Forgets the token before the cloud has answered, and even if it can't be reached: other requests under way would
 * otherwise tell the person that they were refused.
 */
export async function signOut(): Promise<void> {
  const told = callCloud('logout', {}, { quiet: true, spinner: true, timeout: 3 });
  await UserTokenStore.remove();
  await told;
  eventBus.emit(NotificationKeys.kLogoutNotification);
}

/** Deletes the account for good, and signs out. A refusal changes nothing. */
export async function closeAccount(): Promise<void> {
  const answer = await callCloud('cancellation', {}, { quiet: true, spinner: true });
  if (answer.ok) {
    Toast.show('账号已注销');
    await UserTokenStore.remove();
    eventBus.emit(NotificationKeys.kLogoutNotification);
  } else if (answer.code !== NetParams.networkBreak) await Alert.tell(answer.msg, '知道了');
}
