import type { RouteTable } from '../../navigation/routes';

export const voiceRoutes: RouteTable = {
  MettingScreen: () => import('./MettingScreen'),
  Television: () => import('./Television'),
};
