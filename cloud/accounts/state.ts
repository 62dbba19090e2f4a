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
  /** Of phones at the push service, by the token that is used there. */
  addresses: Map<string, string>;
  /** A new account, without a house. */
  register(phone: string): Account;
  signIn(account: Account, on: Partial<LoginDeviceParams>): UserTokenRecord;
  /** That phone's next request leads to the sign-in screen. */
  signOut(phone: Phone): void;
  /** Out on all phones, and no way in until it is switched on again. */
  switchAccount(account: Account, isOn: boolean): void;
  /** A new house, with nothing and nobody in it. */
  build(name: string): House;
  /** To an account's open apps, or to everybody whose current house this is, but for the phone with the token `by`. */
  push(to: Account | House, message: PushMessage, by?: string): void;
}
