import type { RouteTable } from '../../components/lazyScreen';
import type { Id } from '../../network/contract/call';
import type { DeviceSettingRecord } from '../../network/contract/deviceSetting';
import type { LogType } from '../../network/contract/logs';
import type { Actions } from '../../utils/actions';
import type { RepeatType } from '../../utils/repeat';

/** What a page of a device's settings is opened with; `callBack` after it has saved something. */
export interface DeviceSettingParams {
  deviceData: DeviceSettingRecord;
  callBack?: () => void;
}

declare module '../../config/routes' {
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
    Setting_Log: {
      /** Of a device or a scene. */
      businessId: Id;
      type: LogType;
      name: string;
      /** The kind of device: a scene panel's log can be narrowed to one key. */
      attributeType?: string;
    };
    /** The timers of a device or of a scene; `callBack` after every change made in the editor. */
    Setting_TimingList: {
      deviceData?: { id?: Id };
      sceneId?: Id;
      isJuniorUser?: boolean;
      callBack?: () => void;
    };
    Setting_AddTiming: {
      title: string;
      sceneId?: Id;
      deviceId?: Id;
      timerId?: Id;
      uuid?: string;
      status?: 0 | 1;
      type?: RepeatType;
      /** Weekdays, as in `Repeat`. */
      selects?: string;
      /** Today at the timer's time. */
      currentDate?: Date;
      deviceStatus?: Actions;
      callBack?: () => void;
    };
    ShareDetail: {
      id: Id;
      name: string;
      /** "yyyy-MM-dd". */
      beginDate: string;
      endDate: string;
      callBack: () => void;
    };
    Setting_Dependency: { deviceData: { id?: Id }; isJuniorUser?: boolean };
    Setting_ParamsSetting: { deviceData: { id?: Id; attributeTypeName?: string } };
  }
}

export const deviceSettingRoutes: RouteTable = {
  DeviceSetting: () => import('./DeviceSetting'),
  Setting_AboutController: () => import('./AboutController'),
  Setting_Attributes: () => import('./Attributes'),
  Setting_Classification: () => import('./Classification'),
  Setting_Room: () => import('./RoomPicker'),
  Setting_Rhythm: () => import('./Rhythm'),
  Setting_Maxopenning: () => import('./MaxOpening'),
  Setting_NobodyTime: () => import('./NobodyTime'),
  Setting_Timeout: () => import('./Timeout'),
  Setting_Overelectric: () => import('./Overelectric'),
  Setting_Voltage: () => import('./Voltage'),
  Setting_PowerStatus: () => import('./PowerStatus'),
  Setting_Log: () => import('./DeviceLog'),
  Setting_TimingList: () => import('./TimingList'),
  Setting_AddTiming: () => import('./AddTiming'),
  Setting_Share: () => import('./Share'),
  ShareDetail: () => import('./ShareDetail'),
  Setting_Dependency: () => import('./Dependency'),
  Setting_ParamsSetting: () => import('./ParamsSetting'),
  TimingManager: () => import('./TimingManager'),
};
