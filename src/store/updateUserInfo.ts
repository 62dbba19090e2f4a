import { NotificationKeys } from '../config/constants';
import { callCloud } from '../network/callCloud';
import type { UserInfo } from '../network/contract/account';
import { eventBus } from '../utils/eventBus';
import { store, userInfoUpdated } from '.';

let signOuts = 0;
eventBus.on(NotificationKeys.kLogoutNotification, () => void signOuts++);

/** Takes the record, or asks for it. When the cloud does not answer, what is known of the person's rights stays. */
export async function updateUserInfo(record?: UserInfo): Promise<void> {
  if (record) {
    store.dispatch(userInfoUpdated(record));
    return;
  }
  const asked = signOuts;
  const answer = await callCloud('homePage', {}, { quiet: true });
  if (answer.ok && asked === signOuts) store.dispatch(userInfoUpdated(answer.result ?? {}));
}
