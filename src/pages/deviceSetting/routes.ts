import { allTabs, deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { DeviceSettingParams } from './useSaveDevice';

declare module '../../navigation/routes' {
  interface RouteParams {
    Setting_AboutController: DeviceSettingParams;
    Setting_Attributes: DeviceSettingParams;
    /** `classType`: 1 what kind of thing it is, 2 of which sort; `currentV`: its class so far. */
    Setting_Classification: DeviceSettingParams & { classType: 1 | 2; title: string; currentV?: string };
    Setting_Rhythm: DeviceSettingParams & { title?: string };
    /** `longstopenText`: the present time in words. */
    Setting_Maxopenning: DeviceSettingParams & { longstopenText?: string };
    Setting_NobodyTime: DeviceSettingParams;
    /** `callBack` with each choice: hours, or nothing for none. */
    Setting_Timeout: { callBack?: (hours?: number) => void } | undefined;
    /** `callBack` also with each choice. */
    Setting_Overelectric: Omit<DeviceSettingParams, 'callBack'> & {
      callBack?: (overcurrent?: number) => void;
    };
    Setting_Voltage: DeviceSettingParams;
    Setting_PowerStatus: DeviceSettingParams & { powerOnStatusValue?: Id };
    Setting_Dependency: { deviceData: { id?: Id }; isJuniorUser?: boolean };
    Setting_ParamsSetting: { deviceData: { id?: Id; attributeTypeName?: string } };
  }
}

export const deviceSettingRoutes = {
  ...opensIn(deviceTabs, {
    DeviceSetting: () => import('./DeviceSetting'),
    Setting_AboutController: () => import('./AboutController'),
    Setting_Attributes: () => import('./Attributes'),
    Setting_Classification: () => import('./Classification'),
    Setting_Rhythm: () => import('./Rhythm'),
    Setting_Maxopenning: () => import('./MaxOpening'),
    Setting_NobodyTime: () => import('./NobodyTime'),
    Setting_Timeout: () => import('./Timeout'),
    Setting_Overelectric: () => import('./Overelectric'),
    Setting_Voltage: () => import('./Voltage'),
    Setting_PowerStatus: () => import('./PowerStatus'),
    Setting_Dependency: () => import('./Dependency'),
    Setting_ParamsSetting: () => import('./ParamsSetting'),
  }),
  ...opensIn(allTabs, {
    Setting_Room: () => import('./RoomPicker'),
  }),
};
