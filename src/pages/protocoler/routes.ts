import type { RouteTable } from '../../navigation/routes';
import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../contract/call';

export const protocolerRoutes: RouteTable = {
  ProtocolController: () => import('./ProtocolController'),
  RIStudyController: () => import('./RIStudyController'),
  ProtocolerController: () => import('./ProtocolerController'),
  RFController: () => import('./RFController'),
  RIController: () => import('./RIController'),
};

declare module '../../navigation/routes' {
  interface RouteParams {
    /** What is given here counts before the same of the device. */
    ProtocolerController: PanelRouteParams & { templateId?: Id; subAttributeTypeName?: string };
  }
}
