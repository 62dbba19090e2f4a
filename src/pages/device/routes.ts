import type { RouteTable } from '../../components/lazyScreen';

export const deviceRoutes: RouteTable = {
  LightPanel: () => import('./LightPanel'),
  SwitchPannel: () => import('./SwitchPannel'),
};
