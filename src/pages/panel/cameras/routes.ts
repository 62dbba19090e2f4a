/*
 * Registers the two camera screens with their parameter types and lazy imports; Camera takes the
 * usual panel parameters and, optionally, a device ID of its own.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    CameraList: undefined;
    Camera: PanelRouteParams & { deviceId?: Id };
  }
}

export const cameraRoutes = {
  Camera: () => import('./Camera'),
  CameraList: () => import('./CameraList'),
} satisfies RouteTable;
