import type { RouteTable } from '../../components/lazyScreen';

declare module '../../config/routes' {
  interface RouteParams {
    Home: undefined;
  }
}

export const homeRoutes: RouteTable = {
  Home: () => import('./Home'),
};
