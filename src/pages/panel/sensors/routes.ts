import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { LoadScreen, RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    ZigBeeWarning: PanelRouteParams;
  }
}

/** What it shows is a row for the device's type in `statusRows`. */
const status: LoadScreen = () => import('./StatusPanel');

export const sensorRoutes: RouteTable = {
  Sensor: () => import('./Sensor'),

  ZigBeeWarning: status,
  ZigbeeSmokeAlarm: status,
  ZigbeeHumanInduction: status,
  BleDoorsensor: status,
  BleHumanInduction: status,
  BleElectricCard: status,
};
