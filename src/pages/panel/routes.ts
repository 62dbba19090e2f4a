import { deviceTabs, opensIn, panelStacks } from '../../navigation/routes';
import { cameraRoutes } from './cameras/routes';
import { climateRoutes } from './climate/routes';
import { lightRoutes } from './lights/routes';
import { lockRoutes } from './locks/routes';
import { machineRoutes } from './machines/routes';
import { wifiLockRoutes } from './locks/wifi/routes';
import { powerRoutes } from './power/routes';
import { robotRoutes } from './robot/routes';
import { sensorRoutes } from './sensors/routes';
import { shadeRoutes } from './shades/routes';
import { soundRoutes } from './sound/routes';
import { televisionRoutes } from './television/routes';

/** The panels of every family of devices. */
export const panelRoutes = {
  ...opensIn(deviceTabs, cameraRoutes),
  ...opensIn(panelStacks, {
    ...climateRoutes,
    ...lightRoutes,
    ...lockRoutes,
    ...machineRoutes,
    ...powerRoutes,
    ...robotRoutes,
    ...sensorRoutes,
    ...shadeRoutes,
    ...soundRoutes,
    ...televisionRoutes,
    ...wifiLockRoutes,
  }),
};
