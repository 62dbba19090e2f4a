import type { RouteTable } from '../../navigation/routes';
import { climateRoutes } from './climate/routes';
import { powerRoutes } from './power/routes';
import { sensorRoutes } from './sensors/routes';

/** The panels of every family of devices. */
export const panelRoutes: RouteTable = { ...climateRoutes, ...powerRoutes, ...sensorRoutes };
