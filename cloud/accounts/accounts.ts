import type { OutsidePlatform } from '../../src/contract/account/account';
import type { House } from '../world/house';
import { picture } from '../world/records';

export interface Account {
  id: number;
  /** Holds "apple" while an Apple account has no phone. */
  phone: string;
  username: string;
  /** The path of an uploaded picture. */
  photo?: string;
  /** MD5 digest in lowercase hex; none until the person sets one. */
  password?: string;
  outside: { type: OutsidePlatform; uid: string; name?: string }[];
  /** The house that the account's app shows, one of those that it belongs to. */
  house?: House;
  /** The account belongs to after-sales staff, who may act as an ordinary user for a while. */
  afterSales?: boolean;
  actsAsUser?: boolean;
}

/** Whether somebody is one of the staff now, rather than a customer. */
export const isOnDuty = ({ afterSales, actsAsUser }: Account) => Boolean(afterSales && !actsAsUser);

const drawn = ['night', 'sunset', 'morning', 'spring'];

/** Whoever chose no photo gets a drawn one. */
export const photoOf = ({ id, photo }: Account, origin: string) =>
  photo ? origin + photo : picture(origin, `person/${drawn[id % drawn.length]}`, 'day');
