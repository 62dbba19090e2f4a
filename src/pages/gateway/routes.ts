import type { RouteTable } from '../../components/lazyScreen';
import type { Id, PictureRecord } from '../../network/contract/call';
import type { GatewayRecord } from '../../network/contract/gateway';
import type { GatewayDetail } from '../../network/contract/gatewaySetting';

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

    ControllerSetting: { controlId: Id };
    ControllerSetting_Producer: { name: string; producerName: string };
    ControllerSetting_Mac: { mac: string };
    ControllerSetting_HardwareUpdate: { controlData: GatewayRecord };
    ControllerSetting_Location: { getwayData: GatewayRecord; callBack?: () => void };
    ControllerSetting_StartUsing: { name: string; getwayId: Id; callBack?: () => void };
    /** Of a controller. */
    GatewayInfo: { deviceId: Id; title: string };
  }
}

export const gatewayRoutes: RouteTable = {
  DeviceManage: () => import('./DeviceManage'),
  MultiFunctionRelay: () => import('./MultiFunctionRelay'),
  AddMultiFunctionDevice: () => import('./AddMultiFunctionDevice'),
  FindDevices: () => import('./FindDevices'),
  GatewayInfo: () => import('./GatewayInfo'),
  GroupManageList: () => import('./GroupManageList'),
  MultiGateway: () => import('./MultiGateway'),
  UnbindGateway: () => import('./UnbindGateway'),

  GatewaySetting: () => import('./GatewaySetting'),
  ControllerThumb: () => import('./ControllerThumb'),
  NetworkSetting: () => import('./NetworkSetting'),
  FirmwareUpgrade: () => import('./FirmwareUpgrade'),
  FirmwareUpgradeLog: () => import('./FirmwareUpgradeLog'),
  ReplaceDevice: () => import('./ReplaceDevice'),
  BleConfigWebPage: () => import('./BleConfigWebPage'),
  ControllerSetting: () => import('./ControllerSetting'),
  ControllerSetting_Producer: () =>
    import('./ControllerFact').then(({ Producer }) => ({ default: Producer })),
  ControllerSetting_Mac: () => import('./ControllerFact').then(({ Mac }) => ({ default: Mac })),
  ControllerSetting_HardwareUpdate: () => import('./HardwareUpdate'),
  ControllerSetting_Location: () => import('./ControllerLocation'),
  ControllerSetting_StartUsing: () => import('./StartUsing'),
  ZigbeeConfigWifi: () => import('./ZigbeeConfigWifi'),
};
