import type { RouteTable } from '../../components/lazyScreen';

export const gatewayRoutes: RouteTable = {
  UnbindGateway: () => import('./UnbindGateway'),
};
