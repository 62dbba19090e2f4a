import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';

/** Requests from outside the app: by a tapped notification, a home-screen shortcut or a voice command. */
const names: readonly string[] = [
  NotificationKeys.kJpushMessageNotification,
  NotificationKeys.kRNShortCutsNotification,
  NotificationKeys.kEnterVoiceSetting,
];

/** Milliseconds that even a slow start takes. An older intent may be meant for somebody else who signed in. */
const PATIENCE = 30_000;

let isAwaited = false;
let pending: { deliver: () => void; since: number } | undefined;
eventBus.on(NotificationKeys.kLogoutNotification, () => (pending = undefined));

/** Emits an event of the phone. The latest of those in `names` waits for `takeIntents` if the app has just started. */
export const emitFromPhone: typeof eventBus.emit = (name, ...payload) => {
  const deliver = () => eventBus.emit(name, ...payload);
  if (isAwaited || !names.includes(name)) deliver();
  else pending = { deliver, since: Date.now() };
};

/** Called by the screen that carries intents out, once it listens. Returns the function that ends it. */
export function takeIntents(): () => void {
  isAwaited = true;
  if (pending && Date.now() - pending.since < PATIENCE) pending.deliver();
  pending = undefined;
  return () => void (isAwaited = false);
}
