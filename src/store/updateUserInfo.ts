import { callCloud, type CallOptions } from '../network/callCloud';
import type { UserInfo } from '../contract/account/account';
import type { Id } from '../contract/call';
import { sameId } from '../utils/ids';
import { noted, retold, type News } from '../utils/news';
import { store, userInfoUpdated } from '.';
import { roleOf } from './role';

/** Until the cloud has said what somebody may do, it is asked again: milliseconds after each failure. */
const AGAIN = 10_000;

let asking: AbortController | undefined;
let again: ReturnType<typeof setTimeout> | undefined;
let news: News<UserInfo>;

/**
 * Takes the record, or asks for it. Only the latest question counts: an earlier one may have been about another house.
 * When the cloud does not answer, what is known of the person's rights stays. Answers whether something came.
 */
export async function updateUserInfo(
  record?: UserInfo,
  options: Pick<CallOptions, 'quiet'> = { quiet: true },
): Promise<boolean> {
  if (record) {
    news = noted(news, (account) => ({ ...account, ...record }));
    store.dispatch(userInfoUpdated(record));
    return true;
  }
  clearTimeout(again);
  asking?.abort();
  asking = new AbortController();
  news = [];
  const answer = await callCloud('homePage', {}, { ...options, signal: asking.signal });
  if (answer.ok) store.dispatch(userInfoUpdated(retold(answer.result ?? {}, news)));
  // Below 0 nobody is signed in, or a later question stands.
  else if (!(Number(answer.code) < 0) && !roleOf(store.getState().userInfo))
    again = setTimeout(() => void updateUserInfo(), AGAIN);
  return answer.ok;
}

/** Who manages one house may be an ordinary member in the next. */
export function enterHouse(houseId: Id): void {
  const { houseId: before } = store.getState().userInfo;
  if (before === undefined || sameId(before, houseId)) return;
  store.dispatch(userInfoUpdated({ houseId, memberType: undefined, isHouseHolder: undefined }));
  void updateUserInfo();
}
