import type { RouteTable } from '../../navigation/routes';

export const voiceRoutes: RouteTable = {
  Television: () => import('./Television'),
};
