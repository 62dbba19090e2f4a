import type { RouteTable } from '../../app/lazyScreen';

declare module '../../navigation/routes' {
  interface RouteParams {
    Home: undefined;
  }
}

export const homeRoutes: RouteTable = {
  Home: () => import('./Home'),
};
