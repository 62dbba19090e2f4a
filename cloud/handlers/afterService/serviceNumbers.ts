import { randomInt } from 'node:crypto';
import type { Account } from '../../accounts/accounts';
import { part } from '../../world/part';
import type { WorkOrder } from '../../world/workOrders';
import { Refusal } from '../handler';

/** The number that a household tells the engineer who comes. */
export const newServiceNumber = () => String(randomInt(10_000_000, 100_000_000));

/** The times of wrong guesses, for one order or from one account. */
const missesOf = part((_guessed: WorkOrder | Account): number[] => []);

/** A service number gives access to a house, so guesses are limited. `found` is what the entered number belongs to. */
export function foundByNumber<Found>(
  guessed: WorkOrder | Account,
  found: Found | undefined,
  now: number,
  refusal: string,
): Found {
  const misses = missesOf(guessed);
  if (misses.filter((time) => time > now - 3_600_000).length >= 5)
    throw new Refusal('服务号错误次数过多，请一小时后重试');
  if (found !== undefined) return found;
  misses.push(now);
  throw new Refusal(refusal);
}
