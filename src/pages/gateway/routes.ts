import type { RouteTable } from '../../components/lazyScreen';
import type { Id } from '../../network/contract/call';
import type { GatewayRecord } from '../../network/contract/gateway';

declare module '../../config/routes' {
  interface RouteParams {
    /** `maxCount`: how many places are free. */
    AddMultiFunctionDevice: {
      title: string;
      type: Id;
      getwayData: GatewayRecord;
      maxCount: number;
      callBack?: () => void;
    };
  }
}

export const gatewayRoutes: RouteTable = {
  DeviceManage: () => import('./DeviceManage'),
  MultiFunctionRelay: () => import('./MultiFunctionRelay'),
  AddMultiFunctionDevice: () => import('./AddMultiFunctionDevice'),
  FindDevices: () => import('./FindDevices'),
  UnbindGateway: () => import('./UnbindGateway'),
};
