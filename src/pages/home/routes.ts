/*
 * Joins the Home screen, whose module loads when its function is called, with the device routes.
 */
import { opensIn } from '../../navigation/routes';
import { devicesRoutes } from './devices/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    Home: undefined;
  }
}

export const homeRoutes = {
  ...opensIn(['Home'], {
    Home: () => import('./Home'),
  }),
  ...devicesRoutes,
};
