import type { RouteTable } from '../../../navigation/routes';

export const sensorRoutes: RouteTable = {
  Sensor: () => import('./Sensor'),
  ZigBeeWarning: () => import('./ZigBeeWarning'),
};
