import { Envs } from '../../config/environment';
import { notices } from './notices.web';
import { showNotification } from './notificationBanner.web';
import { PhoneInfo } from '../phoneInfo';
import { addToPhone } from '../playedPhone.web';
import type { PushNotification } from './push';

const listeners = new Set<(notification: PushNotification) => void>();
const tell = (kind: string) => listeners.forEach((listener) => listener({ kind }));
const open = () => tell('notificationOpened');

let badge = 0;

/** The stand-in cloud plays the push service. Like a phone, this reconnects by itself. */
function connect(): void {
  const socket = new WebSocket(`${Envs.wsHost}/notifications/${PhoneInfo.getPhoneId()}`);
  socket.onclose = () => setTimeout(connect, 10_000);
  socket.onmessage = async ({ data }) => {
    if (!(await notices.areAllowed())) return;
    showNotification({ ...JSON.parse(data), open });
    // An app in the background gets no event, only a higher count on its icon.
    if (document.hidden) pushService.setBadge(badge + 1);
    else tell('notificationArrived');
  };
}

let isConnected = false;

/** `phone.notify()` plays a tap on a notification. */
export const pushService = {
  init(_appKey: string): void {
    addToPhone({ notify: (kind = 'notificationOpened') => tell(kind) });
    if (!isConnected) connect();
    isConnected = true;
  },
  /** Shows the count in the page's title, which stands for the app's icon. */
  setBadge(count: number): void {
    badge = count;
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
