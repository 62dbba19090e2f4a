import type { RouteTable } from '../../components/lazyScreen';
import type { NewDeviceParams } from '../../config/routes';
import type { Id } from '../../network/contract/call';

declare module '../../config/routes' {
  interface RouteParams {
    WiFiAddRoom: {
      floorText?: string;
      callBack: (id: Id, floor: number | undefined, floorText: string | undefined) => void;
    };
    WiFiSettingName: NewDeviceParams;
  }
}

export const newDeviceRoutes: RouteTable = {
  WiFiSettingRoom: () => import('./WiFiSettingRoom'),
  WiFiAddRoom: () => import('./WiFiAddRoom'),
  WiFiSettingName: () => import('./WiFiSettingName'),
};
