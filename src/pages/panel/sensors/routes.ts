import type { RouteTable } from '../../../app/lazyScreen';

export const sensorRoutes: RouteTable = {
  Sensor: () => import('./Sensor'),
  ZigBeeWarning: () => import('./ZigBeeWarning'),
};
