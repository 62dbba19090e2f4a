import type { RouteTable } from '../../navigation/routes';
import type { DeviceRecord } from '../../contract/device/device';
import type { GatewayRecord } from '../../contract/gateway/gateway';
import type { PanelButtonRecord } from '../../contract/switchPanel/wiredPanel';

declare module '../../navigation/routes' {
  interface RouteParams {
    PanelTypeList: { getwayData: GatewayRecord };
    /** The kind of the new panel, and its name unless somebody changes it. */
    PanelPreSetting: {
      getwayData: GatewayRecord;
      firstAttributeType: string;
      secondAttributeType: string;
      name: string;
    };
    PanelDetail: { title: string; deviceData: Pick<DeviceRecord, 'deviceId'> & Partial<DeviceRecord> };
    /** The keys of one group of an LED panel. `callBack`: after each change of what they do. */
    LedPanelButtonList: { title: string; buttonList?: PanelButtonRecord[]; callBack: () => void };
  }
}

/** Panels on the wall, and what their keys do. */
export const switchPanelRoutes: RouteTable = {
  PanelGatewayList: () => import('./PanelGatewayList'),
  PanelTypeList: () => import('./PanelTypeList'),
  PanelPreSetting: () => import('./PanelPreSetting'),
  PanelDetail: () => import('./PanelDetail'),
  LedPanelButtonList: () => import('./LedPanelButtonList'),
};
