import { part } from './part';
import type { House, Member } from './house';
import { timeText } from './time/periods';

/** Lets after-sales staff work on a house for some days, from when one of them enters the number. */
interface DebugGrant {
  id: number;
  /** The account that gave it. */
  accountId: number;
  /** The membership of whoever gave it: the grant ends with it. */
  host?: Member;
  /** 1 nobody has come yet, 2 somebody is there, 3 over, 4 called off. */
  status: 1 | 2 | 3 | 4;
  authCode: string;
  authDays: number;
  createTime: string;
  debugStartTime?: string;
  /** The account of the engineer who entered the number. */
  visitor?: number;
}

/** The newest first. */
export const grantsOf = part((_house: House): DebugGrant[] => []);

/** Earlier grants that are over or were called off. */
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
