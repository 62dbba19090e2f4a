import { part } from './part';
import type { House, Member } from './house';
import { timeText } from './time/periods';

/** The right to work on a house for some days, which begins when one of the staff names its number. */
interface DebugGrant {
  id: number;
  /** Who gave it. */
  accountId: number;
  /** As whom: it holds no longer than that. */
  host?: Member;
  /** 1 nobody has come yet, 2 somebody is there, 3 over, 4 called off. */
  status: 1 | 2 | 3 | 4;
  authCode: string;
  authDays: number;
  createTime: string;
  debugStartTime?: string;
  /** The one of the staff who has come. */
  visitor?: number;
}

/** The newest first. */
export const grantsOf = part((_house: House): DebugGrant[] => []);

/** What became of earlier ones. */
export const demoGrants = (now: number): DebugGrant[] => {
  const daysAgo = (days: number) => timeText(now - days * 86_400_000, 5);
  return [
    { id: 2, accountId: 1, status: 4, authCode: '40271835', authDays: 1, createTime: daysAgo(23) },
    {
      id: 1,
      accountId: 1,
      status: 3,
      authCode: '73950264',
      visitor: 5,
      authDays: 2,
      createTime: daysAgo(96),
      debugStartTime: daysAgo(95),
    },
  ];
};
