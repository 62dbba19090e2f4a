import type { RouteTable } from '../../components/lazyScreen';

export const mineRoutes: RouteTable = {
  User: () => import('./User'),
};
