import { NotificationKeys } from '../config/constants';
import { eventBus } from '../utils/eventBus';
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
