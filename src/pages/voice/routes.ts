import type { RouteTable } from '../../app/lazyScreen';

export const voiceRoutes: RouteTable = {
  Television: () => import('./Television'),
};
