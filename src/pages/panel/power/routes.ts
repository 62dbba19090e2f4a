import type { RouteTable } from '../../../navigation/routes';

export const powerRoutes: RouteTable = {
  SolarEnergy: () => import('./SolarEnergy'),
};
