/*
 * Gathers the screens for adding a device into one table, with the lock and Wi-Fi tables spread in
 * last, so that on an equal name theirs would win.
 */
import { deviceTabs, opensIn, type NewDeviceParams } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import { lockRoutes } from './lock/routes';
import { wifiRoutes } from './wifi/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    /** This screen and the scanner replace each other. */
    AddDevice: { roomId?: Id; callBack?: () => void };
    /**
     * The callback's arguments may each be undefined, so a caller must cope with a new room of
     * unknown id or floor.
     */
    WiFiAddRoom: {
      floorText?: string;
      callBack: (id: Id | undefined, floor: number | undefined, floorText: string | undefined) => void;
    };
    WiFiSettingName: NewDeviceParams;
  }
}

export const connectWifiRoutes = {
  ...opensIn(deviceTabs, {
    AddDeviceQRCode: () => import('./AddDeviceQRCode'),
    AddDevice: () => import('./AddDevice'),
    WiFiSettingRoom: () => import('./WiFiSettingRoom'),
    WiFiAddRoom: () => import('./WiFiAddRoom'),
    WiFiSettingName: () => import('./WiFiSettingName'),
  }),
  ...lockRoutes,
  ...wifiRoutes,
};
