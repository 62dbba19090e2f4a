import { NotificationKeys } from '../config/constants';
import { callCloud, type CallOptions } from '../network/callCloud';
import type { UserInfo } from '../contract/account/account';
import type { Id } from '../contract/call';
import { eventBus } from '../utils/eventBus';
import { sameId } from '../utils/ids';
import { noted, retold, type News } from '../utils/news';
import { store, userInfoUpdated } from '.';
import { roleOf } from './role';

/** Milliseconds until an unknown role is asked for again after a failure. */
const AGAIN = 10_000;

let asking: AbortController | undefined;
let again: ReturnType<typeof setTimeout> | undefined;
let news: News<UserInfo>;

/** Adds the role to an answer that names none: the one known in this house, or else 0, so that it counts as answered. */
function withRole(answer: UserInfo = {}): UserInfo {
  const { userInfo } = store.getState();
  const { houseId = userInfo.houseId } = answer;
  if (houseId === undefined) return answer;
  const { memberType = 0, isHouseHolder } = sameId(houseId, userInfo.houseId) ? userInfo : {};
  return { memberType, isHouseHolder, ...answer };
}

/**
 * Stores `record`, or asks the cloud for it. Only the latest request counts: an earlier one may be about another house.
 * After a failure the known rights stay. Returns whether there is a new record.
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
  if (answer.ok) store.dispatch(userInfoUpdated(retold(withRole(answer.result), news)));
  // A negative code means that nobody is signed in, or that a later request replaced this one.
  else if (!(Number(answer.code) < 0) && !roleOf(store.getState().userInfo))
    again = setTimeout(() => void updateUserInfo(), AGAIN);
  return answer.ok;
}

/** Forgets the role that the person had in another house. */
const leaveHouse = (houseId?: Id) =>
  store.dispatch(userInfoUpdated({ houseId, memberType: undefined, isHouseHolder: undefined }));
eventBus.on(NotificationKeys.kOtherHouseNotification, () => leaveHouse());

/** After a change of house, asks for the role in the new one. Without an id, the person has no house. */
export function enterHouse(houseId?: Id): void {
  const { houseId: before } = store.getState().userInfo;
  if (before === undefined || sameId(before, houseId)) return;
  leaveHouse(houseId);
  void updateUserInfo();
}
