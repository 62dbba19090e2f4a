import type { Call, Id } from '../call';

export interface LockSetupApi {
  /**
   * Takes a new door lock into a house, with the key that its initialisation produced. What was sent before, and perhaps
   * not heard, can be sent again.
   */
  initializeLock: Call<{ lockData: string; lockAlias: string; houseId: Id | null }>;
}

declare module '..' {
  interface CloudApi extends LockSetupApi {}
}
