import type { RouteTable } from '../../navigation/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    Home: undefined;
  }
}

export const homeRoutes: RouteTable = {
  Home: () => import('./Home'),
};
