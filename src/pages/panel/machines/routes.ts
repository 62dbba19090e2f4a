/*
 * Ties the machine panels to their parameters, which are the common panel ones, and to the imports
 * that load them.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    Cupboard: PanelRouteParams;
    Elevator: PanelRouteParams;
    WebPannel: PanelRouteParams;
  }
}

export const machineRoutes = {
  Cupboard: () => import('./Cupboard'),
  Elevator: () => import('./Elevator'),
  WebPannel: () => import('./WebPannel'),
} satisfies RouteTable;
