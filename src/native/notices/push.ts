import { NativeEventEmitter, NativeModules } from 'react-native';

/** The push service (JPush). Without its native module the app works, but gets no notifications. */
const module = NativeModules.PushModule;
const events = module && new NativeEventEmitter(module);

function listen<Payload>(name: string, listener: (payload: Payload) => void): () => void {
  const subscription = events?.addListener(name, (payload: unknown) => listener(payload as Payload));
  return () => subscription?.remove();
}

export interface PushNotification {
  /** "notificationOpened" when the person tapped it. */
  kind: string;
}

export const pushService = {
  init: (appKey: string): void => module?.init(appKey),
  /** Sets the badge of the notifications and of the app's icon. */
  setBadge: (count: number): void => module?.setBadge(count),
  /** This installation's address at the push service, or "" if it has none. */
  getRegistrationID: async (): Promise<string> => (await module?.getRegistrationID())?.registerID ?? '',
  onConnection: (listener: (state: { connected: boolean }) => void) => listen('connection', listener),
  onNotification: (listener: (notification: PushNotification) => void) => listen('notification', listener),
};
