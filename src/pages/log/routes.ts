import type { RouteTable } from '../../components/lazyScreen';

export const logRoutes: RouteTable = {
  LogsHub: () => import('./LogsHub'),
  Logs: () => import('./Logs'),
  LogDetail: () => import('./LogDetail'),
};
