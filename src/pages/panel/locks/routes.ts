/*
 * Merges the parameters of the lock screens into the shared `RouteParams` and pairs each route
 * name with a dynamic import, which loads the screen when it is called. `satisfies` checks the
 * table against `RouteTable` but keeps its exact keys.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    DoorLock: PanelRouteParams;
    DoorYale: PanelRouteParams;
    ZigbeeDoorLock: PanelRouteParams;
    /** `callBack`: once the lock knows the new code. */
    DoorLockAddPassWord: { deviceId: Id; callBack: () => void };
    ZigbeeDoorFingerList: { title: string; fingerList: string[] };
  }
}

export const lockRoutes = {
  DoorLock: () => import('./DoorLock'),
  DoorLockAddPassWord: () => import('./DoorLockAddPassWord'),
  DoorYale: () => import('./DoorYale'),
  ZigbeeDoorFingerList: () => import('./ZigbeeDoorFingerList'),
  ZigbeeDoorLock: () => import('./ZigbeeDoorLock'),
} satisfies RouteTable;
