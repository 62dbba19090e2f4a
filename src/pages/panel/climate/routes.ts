import type { RouteTable } from '../../../navigation/routes';

export const climateRoutes: RouteTable = {
  FloorHeating: () => import('./FloorHeating'),
};
