/*
 * Registers the light pages with the navigation: the declaration types their parameters, and the
 * table imports a page's module when its loader is called. A new page needs an entry in both.
 */
import type { RouteTable } from '../../../navigation/routes';
import type { PanelRouteParams } from '../../../components/panel/usePanel';

declare module '../../../navigation/routes' {
  interface RouteParams {
    LightPanel: PanelRouteParams;
    DoubleLightPanel: PanelRouteParams;
    ColorLightPanel: PanelRouteParams;
    BleGroupLight: PanelRouteParams;
    LoraPannel: PanelRouteParams;
    RelayLightRead: PanelRouteParams;
    SwitchPannel: PanelRouteParams;
    FlashLightWebPannel: PanelRouteParams;
  }
}

/**
 * `satisfies` checks the table's shape and still keeps its exact route names in the type.
 */
export const lightRoutes = {
  LightPanel: () => import('./LightPanel'),
  SwitchPannel: () => import('./SwitchPannel'),
  DoubleLightPanel: () => import('./DoubleLightPanel'),
  ColorLightPanel: () => import('./ColorLightPanel'),
  BleGroupLight: () => import('./BleGroupLight'),
  LoraPannel: () => import('./LoraPannel'),
  FlashLightWebPannel: () => import('./FlashLightWebPannel'),
  RelayLightRead: () => import('./RelayLightRead'),
} satisfies RouteTable;
