import type { RouteTable } from '../../../app/lazyScreen';

export const climateRoutes: RouteTable = {
  FloorHeating: () => import('./FloorHeating'),
};
