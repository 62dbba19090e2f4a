import WifiManager from 'react-native-wifi-reborn';
import { isIOS } from '../platform';

/** Milliseconds after which the phone is taken to have no Wi-Fi. */
const PATIENCE = 3000;

/** Who wants the app there: whoever lets go last ends it for all. */
const holders = new Set<object>();
/** The phone answers only once there is a Wi-Fi, and bears few open questions. */
let joining: Promise<void> | undefined;

const bind = (isBound: boolean): Promise<unknown> =>
  WifiManager.forceWifiUsageWithOptions(isBound, { noInternet: isBound }).catch(() => {});

/** Not while the phone may still lead the app there: that would undo it. */
function letGo(): void {
  if (!holders.size && !joining) void bind(false);
}

/**
 * Android avoids a Wi-Fi without internet, such as a device's own: this leads the app there, with all that it asks the
 * cloud, until `release`. Sockets opened after `ready` stay there for good.
 */
export function stayOnWifi(): { ready: Promise<void>; release: () => void } {
  if (isIOS) return { ready: Promise.resolve(), release: () => {} };
  const holder = {};
  holders.add(holder);
  joining ??= bind(true).then(() => {
    joining = undefined;
    // Nobody may want it any more.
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
