import type { RouteTable } from '../../navigation/routes';
import { devicesRoutes } from './devices/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    Home: undefined;
  }
}

export const homeRoutes = {
  Home: () => import('./Home'),
  ...devicesRoutes,
} satisfies RouteTable;
