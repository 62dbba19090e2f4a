/*
 * Ties the name of each Wi-Fi lock screen to the parameters it takes and to the import that loads
 * its module. The parameters are merged into the RouteParams shared by all routes, and the table
 * holds functions, so a screen's module is requested when its function is called.
 */
import type { PanelRouteParams } from '../../../../components/panel/usePanel';
import type { Id } from '../../../../contract/call';
import type { LockKeyRecord } from '../../../../contract/device/wifiLock';
import type { RouteTable } from '../../../../navigation/routes';

/** `unlockType`: 1 cards, else fingers. */
interface UnlockMode {
  deviceId: Id;
  unlockType?: number;
}

/**
 * The file has imports of its own, so this block adds to the existing RouteParams instead of
 * replacing that module's types.
 */
declare module '../../../../navigation/routes' {
  interface RouteParams {
    WifiDoorLock: PanelRouteParams;
    /** `autoLockTime`: as far as the panel knows it. */
    WifiDoorLockSetting: { deviceId: Id; autoLockTime?: number; _onRefresh?: () => void };
    WifiDoorLockConfig: { deviceId: Id };
    WifiDoorPwdPage: { deviceId: Id; title: string };
    /** With `isCreact` it makes a new code, else it shows the one that it is given. */
    WifiDoorAddPwdPage: {
      deviceId: Id;
      isCreact: boolean;
      title: string;
      onRefresh?: () => void;
      keyboardPwdName?: string;
      keyboardPwd?: string;
      startDate?: Id;
      endDate?: Id;
      isCustom?: Id;
    };
    WifiDoorUnlockModePage: UnlockMode & { title: string };
    /**
     * The caller hands over the lock's key record here.
     */
    WifiDoorAddUnlockModePage: UnlockMode & LockKeyRecord & { name: string; _onRefresh?: () => void };
  }
}

/**
 * With satisfies the table is checked against RouteTable, yet keeps its exact route names and
 * import types.
 */
export const wifiLockRoutes = {
  WifiDoorAddPwdPage: () => import('./WifiDoorAddPwdPage'),
  WifiDoorAddUnlockModePage: () => import('./WifiDoorAddUnlockModePage'),
  WifiDoorLock: () => import('./WifiDoorLock'),
  WifiDoorLockConfig: () => import('./WifiDoorLockConfig'),
  WifiDoorLockSetting: () => import('./WifiDoorLockSetting'),
  WifiDoorPwdPage: () => import('./WifiDoorPwdPage'),
  WifiDoorUnlockModePage: () => import('./WifiDoorUnlockModePage'),
} satisfies RouteTable;
