import { deviceTabs, opensIn } from '../../../navigation/routes';
import type { Id } from '../../../contract/call';

/** The network that a device is to join, and what is known of the device. */
interface Joining {
  ssid: string;
  password: string;
  wifiDeviceType?: Id;
  deviceIcon?: string;
}

interface Hotspot {
  apName: string;
  apPassword: string;
  apPrefix: string;
  deviceName?: string;
}

declare module '../../../navigation/routes' {
  interface RouteParams {
    /** `connectWifiType`: 1 one key, 2 the device's own hotspot. */
    WiFiPassword: Hotspot &
      Pick<Joining, 'wifiDeviceType' | 'deviceIcon'> & { title: string; connectWifiType: 1 | 2 };
    WiFiConnecting: Joining & { bssid: string };
    WiFiUDPPrepare: Joining & Hotspot;
    WiFiUDPConnecting: Joining;
    WiFiList: { wifiCallback: (ssid: string, bssid: string) => void };
    UDP: Partial<Pick<Joining, 'ssid' | 'password'>> | undefined;
    UDPDebug: undefined;
  }
}

export const wifiRoutes = {
  ...opensIn(deviceTabs, {
    WiFiDeviceCategory: () => import('./DeviceCategory'),
    WiFiGuide: () => import('./Guide'),
    WiFiPassword: () => import('./Password'),
    WiFiConnecting: () => import('./Connecting'),
    WiFiUDPPrepare: () => import('./HotspotPrepare'),
    WiFiUDPConnecting: () => import('./HotspotConnecting'),
    WiFiList: () => import('./WifiList'),
  }),
  ...opensIn(['Login', 'User'], {
    UDP: () => import('./UDP'),
    UDPDebug: () => import('./UDPDebug'),
  }),
};
