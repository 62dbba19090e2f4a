/*
 * Declares the parameters of the sensor screens and maps each route name to a loader for its
 * screen. Eight names share one loader, so those devices differ by their row and not by their
 * route.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { LoadScreen, RouteTable } from '../../../navigation/routes';

/**
 * Merges into the shared `RouteParams` at compile time only. A name added here needs its loader in
 * `sensorRoutes`.
 */
declare module '../../../navigation/routes' {
  interface RouteParams {
    Sensor: PanelRouteParams;
    ZigbeeAirQuality: PanelRouteParams;
    ZigbeeSmokeAlarm: PanelRouteParams;
    ZigbeeHumanInduction: PanelRouteParams;
    BleDoorsensor: PanelRouteParams;
    BleHumanInduction: PanelRouteParams;
    BleElectricCard: PanelRouteParams;
    BleDoorLock: PanelRouteParams;
    NBDoorLock: PanelRouteParams;
    HumanInduction: PanelRouteParams;
    /** `_onRefresh` after something was saved. */
    HumanInductionSetting: { deviceId: Id; _onRefresh?: () => void };
    ZigBeeWarning: PanelRouteParams;
  }
}

/** `StatusPanel` draws each type of device by its row in `statusRows`. */
const status: LoadScreen = () => import('./StatusPanel');

/**
 * The imports run when a loader is called, not when the table is read. `satisfies` checks the
 * entries against `RouteTable` but keeps the exact route names in the type.
 */
export const sensorRoutes = {
  Sensor: () => import('./Sensor'),
  HumanInduction: () => import('./HumanInduction'),
  HumanInductionSetting: () => import('./HumanInductionSetting'),
  ZigbeeAirQuality: () => import('./ZigbeeAirQuality'),

  ZigBeeWarning: status,
  ZigbeeSmokeAlarm: status,
  ZigbeeHumanInduction: status,
  BleDoorsensor: status,
  BleHumanInduction: status,
  BleElectricCard: status,
  BleDoorLock: status,
  NBDoorLock: status,
} satisfies RouteTable;
