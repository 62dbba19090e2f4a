import type { RouteTable } from '../../../navigation/routes';

export const machineRoutes: RouteTable = {
  Elevator: () => import('./Elevator'),
};
