/*
 * Declares the parameters of the device and search screens by merging them into the shared
 * `RouteParams`, and registers both so that their code is loaded on demand.
 */
import { deviceTabs, opensIn } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    Device:
      | {
          title?: string;
          numColumns?: 1 | 2;
          isJuniorUser?: boolean;
          /** Of a home-screen shortcut that switches a device. */
          shortCutsDeviceId?: string;
          shortCutsDeviceName?: string;
          /**
           * Number or text; the screen converts it before use.
           */
          shortCutsStatus?: number | string;
        }
      | undefined;
    SearchPage: { searchType: 'Device' | 'Scene' };
  }
}

export const devicesRoutes = {
  ...opensIn(deviceTabs, {
    Device: () => import('./Device'),
  }),
  ...opensIn(['Home'], {
    SearchPage: () => import('./SearchPage'),
  }),
};
