import { AppState, Linking, NativeEventEmitter, NativeModules } from 'react-native';
import WifiManager from 'react-native-wifi-reborn';
import { isIOS } from '../platform';

export interface WifiNetwork {
  ssid: string;
  /** The address of the access point, if the phone tells it. */
  bssid?: string;
}

export interface NearbyNetwork {
  SSID: string;
  BSSID: string;
  /** Signal strength in dBm. */
  level: number;
}

/** The device maker's kit, which hands a device the Wi-Fi password. */
interface Kit {
  gotoSystemWifiList(): void;
  startConnectWifi(ssid: string, bssid: string, password: string): void;
  stopConnectWifi(): void;
  /** The functions from here on exist only on iPhones, where the kit alone tells the access point. */
  requestLocalNetworkAuth?(callback: (isGranted: boolean) => void): void;
  configWifi?(): void;
  wifiUpdate?(): void;
  stopMonitoringWifi?(): void;
}

const kit: Kit | undefined = NativeModules.TevoConnectWifiUtils;
const kitEvents = kit && new NativeEventEmitter(NativeModules.TevoConnectWifiUtils);

async function readNetwork(): Promise<WifiNetwork | undefined> {
  const ssid = await WifiManager.getCurrentWifiSSID().catch(() => undefined);
  if (!ssid) return void console.log('Cannot get current SSID!');
  if (isIOS) return { ssid };
  const bssid = await WifiManager.getBSSID().catch(() => undefined);
  if (!bssid) console.log('Cannot get current BSSID!');
  return { ssid, bssid };
}

let watchers = 0;

/** Reports the phone's Wi-Fi now and after each possible change. Returns the function that ends it. */
export function watchWifi(onNetwork: (network: WifiNetwork) => void): () => void {
  let isOver = false;
  watchers += 1;
  const tell = (network?: WifiNetwork) => {
    if (network?.ssid && !isOver) onNetwork(network);
  };
  const reports = kit?.configWifi && kitEvents?.addListener('WifiHaveBeenChanged', tell);
  const ask = () => (kit?.wifiUpdate ? kit.wifiUpdate() : void readNetwork().then(tell));
  if (kit?.configWifi) kit.configWifi();
  else ask();
  const returns = AppState.addEventListener('change', (state) => state === 'active' && ask());
  return () => {
    isOver = true;
    returns.remove();
    reports?.remove();
    watchers -= 1;
    if (!watchers) kit?.stopMonitoringWifi?.();
  };
}

/** The networks that the phone saw last, or with `again` sees now. iPhones give no app this list. */
export async function nearbyNetworks(again = false): Promise<NearbyNetwork[]> {
  const found = await (again ? WifiManager.reScanAndLoadWifiList() : WifiManager.loadWifiList());
  // After too many scans the phone answers with an error text instead.
  const networks = Array.isArray(found) ? found : await WifiManager.loadWifiList();
  // The package's name for hidden networks, which can't be joined by it.
  return networks.filter(({ SSID }) => SSID !== '(hidden SSID)');
}

export const TevoConnectWifiUtils = {
  /** Without the kit, devices can be set up only through their own hotspot. */
  isAvailable: Boolean(kit),
  gotoSystemWifiList(): void {
    if (kit) kit.gotoSystemWifiList();
    // On an iPhone, only the kit can open more than the app's own settings.
    else if (isIOS) void Linking.openSettings();
    else void Linking.sendIntent('android.settings.WIFI_SETTINGS');
  },
  /** Without the kit an iPhone asks by itself at the first datagram. */
  requestLocalNetworkAuth: () =>
    new Promise<boolean>((resolve) => {
      if (kit?.requestLocalNetworkAuth)
        kit.requestLocalNetworkAuth((isGranted) => resolve(Boolean(isGranted)));
      else resolve(true);
    }),
  /** Sends the Wi-Fi password to a waiting device. `onEnd` gets the device's address, or nothing after a failure. */
  startConnectWifi(
    ssid: string,
    bssid: string,
    password: string,
    onEnd: (bssid?: string) => void,
  ): () => void {
    const listeners = [
      kitEvents?.addListener('WifiConnectSuccess', ({ bssid: device }) => onEnd(device)),
      kitEvents?.addListener('WifiConnectFail', () => onEnd()),
    ];
    kit?.startConnectWifi(ssid, bssid, password);
    return () => {
      listeners.forEach((listener) => listener?.remove());
      kit?.stopConnectWifi();
    };
  },
};
