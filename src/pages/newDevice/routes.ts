/*
 * Lists the screens for adding a device, each as a function that imports its module when called,
 * and merges the parameter types of three of them into the shared RouteParams.
 */
import type { RouteTable } from '../../components/lazyScreen';
import type { NewDeviceParams } from '../../config/routes';
import type { Id } from '../../network/contract/call';

declare module '../../config/routes' {
  interface RouteParams {
    /** Takes turns with the scanner. */
    AddDevice: { roomId?: Id; callBack?: () => void };
    /**
     * The callback must cope with undefined in each of its three arguments.
     */
    WiFiAddRoom: {
      floorText?: string;
      callBack: (id: Id | undefined, floor: number | undefined, floorText: string | undefined) => void;
    };
    WiFiSettingName: NewDeviceParams;
  }
}

export const newDeviceRoutes: RouteTable = {
  AddDeviceQRCode: () => import('./AddDeviceQRCode'),
  AddDevice: () => import('./AddDevice'),
  WiFiSettingRoom: () => import('./WiFiSettingRoom'),
  WiFiAddRoom: () => import('./WiFiAddRoom'),
  WiFiSettingName: () => import('./WiFiSettingName'),
};
