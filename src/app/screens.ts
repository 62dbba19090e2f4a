import type { RouteTable } from '../components/lazyScreen';
import { deviceRoutes } from '../pages/device/routes';
import { generalRoutes } from '../pages/general/routes';
import { loginRoutes } from '../pages/login/routes';
import { reportRoutes } from '../pages/report/routes';

/** Every screen that is built, from the tables of the page folders. `npm run routes` lists the others. */
export const screens: RouteTable = { ...deviceRoutes, ...generalRoutes, ...loginRoutes, ...reportRoutes };
