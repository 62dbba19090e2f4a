import type { RouteTable } from '../../navigation/routes';

export const voiceRoutes: RouteTable = {
  IPTVController: () => import('./IPTVController'),
  MettingScreen: () => import('./MettingScreen'),
  TVRemoteController: () => import('./TVRemoteController'),
  Television: () => import('./Television'),
};
