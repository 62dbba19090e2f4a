import type { DebugVisitRecord } from '../../src/contract/afterService/visits';
import { part } from '../world/part';
import { dayName } from '../world/time/periods';
import type { Account } from './accounts';

/** The visits that this account has requested, the newest first. */
export const visitsOf = part((_account: Account): DebugVisitRecord[] => []);

/** A visit still to come, and two past ones. */
export const demoVisits = (now: number, serviceAddress: string): DebugVisitRecord[] =>
  (
    [
      [30, 3, '14:00', '新装的两幅窗帘需要调试行程。'],
      [40, -12, '10:00', '网关换了位置，请检查各楼层的信号。'],
      [50, -47, '16:00', ''],
    ] as const
  ).map(([status, days, hour, memo]) => ({
    status,
    serviceAddress,
    memo,
    serviceDateString: `${dayName(now, days)} ${hour}`,
  }));
