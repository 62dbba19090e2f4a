/*
 * Connects the climate panels to navigation in two halves that share their route names: one types
 * the parameters, the other loads the screens. The loaders use dynamic imports, so reading the
 * table doesn't load a panel.
 */
import type { RouteTable } from '../../../navigation/routes';
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { BleAirconditionSettingParams } from './BleAirconditionSetting';

/**
 * Merges into the shared interface; a new panel needs an entry both here and in the table below.
 */
declare module '../../../navigation/routes' {
  interface RouteParams {
    AirconditionPump: PanelRouteParams;
    BleAircondition: PanelRouteParams;
    Dehumidifier: PanelRouteParams;
    FloorHeating: PanelRouteParams;
    Ventilation: PanelRouteParams;
    AirConditioner: PanelRouteParams;
    BleAirconditionSetting: BleAirconditionSettingParams;
  }
}

/**
 * `satisfies` checks the table but keeps its exact keys, which an annotation would widen.
 */
export const climateRoutes = {
  AirConditioner: () => import('./AirConditioner'),
  AirconditionPump: () => import('./AirconditionPump'),
  BleAircondition: () => import('./BleAircondition'),
  BleAirconditionSetting: () => import('./BleAirconditionSetting'),
  Dehumidifier: () => import('./Dehumidifier'),
  FloorHeating: () => import('./FloorHeating'),
  Ventilation: () => import('./Ventilation'),
} satisfies RouteTable;
