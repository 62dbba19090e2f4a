import { deviceTabs, opensIn, panelStacks } from '../../navigation/routes';
import type { Id, PictureRecord } from '../../contract/call';
import type { GatewayRecord } from '../../contract/gateway/gateway';
import type { GatewayDetail } from '../../contract/gateway/gatewaySetting';

declare module '../../navigation/routes' {
  interface RouteParams {
    /** `maxCount`: how many places are free. */
    AddMultiFunctionDevice: {
      title: string;
      type: Id;
      getwayData: GatewayRecord;
      maxCount: number;
      callBack?: () => void;
    };

    // Settings of a gateway
    ControllerThumb: { callBack: (picture: PictureRecord) => void };
    NetworkSetting: { parentId: Id };
    FirmwareUpgrade: { getwayData: GatewayRecord; callBack?: () => void };
    FirmwareUpgradeLog: { getwayData: GatewayRecord };
    ReplaceDevice: { getwayData: GatewayRecord; callBack?: () => void };
    RemoteVibrateSetting: {
      getwayData: GatewayRecord;
      isVibration: boolean;
      macAddresses?: GatewayDetail['macAddresses'];
      callBack: () => void;
    };
    AssociateGatewayList: { title: string; serialNumber: string };
    AddAssociate: { title: string; serialNumber: string; callBack: () => void };

    ControllerSetting: { controlId: Id };
    ControllerSetting_Producer: { name: string; producerName: string };
    ControllerSetting_Mac: { mac: string };
    ControllerSetting_HardwareUpdate: { controlData: GatewayRecord };
    ControllerSetting_Location: { getwayData: GatewayRecord; callBack?: () => void };
    ControllerSetting_StartUsing: { name: string; getwayId: Id; callBack?: () => void };
    GatewayHomePage: { title?: string };
    /** `deviceId` is that of a controller. */
    GatewayInfo: { deviceId: Id; title: string };
  }
}

export const gatewayRoutes = {
  ...opensIn(['User'], {
    DeviceManage: () => import('./DeviceManage'),
    MultiFunctionRelay: () => import('./relay/MultiFunctionRelay'),
    AddMultiFunctionDevice: () => import('./relay/AddMultiFunctionDevice'),
    FindDevices: () => import('./FindDevices'),
    GatewayInfo: () => import('./GatewayInfo'),
    MultiGateway: () => import('./MultiGateway'),
    BleConfigWebPage: () => import('./BleConfigWebPage'),
    ControllerSetting: () => import('./setting/ControllerSetting'),
    ControllerSetting_Producer: () =>
      import('./setting/ControllerFact').then(({ Producer }) => ({ default: Producer })),
    ControllerSetting_Mac: () => import('./setting/ControllerFact').then(({ Mac }) => ({ default: Mac })),
    ControllerSetting_HardwareUpdate: () => import('./setting/HardwareUpdate'),
    ZigbeeConfigWifi: () => import('./ZigbeeConfigWifi'),
  }),
  ...opensIn(panelStacks, {
    GatewayHomePage: () => import('./GatewayHomePage'),
  }),
  ...opensIn(deviceTabs, {
    GroupManageList: () => import('./GroupManageList'),
    UnbindGateway: () => import('./UnbindGateway'),
    GatewaySetting: () => import('./setting/GatewaySetting'),
    ControllerThumb: () => import('./setting/ControllerThumb'),
    NetworkSetting: () => import('./setting/NetworkSetting'),
    FirmwareUpgrade: () => import('./setting/FirmwareUpgrade'),
    FirmwareUpgradeLog: () => import('./setting/FirmwareUpgradeLog'),
    ReplaceDevice: () => import('./setting/ReplaceDevice'),
    AssociateGatewayList: () => import('./setting/AssociateGatewayList'),
    AddAssociate: () => import('./setting/AddAssociate'),
    ControllerSetting_Location: () => import('./setting/ControllerLocation'),
    ControllerSetting_StartUsing: () => import('./setting/StartUsing'),
    RemoteVibrateSetting: () => import('./setting/RemoteVibrateSetting'),
  }),
};
