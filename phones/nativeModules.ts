/*
 * Defines the state that one phone's native modules share, and builds React Native's modules on
 * top of it. Storage calls read and write `stored`, while socket events travel back to the app
 * through `emit`. The model supplies sizes and decides which names and shapes of the two platforms
 * are used. Fixed values are kept in a table of their own and joined to the modules at the end as
 * `getConstants`.
 */
import { WebSocket } from 'ws';
import type { Model } from './models';

/** The state that the native modules of a phone share. */
export interface Memory {
  /** The entries of both the plain and the protected store. */
  stored: Map<string, string>;
  /** The phone's files by address. The photo album shows all of them. */
  files: Map<string, Uint8Array>;
  /** The number of requests that wait for an answer. */
  asking: number;
  /** The messages of refused requests. */
  refusals: string[];
  /** How often the app has asked to be started anew. */
  restarts: number;
  /**
   * Carries an event from a native module to the app's listeners.
   */
  emit: (event: string, payload?: unknown) => void;
}

/** The native modules of React Native and other packages except Expo's. All others answer nothing. */
export function nativeModules(
  { stored, emit }: Memory,
  { isIOS, width, height, scale, insets }: Model,
): Record<string, Record<string, unknown>> {
  // 160 dots per inch stand for one pixel in a point, so a scale of 3 gives 480.
  const size = { width, height, scale, fontScale: 1, densityDpi: 160 * scale };
  // The same screen in pixels: 360 by 800 points at scale 3 become 1080 by 2400.
  const pixels = { ...size, width: scale * width, height: scale * height };
  // By the number that the app passes to `connect`. The events carry it too, so the app can tell
  // its sockets apart.
  const sockets = new Map<number, WebSocket>();
  const rights = new Set<string>();
  const constants = {
    PlatformConstants: {
      ...(isIOS
        ? { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }
        : { Version: 35, Release: '15' }),
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    },
    DeviceInfo: {
      Dimensions: { window: size, screen: size, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    },
    SourceCode: { scriptURL: 'file:///main.jsbundle' },
    I18nManager: { isRTL: false },
    BlobModule: { BLOB_URI_SCHEME: 'content' },
    StatusBarManager: { HEIGHT: 24 },
    RNCSafeAreaContext: {
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width, height },
        insets: { left: 0, right: 0, ...insets },
      },
    },
  };
  const modules: Record<string, Record<string, unknown>> = {
    NativeMicrotasksCxx: { queueMicrotask },
    PlatformLocalStorage: {
      // The pairs keep the order of the keys, with null for a missing entry. They are read at
      // once, but `done` runs only after the caller has returned.
      multiGet: (keys: string[], done: (problem: null, pairs: unknown) => void) =>
        setImmediate(
          done,
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      // Stores before it returns, so a `multiGet` right after it finds the new values even if
      // `done` hasn't run yet.
      multiSet(pairs: [string, string][], done: (problem: null) => void) {
        pairs.forEach(([key, value]) => stored.set(key, value));
        setImmediate(done, null);
      },
      multiRemove(keys: string[], done: (problem: null) => void) {
        keys.forEach((key) => stored.delete(key));
        setImmediate(done, null);
      },
    },
    WebSocketModule: {
      connect(url: string, protocols: string[] | null, options: object, id: number) {
        const socket = new WebSocket(url, protocols ?? [], options);
        sockets.set(id, socket);
        socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
        socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
        socket.on('close', (code, reason) => emit('websocketClosed', { id, code, reason: String(reason) }));
        // Without this listener Node would throw the error of a failed connection. `ws` emits
        // `close` afterwards, so the app hears of both.
        socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
      },
      // An unknown number is ignored. `ws` throws while a socket is still connecting, so the app
      // has to wait for `websocketOpen`.
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
    },
    // Animations end at once.
    [isIOS ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      // Reports the final value as reached without any steps between. The timeout keeps `done`
      // from running before the call that started the animation has returned.
      startAnimatingNode: (
        _id: number,
        _node: number,
        { toValue }: { toValue?: number },
        done?: (end: object) => void,
      ) => done && setTimeout(done, 0, { finished: true, value: toValue }),
    },
    WifiManager: {
      getCurrentWifiSSID: async () => 'YunQi-Home_2.4G',
      getBSSID: async () => '02:00:00:00:00:00',
      loadWifiList: async () => [],
      forceWifiUsageWithOptions: async () => {},
    },
    // Grants every permission.
    PermissionsAndroid: {
      // False until the app has requested this right, so it goes through its request once on each
      // new phone.
      checkPermission: async (right: string) => rights.has(right),
      requestPermission: async (right: string) => (rights.add(right), 'granted'),
    },
    ImageLoader: { getSize: async () => (isIOS ? [1200, 900] : { width: 1200, height: 900 }) },
    TcpSockets: {},
    UdpSockets: {},
  };
  // Spreading the existing entry first keeps a module's functions if its name is in both tables.
  for (const [name, values] of Object.entries(constants))
    modules[name] = { ...modules[name], getConstants: () => values };
  return modules;
}
