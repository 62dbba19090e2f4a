import { NotificationKeys } from '../config/constants';
import { eventBus } from '../utils/eventBus';

/** Milliseconds between two reloads. Somebody may tap the switch of an offline lamp ten times in a row. */
const PACE = 3000;

let isPausing = false;
let isDue = false;

function tell(): void {
  isPausing = isDue;
  if (!isDue) return;
  isDue = false;
  eventBus.emit(NotificationKeys.kRefusedNotification);
  setTimeout(tell, PACE);
}

/**
 * Emits `kRefusedNotification`, so that lists and pages reload after the cloud has refused something: at once for the first
 * refusal, and one more time for all that follow within `PACE`.
 */
export function noteRefusal(): void {
  isDue = true;
  if (!isPausing) tell();
}
