/*
 * Declares what each robot screen takes as parameters, merged into the shared `RouteParams`, and
 * pairs the same screen names with their pages.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { RobotTask } from '../../../contract/device/robot';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    RobotCall: undefined;
    RobotOrderList: undefined;
    RobotLocation: undefined;
    RobotHome: PanelRouteParams;
    /** `orderDetail` is shown until the cloud has answered; `callBack`: after the order was cancelled. */
    RobotOrderDetail: { orderId: Id; orderDetail?: RobotTask; callBack?: () => void };
  }
}

/**
 * Each page's module is loaded only when its function is called; `satisfies` checks the table yet
 * keeps the exact route names for the type.
 */
export const robotRoutes = {
  RobotHome: () => import('./RobotHome'),
  RobotCall: () => import('./RobotCall'),
  RobotOrderDetail: () => import('./RobotOrderDetail'),
  RobotOrderList: () => import('./RobotOrderList'),
  RobotLocation: () => import('./RobotLocation'),
} satisfies RouteTable;
