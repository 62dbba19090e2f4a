/*
 * Declares what the lock screens are opened with, by merging into the shared `RouteParams`, and
 * maps each screen to a function that imports it only when called, under the device tabs.
 */
import { deviceTabs, opensIn } from '../../../navigation/routes';
import type { FoundLock } from './foundLocks';

declare module '../../../navigation/routes' {
  interface RouteParams {
    TTLockScanRemind: undefined;
    TTLockScanInfo: undefined;
    /** The chosen lock, with the name that it gets. */
    TTLockInitResult: { selectDevice: FoundLock & { lockAlias: string } };
  }
}

export const lockRoutes = opensIn(deviceTabs, {
  TTLockScanRemind: () => import('./ScanRemind'),
  TTLockScanInfo: () => import('./ScanInfo'),
  TTLockInitResult: () => import('./InitResult'),
  TTLockWifiConfig: () => import('./WifiConfig'),
});
