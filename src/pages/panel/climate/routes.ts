import type { RouteTable } from '../../../components/lazyScreen';

export const climateRoutes: RouteTable = {
  FloorHeating: () => import('./FloorHeating'),
};
