import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';

/** What a person asks for from outside the app: with a notification, a home-screen shortcut, the voice assistant. */
const names: readonly string[] = [
  NotificationKeys.kJpushMessageNotification,
  NotificationKeys.kRNShortCutsNotification,
  NotificationKeys.kEnterVoiceSetting,
];

/** Milliseconds in which an app starts, also a slow one. Later on somebody else may sign in. */
const PATIENCE = 30_000;

let isAwaited = false;
let pending: { deliver: () => void; since: number } | undefined;
eventBus.on(NotificationKeys.kLogoutNotification, () => (pending = undefined));

/** An event of the phone for the app's bus. An intent that starts the app comes too early: the last one waits a while. */
export const emitFromPhone: typeof eventBus.emit = (name, ...payload) => {
  const deliver = () => eventBus.emit(name, ...payload);
  if (isAwaited || !names.includes(name)) deliver();
  else pending = { deliver, since: Date.now() };
};

/** For the screen that carries intents out, once it listens. Returns the function that ends it. */
export function takeIntents(): () => void {
  isAwaited = true;
  if (pending && Date.now() - pending.since < PATIENCE) pending.deliver();
  pending = undefined;
  return () => void (isAwaited = false);
}
