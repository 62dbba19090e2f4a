import WifiManager from 'react-native-wifi-reborn';
import { isIOS } from '../platform';

/** Milliseconds to wait for a Wi-Fi before the phone counts as having none. */
const PATIENCE = 3000;

/** One entry for each caller that still needs the Wi-Fi; the last release frees the app. */
const holders = new Set<object>();
/** One request for all callers: the phone answers only once there is a Wi-Fi, and allows few open requests. */
let joining: Promise<void> | undefined;

const bind = (isBound: boolean): Promise<unknown> =>
  WifiManager.forceWifiUsageWithOptions(isBound, { noInternet: isBound }).catch(() => {});

/** Not while `joining`: the phone could bind the app to the Wi-Fi after this has freed it. */
function letGo(): void {
  if (!holders.size && !joining) void bind(false);
}

/**
 * Android avoids a Wi-Fi without internet, such as a device's hotspot. This binds the whole app to the Wi-Fi, requests
 * to the cloud included, until `release`. Sockets opened after `ready` stay on the Wi-Fi for good.
 */
export function stayOnWifi(): { ready: Promise<void>; release: () => void } {
  if (isIOS) return { ready: Promise.resolve(), release: () => {} };
  const holder = {};
  holders.add(holder);
  joining ??= bind(true).then(() => {
    joining = undefined;
    // All callers may have released it meanwhile.
    letGo();
  });
  const joined = joining;
  return {
    ready: new Promise((resolve) => {
      const timer = setTimeout(resolve, PATIENCE);
      void joined.then(() => {
        clearTimeout(timer);
        resolve();
      });
    }),
    release() {
      if (holders.delete(holder)) letGo();
    },
  };
}
