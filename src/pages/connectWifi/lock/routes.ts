import type { RouteTable } from '../../../navigation/routes';
import type { FoundLock } from './foundLocks';

declare module '../../../navigation/routes' {
  interface RouteParams {
    /** The chosen lock, with the name that it gets. */
    TTLockInitResult: { selectDevice: FoundLock & { lockAlias: string } };
  }
}

export const lockRoutes = {
  TTLockScanRemind: () => import('./ScanRemind'),
  TTLockScanInfo: () => import('./ScanInfo'),
  TTLockInitResult: () => import('./InitResult'),
  TTLockWifiConfig: () => import('./WifiConfig'),
} satisfies RouteTable;
