/*
 * Registers the pages of a device's settings with the navigation and declares what each is opened
 * with. The two halves are tied by name: a key in deviceSettingRoutes leads to the page, and the
 * same key in RouteParams gives the type that useParams and navigate work with. A page that is
 * renamed or added here needs both to agree.
 */
import { allTabs, deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { DeviceSettingParams } from './useSaveDevice';

/**
 * Merges these entries into the RouteParams of that module. It exists for the type checker only
 * and does nothing at run time.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    Setting_AboutController: DeviceSettingParams;
    Setting_Attributes: DeviceSettingParams;
    /** `classType`: 1 the natural class, 2 the subtype; `currentV`: the current class. */
    Setting_Classification: DeviceSettingParams & { classType: 1 | 2; title: string; currentV?: string };
    Setting_Rhythm: DeviceSettingParams & { title?: string };
    /** `longstopenText`: the current limit as text. */
    Setting_Maxopenning: DeviceSettingParams & { longstopenText?: string };
    Setting_NobodyTime: DeviceSettingParams;
    /** `callBack` runs with each choice: the hours, or undefined for no reminder. */
    Setting_Timeout: { callBack?: (hours?: number) => void } | undefined;
    /** `callBack` runs with each choice, and after saving. */
    Setting_Overelectric: Omit<DeviceSettingParams, 'callBack'> & {
      /**
       * Takes the place of the callBack omitted above; merely intersecting the two would give a
       * function type with both signatures.
       */
      callBack?: (overcurrent?: number) => void;
    };
    Setting_Voltage: DeviceSettingParams;
    Setting_PowerStatus: DeviceSettingParams & { powerOnStatusValue?: Id };
    /**
     * This page and Setting_ParamsSetting ask for a few fields only, so an opener needs no
     * complete record.
     */
    Setting_Dependency: { deviceData: { id?: Id }; isJuniorUser?: boolean };
    Setting_ParamsSetting: { deviceData: { id?: Id; attributeTypeName?: string } };
  }
}

export const deviceSettingRoutes = {
  ...opensIn(deviceTabs, {
    // Each import runs when its function is called, so a page's code isn't loaded just by
    // registering it.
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
    // Registered with allTabs, unlike the pages above, which are registered with deviceTabs.
    Setting_Room: () => import('./RoomPicker'),
  }),
};
