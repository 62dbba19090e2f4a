import { callCloud, type CallOptions } from '../network/callCloud';
import type { UserInfo } from '../contract/account/account';
import { noted, retold, type News } from '../utils/news';
import { store, userInfoUpdated } from '.';

let asking: AbortController | undefined;
let news: News<UserInfo>;

/**
 * Takes the record, or asks for it. Only the latest question counts: an earlier one may have been about another house.
 * When the cloud does not answer, what is known of the person's rights stays.
 */
export async function updateUserInfo(
  record?: UserInfo,
  options: Pick<CallOptions, 'quiet'> = { quiet: true },
): Promise<void> {
  if (record) {
    news = noted(news, (account) => ({ ...account, ...record }));
    store.dispatch(userInfoUpdated(record));
    return;
  }
  asking?.abort();
  asking = new AbortController();
  news = [];
  const answer = await callCloud('homePage', {}, { ...options, signal: asking.signal });
  if (answer.ok) store.dispatch(userInfoUpdated(retold(answer.result ?? {}, news)));
}
