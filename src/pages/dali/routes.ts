import type { RouteTable } from '../../components/lazyScreen';
import type { DaliGroupRecord } from '../../network/contract/dali';
import type { GatewayRecord } from '../../network/contract/gateway';

/** `callBack`: once the gateway's lists have changed. */
interface BusParams {
  getwayData: GatewayRecord;
  title: string;
  callBack?: () => void;
}

declare module '../../config/routes' {
  interface RouteParams {
    DaliScanResult: BusParams;
    DaliAddGroup: BusParams;
    DaliGroupSetting: BusParams & { groupData: DaliGroupRecord };
  }
}

export const daliRoutes: RouteTable = {
  DaliHome: () => import('./DaliHome'),
  DaliScanResult: () => import('./DaliScanResult'),
};
