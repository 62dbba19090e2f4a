/*
 * Maps a route name to the dynamic import of its screen.
 */
import type { RouteTable } from '../../../components/lazyScreen';

export const lightRoutes: RouteTable = {
  ColorLightPanel: () => import('./ColorLightPanel'),
};
