import type { RouteTable } from '../../components/lazyScreen';
import type { Id } from '../../network/contract/call';
import type { LogType } from '../../network/contract/logs';

declare module '../../config/routes' {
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

export const deviceSettingRoutes: RouteTable = {
  Setting_Log: () => import('./DeviceLog'),
};
