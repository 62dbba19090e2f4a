import type { RouteTable } from '../../components/lazyScreen';

export const gatewayRoutes: RouteTable = {
  DeviceManage: () => import('./DeviceManage'),
  UnbindGateway: () => import('./UnbindGateway'),
};
