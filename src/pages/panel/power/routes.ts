/*
 * Registers the screens of this folder twice: their parameters for the type checker, and their
 * modules for loading at run time.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { RouteTable } from '../../../navigation/routes';

/**
 * Merges into the interface of the routes module, so a new screen needs a line here and one in
 * `powerRoutes`.
 */
declare module '../../../navigation/routes' {
  interface RouteParams {
    AirOutdoorUnit: PanelRouteParams;
    AirSwitch: PanelRouteParams;
    Coulometer: PanelRouteParams;
    Healthy: PanelRouteParams;
    Invertor: PanelRouteParams;
    OnePRelay: PanelRouteParams;
    SolarEnergy: PanelRouteParams;
    ZigbeeSocket: PanelRouteParams;
  }
}

/**
 * Each module loads when its function is called, not with this table. `satisfies` checks the
 * entries but keeps their exact names in the type.
 */
export const powerRoutes = {
  AirOutdoorUnit: () => import('./AirOutdoorUnit'),
  AirSwitch: () => import('./AirSwitch'),
  Coulometer: () => import('./Coulometer'),
  Healthy: () => import('./Healthy'),
  Invertor: () => import('./Invertor'),
  OnePRelay: () => import('./OnePRelay'),
  SolarEnergy: () => import('./SolarEnergy'),
  ZigbeeSocket: () => import('./ZigbeeSocket'),
} satisfies RouteTable;
