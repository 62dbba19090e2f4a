import type { RouteTable } from '../../../navigation/routes';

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
