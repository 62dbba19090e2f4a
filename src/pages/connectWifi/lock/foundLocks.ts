import type { LockReport } from '../../../native/nearby/doorLock';

/** A lock nearby. */
export interface FoundLock extends Omit<LockReport, 'isSettingMode'> {
  lockMac: string;
  /** Only a lock in setting mode can be added. */
  isSettingMode: boolean;
}

/**
 * Adds a report to the list of locks. Each lock reports again and again: one that is reset meanwhile can then be added.
 * A report may leave fields out, often the name at first.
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
