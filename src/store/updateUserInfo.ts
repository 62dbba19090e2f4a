import { callCloud } from '../network/callCloud';
import type { UserInfo } from '../contract/account/account';
import { store, userInfoUpdated } from '.';

let asking: AbortController | undefined;

/**
 * Takes the record, or asks for it. Only the latest question counts: an earlier one may have been about another house.
 * When the cloud does not answer, what is known of the person's rights stays.
 */
export async function updateUserInfo(record?: UserInfo): Promise<void> {
  if (record) {
    store.dispatch(userInfoUpdated(record));
    return;
  }
  asking?.abort();
  asking = new AbortController();
  const answer = await callCloud('homePage', {}, { quiet: true, signal: asking.signal });
  if (answer.ok) store.dispatch(userInfoUpdated(answer.result ?? {}));
}
