import type { RouteTable } from '../../components/lazyScreen';

export const smartRoutes: RouteTable = {
  EffectTime: () => import('./EffectTime'),
  ExecuteDevice: () => import('./ExecuteDevice'),
  ExecuteDeviceList: () => import('./ExecuteDeviceList'),
};
