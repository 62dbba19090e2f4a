/** Build settings: see docs/real-cloud.md. */
export type EnvironmentName = 'production' | 'inner_ip';

export const CurrentEnv = (process.env.EXPO_PUBLIC_ENV ?? 'production') as EnvironmentName;

// The browser version talks to whoever served it. A phone's release build must be told, see metro.config.js.
const host = process.env.EXPO_PUBLIC_HOST ?? globalThis.location?.origin ?? 'http://localhost:8080';

export const Envs = Object.freeze({
  host,
  wsHost: process.env.EXPO_PUBLIC_WS_HOST ?? host.replace(/^http/, 'ws'),
  speechHost: process.env.EXPO_PUBLIC_SPEECH_HOST ?? host,
});

const serversAt = (base = host) => ({
  host: base,
  wsHost: base.replace(/^http/, 'ws'),
  speechHost: base,
});

/** Servers that the developer page can switch to. */
export const OtherServers = {
  test: serversAt(process.env.EXPO_PUBLIC_TEST_HOST),
  production: serversAt(process.env.EXPO_PUBLIC_PRODUCTION_HOST),
};

export const NetParams = Object.freeze({
  baseUrl: Envs.host,
  wsBaseUrl: Envs.wsHost,
  speechHost: Envs.speechHost,
  noTokenErrorCode: -1001,
  networkTimeoutCode: -1003,
  networkTokenOutdatedCode: '300',
  networkBreak: -1010,
  /** In seconds. An answer with this number as its `code` means that the time ran out. */
  networkTimeout: 15,
  networkUserReactTimeoutTime: 5,
  networkTransferOwner: 30,
  networkDaliTimeout: 120,
});

export const IOS_APPSTORE_URL = process.env.EXPO_PUBLIC_IOS_STORE_URL ?? 'https://apps.apple.com/cn/';
export const ANDROID_YINYONGBAO_URL = process.env.EXPO_PUBLIC_ANDROID_STORE_URL ?? 'https://sj.qq.com/';
/** The App Store's lookup service, which knows the latest version; without this address the cloud is asked for it. */
export const IOS_LOOKUP_URL = process.env.EXPO_PUBLIC_IOS_LOOKUP_URL;

/** The push service's application key: 24 hexadecimal digits. */
export const PushAppKey = process.env.EXPO_PUBLIC_PUSH_KEY ?? '';

/** Looks up addresses. The real service needs a key of 32 hexadecimal digits; the stand-in cloud takes any. */
export const MapService = {
  host: process.env.EXPO_PUBLIC_MAP_HOST ?? `${host}/map`,
  key: process.env.EXPO_PUBLIC_MAP_KEY ?? '0'.repeat(32),
};

/** What the devices' firmware expects in each message on their own hotspot: 32 hexadecimal digits, in small letters. */
export const WifiToken = process.env.EXPO_PUBLIC_WIFI_TOKEN ?? '0'.repeat(32);

/** The password of a device's own hotspot, unless the cloud names another. */
export const HotspotPassword = process.env.EXPO_PUBLIC_HOTSPOT_PASSWORD ?? '36274159';

/** Typed into the phone field of the sign-in screen, these open the LAN mode. */
export const LanAccessTexts = (process.env.EXPO_PUBLIC_LAN_ACCESS ?? '10.77.203.9,10.77.203.8').split(',');

/** Where the LAN mode and its console look for a gateway at first. */
export const [LanHost, LanConsoleHost] = (
  process.env.EXPO_PUBLIC_LAN_HOSTS ?? '192.168.1.100,192.168.1.101'
).split(',');
