import type { LockReport } from '../../../native/nearby/doorLock';

/** A lock nearby. */
export interface FoundLock extends Omit<LockReport, 'isSettingMode'> {
  lockMac: string;
  /** Only such a lock can be added. */
  isSettingMode: boolean;
}

/**
 * The locks after one has reported, as they do again and again: who is reset meanwhile can be added. Not every report says
 * everything; often the name comes later.
 */
export function withReport(locks: FoundLock[], { lockMac, ...report }: LockReport): FoundLock[] {
  if (!lockMac) return locks;
  const known = locks.find((each) => each.lockMac === lockMac);
  const { isSettingMode = known?.isSettingMode ? '1' : '0' } = report;
  const lock = {
    lockMac,
    lockName: report.lockName || known?.lockName,
    lockVersion: report.lockVersion ?? known?.lockVersion,
    isSettingMode: String(isSettingMode) === '1',
  };
  return known ? locks.map((each) => (each === known ? lock : each)) : [...locks, lock];
}
