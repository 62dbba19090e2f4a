import type { RouteTable } from '../../../components/lazyScreen';

export const powerRoutes: RouteTable = {
  SolarEnergy: () => import('./SolarEnergy'),
};
