import type { Id } from '../../../contract/call';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    /** `callBack`: once the lock knows the new code. */
    DoorLockAddPassWord: { deviceId: Id; callBack: () => void };
  }
}

export const lockRoutes: RouteTable = {
  DoorLock: () => import('./DoorLock'),
  DoorLockAddPassWord: () => import('./DoorLockAddPassWord'),
};
