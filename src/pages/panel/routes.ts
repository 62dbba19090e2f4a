import type { RouteTable } from '../../navigation/routes';
import { climateRoutes } from './climate/routes';
import { machineRoutes } from './machines/routes';
import { powerRoutes } from './power/routes';
import { sensorRoutes } from './sensors/routes';

/** The panels of every family of devices. */
export const panelRoutes: RouteTable = {
  ...climateRoutes,
  ...machineRoutes,
  ...powerRoutes,
  ...sensorRoutes,
};
