import { NotificationKeys } from '../config/constants';
import { secureStore } from '../native/secureStore';
import { eventBus } from '../utils/eventBus';
import { parseJson } from '../utils/json';
import type { UserTokenRecord } from '../contract/account/account';

const UserToken = 'kuserTokens';

export function isTokenRecord(record: unknown): record is UserTokenRecord {
  const { token } = Object(record);
  return typeof token === 'string' && token !== '';
}

/** A copy of the stored record, undefined until it is read. So a sign-in ends at once, however slow the store is. */
let known: UserTokenRecord | null | undefined;

/** The sign-in on this phone. Its presence alone says that somebody is signed in. */
export const UserTokenStore = {
  UserToken,

  async save(record: UserTokenRecord): Promise<void> {
    const before = known?.token;
    await secureStore.setItem(UserToken, JSON.stringify(record));
    // If the sign-in ended while the store was writing, this must not bring it back.
    if (known?.token === before) known = record;
  },

  /** An unreadable record ends the sign-in, since otherwise nobody could ever sign in again. */
  async get(): Promise<UserTokenRecord | null> {
    if (known !== undefined) return known;
    let stored: string | null;
    try {
      stored = await secureStore.getItem(UserToken);
    } catch {
      // A locked phone denies access, although the record itself may be sound.
      return null;
    }
    // Somebody may have signed in or out meanwhile.
    if (known !== undefined) return known;
    const record = parseJson<unknown>(stored, undefined);
    known = isTokenRecord(record) ? record : null;
    if (known || !stored) return known;
    await UserTokenStore.remove();
    eventBus.emit(NotificationKeys.kLogoutNotification);
    return null;
  },

  /** Ends the sign-in even if the store fails. */
  async remove(): Promise<void> {
    known = null;
    await secureStore.removeItem(UserToken).catch(() => {});
  },

  /** Removes the sign-in with that token; false when it had ended before. */
  async end(token: string): Promise<boolean> {
    if (known?.token !== token) return false;
    await UserTokenStore.remove();
    return true;
  },
};
