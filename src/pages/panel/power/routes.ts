import type { RouteTable } from '../../../app/lazyScreen';

export const powerRoutes: RouteTable = {
  SolarEnergy: () => import('./SolarEnergy'),
};
