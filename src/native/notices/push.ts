import { NativeEventEmitter, NativeModules } from 'react-native';

/** The push service (JPush). Without its module the app runs on, without notifications. */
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
  /** Both the notifications' badge and the app icon's. */
  setBadge: (count: number): void => module?.setBadge(count),
  /** This installation's address at the service; empty when there is none. */
  getRegistrationID: async (): Promise<string> => (await module?.getRegistrationID())?.registerID ?? '',
  onConnection: (listener: (state: { connected: boolean }) => void) => listen('connection', listener),
  onNotification: (listener: (notification: PushNotification) => void) => listen('notification', listener),
};
