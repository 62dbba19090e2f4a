import { AppState, Linking, NativeEventEmitter, NativeModules } from 'react-native';
import WifiManager from 'react-native-wifi-reborn';
import { isIOS } from '../platform';

export interface WifiNetwork {
  ssid: string;
  /** Its access point, where the phone tells. */
  bssid?: string;
}

export interface NearbyNetwork {
  SSID: string;
  BSSID: string;
  /** dBm. */
  level: number;
}

/** The devices' own kit. */
interface Kit {
  startConnectWifi(ssid: string, bssid: string, password: string): void;
  stopConnectWifi(): void;
  /** Of iPhones alone, which tell the access point only this way. */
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

/** Tells the phone's Wi-Fi at once, and again whenever it may be another. Returns the function that ends it. */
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

/** What the phone saw last, or what it sees when it looks again. iPhones tell nobody. */
export async function nearbyNetworks(again = false): Promise<NearbyNetwork[]> {
  const found = await (again ? WifiManager.reScanAndLoadWifiList() : WifiManager.loadWifiList());
  // A phone that was asked too often answers with the reason.
  const networks = Array.isArray(found) ? found : await WifiManager.loadWifiList();
  // How the package calls those that keep their name to themselves: nobody could join them by it.
  return networks.filter(({ SSID }) => SSID !== '(hidden SSID)');
}

export const TevoConnectWifiUtils = {
  /** Without the kit, devices join only by their own hotspot. */
  isAvailable: Boolean(kit),
  gotoSystemWifiList(): void {
    if (isIOS) void Linking.openSettings();
    else void Linking.sendIntent('android.settings.WIFI_SETTINGS');
  },
  /** Without the kit an iPhone asks by itself, at the first datagram. */
  requestLocalNetworkAuth: () =>
    new Promise<boolean>((resolve) => {
      if (kit?.requestLocalNetworkAuth)
        kit.requestLocalNetworkAuth((isGranted) => resolve(Boolean(isGranted)));
      else resolve(true);
    }),
  /** Hands the network to a device that waits for it: `onEnd` with the device's address, or without one. */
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
