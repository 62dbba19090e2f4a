import { NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { eventBus } from '../utils/eventBus';
import { Alert, Toast } from '../utils/overlays';
import { callCloud } from './callCloud';
import { UserTokenStore } from './userTokenStore';

/**
 * The phone forgets the account whether or not the cloud can be told, and does so first: what else is being asked for
 * must not be refused with a reason.
 */
export async function signOut(): Promise<void> {
  const told = callCloud('logout', {}, { quiet: true, spinner: true, timeout: 3 });
  await UserTokenStore.remove();
  await told;
  eventBus.emit(NotificationKeys.kLogoutNotification);
}

/** For good. The phone then forgets it as after a sign-out; a refusal changes nothing. */
export async function closeAccount(): Promise<void> {
  const answer = await callCloud('cancellation', {}, { quiet: true, spinner: true });
  if (answer.ok) {
    Toast.show('账号已注销');
    await UserTokenStore.remove();
    eventBus.emit(NotificationKeys.kLogoutNotification);
  } else if (answer.code !== NetParams.networkBreak) await Alert.tell(answer.msg, '知道了');
}
