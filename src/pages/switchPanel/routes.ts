import type { PanelRouteParams } from '../../components/panel/usePanel';
import { deviceTabs, opensIn, panelStacks } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { DeviceRecord } from '../../contract/device/device';
import type { GatewayRecord } from '../../contract/gateway/gateway';
import type { PanelConfigRecord } from '../../contract/switchPanel/panelConfig';
import type { WallKeyFields } from '../../contract/switchPanel/wallKey';
import type { PanelButtonRecord, PanelDetailRecord } from '../../contract/switchPanel/wiredPanel';
import type { SwitchBindOption } from '../../contract/switchPanel/wirelessSwitch';

type PanelDevice = Pick<DeviceRecord, 'deviceId'> & Partial<DeviceRecord>;

/** What a switch is to do: run a scene, or something with a device. */
interface SwitchTargetParams {
  sceneId?: Id;
  deviceParams?: { deviceId: Id } & SwitchBindOption;
}

/** A key of a Wi-Fi or Zigbee panel. `callBack` runs after it was bound to something else. */
interface WallKeyParams {
  title: string;
  buttonId: Id;
  callBack: () => void;
}

declare module '../../navigation/routes' {
  interface RouteParams {
    THubPanel: PanelRouteParams;
    PanelButtonBind: PanelRouteParams;
    SmartPanel: PanelRouteParams;
    ButtonSetting: { title: string };
    ButtonSettingDetail: { title: string };
    PanelTypeList: { getwayData: GatewayRecord };
    /** The kind of the new panel, and the name that is suggested for it. */
    PanelPreSetting: {
      getwayData: GatewayRecord;
      firstAttributeType: string;
      secondAttributeType: string;
      name: string;
    };
    PanelDetail: { title: string; deviceData: PanelDevice };
    /** The keys of one group of an LED panel. `callBack`: after each change of what one does, with the key as it is now. */
    LedPanelButtonList: {
      title: string;
      deviceData: PanelDevice;
      buttonList?: PanelButtonRecord[];
      callBack: (button: PanelButtonRecord) => void;
    };
    /** `callBack`, here and in the next screens: runs after the keys of the panel were changed. */
    PanelConfig: { deviceData: PanelDevice; panelData: PanelDetailRecord; callBack: () => void };
    PanelAddress: Pick<PanelConfigRecord, 'panelAddressSetBackImage' | 'panelAddressSetbackImageNight'> & {
      title: string;
      deviceData: PanelDevice;
      callBack: () => void;
    };
    SwitchPanelButtonConfig: { deviceData: PanelDevice; callBack?: () => void };
    LedButtonSettingType: { title: string; deviceData: PanelDevice; callBack?: () => void };
    LedButtonSetting: { title: string; deviceData: PanelDevice; callBack?: () => void };
    /** `attributeType`: the kind of the panel, or of the gateway if the panel is one itself. */
    PanelRGBSetting: { title: string; deviceId?: Id; attributeType?: string };
    /** `WallKeyFields`: what the key does now. */
    WifiButtonBind: WallKeyParams & WallKeyFields;
    ZigbeePanelBindDevice: WallKeyParams;
    /** The wireless switches of a device or of a scene. */
    SwitchList: { deviceData?: { id?: Id }; sceneId?: Id };
    SwitchBinding: SwitchTargetParams;
    /** `suspendingText`: what the switch does already, if `statusCode` is 3. `bindSeriaNO`: the attempt to bind it. */
    SwitchBindingResult: SwitchTargetParams & {
      statusCode: 0 | 1 | 3;
      suspendingText?: string;
      bindSeriaNO?: string;
    };
  }
}

/** Panels on the wall, and what their keys do. */
export const switchPanelRoutes = {
  ...opensIn(panelStacks, {
    SmartPanel: () => import('./SmartPanel'),
    THubPanel: () => import('./THubPanel'),
    ButtonSetting: () => import('./ButtonSetting'),
    ButtonSettingDetail: () => import('./ButtonSettingDetail'),
    PanelRGBSetting: () => import('./PanelRGBSetting'),
    PanelButtonBind: () => import('./PanelButtonBind'),
  }),
  ...opensIn(['User'], {
    PanelGatewayList: () => import('./PanelGatewayList'),
    PanelTypeList: () => import('./PanelTypeList'),
    PanelPreSetting: () => import('./PanelPreSetting'),
  }),
  ...opensIn(deviceTabs, {
    PanelDetail: () => import('./PanelDetail'),
    LedPanelButtonList: () => import('./LedPanelButtonList'),
    PanelConfig: () => import('./PanelConfig'),
    PanelAddress: () => import('./PanelAddress'),
    SwitchPanelButtonConfig: () => import('./SwitchPanelButtonConfig'),
    LedButtonSettingType: () => import('./LedButtonSettingType'),
    LedButtonSetting: () => import('./LedButtonSetting'),
    WifiPanelButtonList: () => import('./WifiPanelButtonList'),
    WifiButtonBind: () => import('./WifiButtonBind'),
    ZigbeePanelBindDevice: () => import('./ZigbeePanelBindDevice'),
    SwitchList: () => import('./SwitchList'),
    SwitchBinding: () => import('./SwitchBinding'),
    SwitchBindingResult: () => import('./SwitchBindingResult'),
  }),
};
