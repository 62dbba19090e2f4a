import type { Account } from './accounts';
import type { PushMessage } from './push';
import type { House } from './world';

/** What every handler can reach: all that the cloud knows, and ways to tell the apps about it. */
export interface State {
  accounts: Account[];
  houses: House[];
  /** To an account's open apps, or to everybody whose current house this is. */
  push(to: Account | House, message: PushMessage): void;
  /** Timers that end with the cloud and with a reset. */
  after(ms: number, run: () => void): void;
  every(ms: number, run: () => void): void;
}
