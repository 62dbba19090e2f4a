/*
 * Ties the names of the television screens to their parameters and to dynamic imports, which fetch
 * a screen's module only when its function is called.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    IPTVController: PanelRouteParams;
    MettingScreen: PanelRouteParams;
    TVRemoteController: PanelRouteParams;
    Television: PanelRouteParams;
  }
}

/**
 * A name added here also needs its entry in `RouteParams` above.
 */
export const televisionRoutes = {
  IPTVController: () => import('./IPTVController'),
  MettingScreen: () => import('./MettingScreen'),
  TVRemoteController: () => import('./TVRemoteController'),
  Television: () => import('./Television'),
} satisfies RouteTable;
