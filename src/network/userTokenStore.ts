import { secureStore } from '../native/secureStore';
import type { UserTokenRecord } from './contract/account';

const UserToken = 'kuserTokens';

/** The sign-in on this phone. Its presence alone says that somebody is signed in. */
export const UserTokenStore = {
  UserToken,

  async save(record: UserTokenRecord): Promise<void> {
    await secureStore.setItem(UserToken, JSON.stringify(record));
  },

  /** A record that cannot be read counts as none, else nobody could ever sign in again. */
  async get(): Promise<UserTokenRecord | null> {
    try {
      const record = JSON.parse((await secureStore.getItem(UserToken)) ?? 'null');
      if (record === null || typeof record.token === 'string') return record;
    } catch {
      // Falls through to the removal.
    }
    await UserTokenStore.remove();
    return null;
  },

  remove: () => secureStore.removeItem(UserToken),
};
