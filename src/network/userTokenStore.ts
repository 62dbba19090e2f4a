import { NotificationKeys } from '../config/constants';
import { secureStore } from '../native/secureStore';
import { eventBus } from '../utils/eventBus';
import { parseJson } from '../utils/json';
import type { UserTokenRecord } from './contract/account';

const UserToken = 'kuserTokens';

export function isTokenRecord(record: unknown): record is UserTokenRecord {
  const { token } = Object(record);
  return typeof token === 'string' && token !== '';
}

/** The sign-in on this phone. Its presence alone says that somebody is signed in. */
export const UserTokenStore = {
  UserToken,

  async save(record: UserTokenRecord): Promise<void> {
    await secureStore.setItem(UserToken, JSON.stringify(record));
  },

  /** A record that makes no sense ends the sign-in, else nobody could ever sign in again. */
  async get(): Promise<UserTokenRecord | null> {
    let stored: string | null;
    try {
      stored = await secureStore.getItem(UserToken);
    } catch {
      // A locked phone gives nothing out: the record itself may be sound.
      return null;
    }
    if (!stored) return null;
    const record = parseJson<unknown>(stored, undefined);
    if (isTokenRecord(record)) return record;
    await UserTokenStore.remove();
    eventBus.emit(NotificationKeys.kLogoutNotification);
    return null;
  },

  remove: () => secureStore.removeItem(UserToken),
};
