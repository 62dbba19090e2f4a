import type { RouteTable } from '../../../navigation/routes';
import type { PanelRouteParams } from '../../../components/panel/usePanel';

declare module '../../../navigation/routes' {
  interface RouteParams {
    AirConditioner: PanelRouteParams;
  }
}

export const climateRoutes: RouteTable = {
  AirConditioner: () => import('./AirConditioner'),
  Ventilation: () => import('./Ventilation'),

  FloorHeating: () => import('./FloorHeating'),
};
