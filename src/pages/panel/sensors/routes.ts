import type { RouteTable } from '../../../components/lazyScreen';

export const sensorRoutes: RouteTable = {
  Sensor: () => import('./Sensor'),
  ZigBeeWarning: () => import('./ZigBeeWarning'),
};
