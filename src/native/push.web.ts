/*
 * Plays push notifications in the browser: `init` adds `phone.notify`, which passes a notification
 * to the current listeners, and the badge becomes a number in the page's title.
 */
import { PhoneInfo } from './phoneInfo';
import { addToPhone } from './playedPhone.web';
import type { PushNotification } from './push';

const listeners = new Set<(notification: PushNotification) => void>();

/** `phone.notify()` plays the tap on a notification. */
export const pushService = {
  init(_appKey: string): void {
    addToPhone({
      notify: (kind = 'notificationOpened') => listeners.forEach((listener) => listener({ kind })),
    });
  },
  /** The page's title stands for the app's icon. */
  setBadge(count: number): void {
    // Removes the earlier count first: with 5, "(3) Home" becomes "(5) Home", and with 0 just
    // "Home".
    const name = document.title.replace(/^\(\d+\) /, '');
    document.title = count ? `(${count}) ${name}` : name;
  },
  getRegistrationID: async () => PhoneInfo.getPhoneId(),
  onConnection: (_listener: (state: { connected: boolean }) => void) => () => {},
  onNotification(listener: (notification: PushNotification) => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
