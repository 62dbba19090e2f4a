/*
 * Maps the screens for setting up a lock to import functions, so that a screen's code is loaded
 * only when its function is called.
 */
import type { RouteTable } from '../../components/lazyScreen';
import type { FoundLock } from './foundLocks';

declare module '../../config/routes' {
  interface RouteParams {
    /** The chosen lock, with the name that it gets. */
    TTLockInitResult: { selectDevice: FoundLock & { lockAlias: string } };
  }
}

export const lockSetupRoutes: RouteTable = {
  TTLockScanRemind: () => import('./ScanRemind'),
  TTLockScanInfo: () => import('./ScanInfo'),
  TTLockInitResult: () => import('./InitResult'),
  TTLockWifiConfig: () => import('./WifiConfig'),
};
