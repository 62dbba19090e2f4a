import type { LockReport } from '../../native/doorLock';

/** A lock nearby. */
export interface FoundLock extends Omit<LockReport, 'isSettingMode'> {
  lockMac: string;
  /** Only such a lock can be added. */
  isSettingMode: boolean;
}

/** The locks after one has reported, as they do again and again: who is reset meanwhile can be added. */
export function withReport(locks: FoundLock[], { lockMac, ...report }: LockReport): FoundLock[] {
  if (!lockMac) return locks;
  const lock = { ...report, lockMac, isSettingMode: String(report.isSettingMode) === '1' };
  const known = locks.find((each) => each.lockMac === lockMac);
  if (!known) return [...locks, lock];
  if (known.isSettingMode === lock.isSettingMode) return locks;
  return locks.map((each) => (each === known ? { ...known, isSettingMode: lock.isSettingMode } : each));
}
