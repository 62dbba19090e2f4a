import type { Call, Id } from '../call';

export interface LockSetupApi {
  /**
   * Adds a new door lock to a house, with the key that initializing the lock has produced. It can be repeated safely if
   * the answer got lost.
   */
  initializeLock: Call<{ lockData: string; lockAlias: string; houseId: Id | null }>;
}

declare module '..' {
  interface CloudApi extends LockSetupApi {}
}
