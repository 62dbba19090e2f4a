/*
 * Plays the phone's Wi-Fi in a browser, with the network list and the device setup both fetched
 * from `/wifi` on the configured host. The joined network is module state that `look` alone
 * changes and then reports to the watchers, whether a new watcher, the settings sheet or
 * `joinWifi` on the played phone set it off. Until the first `look` succeeds, `currentNetwork`
 * returns undefined.
 */
import { Envs } from '../../config/environment';
import { ActionSheet } from '../../utils/overlays';
import { addToPhone } from '../playedPhone.web';
import type { NearbyNetwork, WifiNetwork } from './wifi';

let joined: WifiNetwork | undefined;
let allowsLocalNetwork = true;
const watchers = new Set<(network: WifiNetwork) => void>();

export const currentNetwork = () => joined;

/** The stand-in cloud lists the networks around the demo house. */
export async function nearbyNetworks(): Promise<NearbyNetwork[]> {
  return (await fetch(`${Envs.host}/wifi`)).json();
}

/** Joins the wanted network, or the household's if there is none or it is gone. */
async function look(wanted = joined?.ssid) {
  // A failed request counts as an empty list, so the network joined before stays and no watcher is
  // called.
  const all = await nearbyNetworks().catch(() => []);
  const network = all.find(({ SSID }) => SSID === wanted) ?? all[0];
  if (!network) return;
  joined = { ssid: network.SSID, bssid: network.BSSID };
  for (const watcher of watchers) watcher(joined);
}

addToPhone({
  joinWifi: look,
  allowLocalNetwork: (isAllowed: boolean) => (allowsLocalNetwork = isAllowed),
});

export function watchWifi(onNetwork: (network: WifiNetwork) => void): () => void {
  watchers.add(onNetwork);
  // Reports to the earlier watchers as well, even if the network is the same.
  void look();
  return () => void watchers.delete(onNetwork);
}

export const TevoConnectWifiUtils = {
  isAvailable: true,
  /** A sheet in place of the system's settings. */
  async gotoSystemWifiList() {
    const all = await nearbyNetworks().catch(() => []);
    const items = all.map(({ SSID }) => ({ text: SSID }));
    const choice = await ActionSheet.open({ title: '手机设置：选择无线局域网', items });
    if (choice !== undefined) await look(all[choice]?.SSID);
  },
  requestLocalNetworkAuth: async () => allowsLocalNetwork,
  startConnectWifi(
    ssid: string,
    _bssid: string,
    password: string,
    onEnd: (bssid?: string) => void,
  ): () => void {
    const controller = new AbortController();
    const request = { method: 'POST', body: JSON.stringify({ ssid, password }), signal: controller.signal };
    fetch(`${Envs.host}/wifi`, { ...request, headers: { 'Content-Type': 'application/json' } })
      .then((answer) => answer.json())
      .then(({ bssid }) => !controller.signal.aborted && onEnd(bssid))
      .catch(() => !controller.signal.aborted && onEnd());
    return () => controller.abort();
  },
};
