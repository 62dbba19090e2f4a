import type { OutsidePlatform } from '../src/network/contract/account';
import type { House } from './world';

export interface Account {
  id: number;
  /** Holds "apple" while an Apple account has no phone. */
  phone: string;
  username: string;
  photo?: string;
  /** MD5 digest in lowercase hex; none until the person sets one. */
  password?: string;
  outside: { type: OutsidePlatform; uid: string }[];
  /** The current one of the houses that the account belongs to. */
  house?: House;
  afterSales?: boolean;
  /** The phone's id at the push service. */
  pushId?: string;
}
