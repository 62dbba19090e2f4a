import type { RouteTable } from '../components/lazyScreen';
import { daliRoutes } from '../pages/dali/routes';
import { connectRoutes } from '../pages/connect/routes';
import { deviceRoutes } from '../pages/device/routes';
import { deviceSettingRoutes } from '../pages/deviceSetting/routes';
import { deviceListRoutes } from '../pages/devices/routes';
import { gatewayRoutes } from '../pages/gateway/routes';
import { generalRoutes } from '../pages/general/routes';
import { homeRoutes } from '../pages/home/routes';
import { houseRoutes } from '../pages/house/routes';
import { lanRoutes } from '../pages/lan/routes';
import { lockSetupRoutes } from '../pages/lockSetup/routes';
import { logRoutes } from '../pages/log/routes';
import { loginRoutes } from '../pages/login/routes';
import { memberRoutes } from '../pages/member/routes';
import { messageRoutes } from '../pages/message/routes';
import { mineRoutes } from '../pages/mine/routes';
import { newDeviceRoutes } from '../pages/newDevice/routes';
import { climateRoutes } from '../pages/panel/climate/routes';
import { powerRoutes } from '../pages/panel/power/routes';
import { sensorRoutes } from '../pages/panel/sensors/routes';
import { reportRoutes } from '../pages/report/routes';
import { roomRoutes } from '../pages/room/routes';
import { sceneRoutes } from '../pages/scene/routes';
import { smartRoutes } from '../pages/smart/routes';

/** Every screen that is built, from the tables of the page folders. `npm run routes` lists the others. */
export const screens: RouteTable = {
  ...daliRoutes,
  ...connectRoutes,
  ...deviceRoutes,
  ...deviceListRoutes,
  ...deviceSettingRoutes,
  ...gatewayRoutes,
  ...generalRoutes,
  ...homeRoutes,
  ...houseRoutes,
  ...lanRoutes,
  ...lockSetupRoutes,
  ...logRoutes,
  ...loginRoutes,
  ...memberRoutes,
  ...messageRoutes,
  ...mineRoutes,
  ...newDeviceRoutes,
  ...climateRoutes,
  ...powerRoutes,
  ...sensorRoutes,
  ...reportRoutes,
  ...roomRoutes,
  ...sceneRoutes,
  ...smartRoutes,
};
