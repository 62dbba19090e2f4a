import type { RouteTable } from '../../navigation/routes';
import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../contract/call';

export const protocolerRoutes: RouteTable = {
  ProtocolController: () => import('./ProtocolController'),
  RIStudyController: () => import('./RIStudyController'),
  ProtocolerController: () => import('./ProtocolerController'),
  RFController: () => import('./RFController'),
  RIController: () => import('./RIController'),
  RemoteControl: () => import('./remote/RemoteControl'),
  NewVirtualRemoteControl: () => import('./remote/NewVirtualRemoteControl'),
  RISelfLearn: () => import('./selfLearning/RISelfLearn'),
  ProtocolControlList: () => import('./controller/ProtocolControlList'),
  ProtocolControlCreat: () => import('./controller/ProtocolControlCreat'),
  ProtocolControlSetting: () => import('./controller/ProtocolControlSetting'),
  RIStudySetting: () => import('./controller/RIStudySetting'),
};

/** A controller under a gateway. Its brand "OTHER" has no keys but those that people add. */
interface ControllerParams {
  deviceId?: Id;
  gatewayId: Id;
  title?: string;
  brand?: string;
}

declare module '../../navigation/routes' {
  interface RouteParams {
    /** What is given here counts before the same of the device. */
    ProtocolerController: PanelRouteParams & { templateId?: Id; subAttributeTypeName?: string };
    ProtocolController: PanelRouteParams;
    RIStudyController: PanelRouteParams;
    RISelfLearn: PanelRouteParams;
    ProtocolControlSetting: ControllerParams;
    RIStudySetting: ControllerParams;
    /** Sets up the controller `deviceId`, or makes a new one. */
    ProtocolControlCreat: { gatewayId: Id; deviceId?: Id; attributeType: string; title: string };
  }
}
