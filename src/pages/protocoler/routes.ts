import { deviceTabs, opensIn, panelStacks } from '../../navigation/routes';
import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../contract/call';
import type { GatewayRecord } from '../../contract/gateway/gateway';

export const protocolerRoutes = {
  ...opensIn(panelStacks, {
    ProtocolController: () => import('./ProtocolController'),
    RIStudyController: () => import('./RIStudyController'),
    RFController: () => import('./RFController'),
    RIController: () => import('./RIController'),
    RISelfLearn: () => import('./selfLearning/RISelfLearn'),
    RemoteControl: () => import('./remote/RemoteControl'),
    NewVirtualRemoteControl: () => import('./remote/NewVirtualRemoteControl'),
    ProtocolerSetting: () => import('./remote/ProtocolerSetting'),
    PlerCurtainSetting: () => import('./remote/PlerCurtainSetting'),
    PlerAirConditionSetting: () => import('./remote/PlerAirConditionSetting'),
  }),
  ...opensIn(deviceTabs, {
    ProtocolerController: () => import('./ProtocolerController'),
  }),
  ...opensIn(['User'], {
    ProtocolControlList: () => import('./controller/ProtocolControlList'),
    ProtocolControlCreat: () => import('./controller/ProtocolControlCreat'),
    ProtocolControlSetting: () => import('./controller/ProtocolControlSetting'),
    RIStudySetting: () => import('./controller/RIStudySetting'),
    ProtocolerList: () => import('./remote/ProtocolerList'),
    ProtocolerAddGuide: () => import('./remote/ProtocolerAddGuide'),
    ProtocolerTypeList: () => import('./remote/ProtocolerTypeList'),
    ProtocolerPreSetting: () => import('./remote/ProtocolerPreSetting'),
  }),
};

/** A controller under a gateway. With the brand "OTHER" it only has keys that people add. */
interface ControllerParams {
  deviceId?: Id;
  gatewayId: Id;
  title?: string;
  brand?: string;
}

declare module '../../navigation/routes' {
  interface RouteParams {
    RFController: PanelRouteParams;
    RIController: PanelRouteParams;
    RemoteControl: PanelRouteParams;
    NewVirtualRemoteControl: PanelRouteParams;
    /** `templateId` and `subAttributeTypeName` outrank those in `deviceData`. */
    ProtocolerController: PanelRouteParams & { templateId?: Id; subAttributeTypeName?: string };
    ProtocolController: PanelRouteParams;
    RIStudyController: PanelRouteParams;
    RISelfLearn: PanelRouteParams;
    ProtocolControlSetting: ControllerParams;
    RIStudySetting: ControllerParams;
    /** Sets up the controller `deviceId`, or makes a new one. */
    ProtocolControlCreat: { gatewayId: Id; deviceId?: Id; attributeType: string; title: string };
    ProtocolerAddGuide: { getwayData: GatewayRecord };
    /** `isGuide`, also of the next screen: adds the gateway's first device, which closes the guide, too. */
    ProtocolerTypeList: { getwayData: GatewayRecord; isGuide?: boolean };
    ProtocolerPreSetting: { getwayData: GatewayRecord; typeId: Id; name: string; isGuide?: boolean };
    /** Without `templateId` the screen asks for a template first. */
    ProtocolerSetting: { deviceId: Id; deviceName: string; templateId?: Id };
  }
}
