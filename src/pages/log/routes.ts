import { allTabs, deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { LogType } from '../../contract/message/logs';

declare module '../../navigation/routes' {
  interface RouteParams {
    Setting_Log: {
      /** Of a device or a scene. */
      businessId: Id;
      type: LogType;
      name: string;
      /** The kind of device: a scene panel's log can be narrowed to one key. */
      attributeType?: string;
    };
  }
}

export const logRoutes = {
  ...opensIn(allTabs, {
    LogsHub: () => import('./LogsHub'),
    Logs: () => import('./Logs'),
    LogDetail: () => import('./LogDetail'),
  }),
  ...opensIn(deviceTabs, {
    Setting_Log: () => import('./DeviceLog'),
  }),
};
