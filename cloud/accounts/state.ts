import type { LoginDeviceParams, UserTokenRecord } from '../../src/contract/account/account';
import type { House, PushMessage } from '../world/house';
import type { Clock } from '../world/time/clock';
import type { Account } from './accounts';
import type { Phone } from './phones';
import type { uploads } from './uploads';
import type { verification } from './verification';

/** What every handler can reach: all that the cloud knows, and ways to tell the apps about it. */
export interface State extends Clock {
  accounts: Account[];
  houses: House[];
  verification: ReturnType<typeof verification>;
  uploads: ReturnType<typeof uploads>;
  /** The phones' addresses at the notification service, by sign-in token. */
  addresses: Map<string, string>;
  /** A new account, without a house. */
  register(phone: string): Account;
  signIn(account: Account, on: Partial<LoginDeviceParams>): UserTokenRecord;
  /** The phone's next request leads to the sign-in screen. */
  signOut(phone: Phone): void;
  /** Switching an account off signs it out on all phones and refuses new sign-ins. */
  switchAccount(account: Account, isOn: boolean): void;
  /** A new house, with nothing and nobody in it. */
  build(name: string): House;
  /** To the open apps of an account, or of all who now show this house, except the phone with the token `by`. */
  push(to: Account | House, message: PushMessage, by?: string): void;
}
