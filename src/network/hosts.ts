/*
 * Builds the addresses for requests, web pages and sockets from a base and a path. In the in-house
 * environment a stored host takes precedence over the base in `NetParams`; until `getAndSaveUrl`
 * has loaded it, the standard base is used.
 */
import { LocalStorageKeys } from '../config/constants';
import { CurrentEnv, NetParams } from '../config/environment';
import { keyValueStore } from '../native/keyValueStore';
import { parseJson } from '../utils/json';

export interface CustomNetworkParams {
  host?: string;
  wsHost?: string;
  speechHost?: string;
}

/** The in-house environment may talk to other servers; the developer page chooses them. */
export const CustomHostStore = {
  host: undefined as string | undefined,
  wsHost: undefined as string | undefined,
  speechHost: undefined as string | undefined,

  async getAndSaveUrl(): Promise<void> {
    if (CurrentEnv !== 'inner_ip') return;
    CustomHostStore.init(
      parseJson(await keyValueStore.getItem(LocalStorageKeys.kCustomNetworkParamsInfo), {}),
    );
  },

  init({ host, wsHost, speechHost }: CustomNetworkParams): void {
    // Sets all three fields, so one missing from the record becomes undefined instead of keeping
    // its former host.
    Object.assign(CustomHostStore, { host, wsHost, speechHost });
  },

  clear(): void {
    CustomHostStore.init({ host: '', wsHost: '', speechHost: '' });
  },
};

function customBase(field: 'host' | 'wsHost'): string | undefined {
  // `||` turns false into undefined, because the callers' `??` would keep false as a base.
  return (CurrentEnv === 'inner_ip' && CustomHostStore[field]) || undefined;
}

/** The address of a page that the cloud serves. */
export const WebUrls = (path: string) => (customBase('host') ?? NetParams.baseUrl) + path;

export const getWsBaseUrl = () => customBase('wsHost') ?? NetParams.wsBaseUrl;

export function getFullApiUrl(path?: string): string {
  if (!path) return '';
  // Whole addresses stay as they are, while "/room" becomes the base plus "/api/room".
  if (/^(https?|ftp|file):\/\/./.test(path)) return path;
  return `${customBase('host') ?? NetParams.baseUrl}/api${path}`;
}
