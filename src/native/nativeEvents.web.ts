import { eventBus } from '../utils/eventBus';
import { addToPhone } from './playedPhone.web';

/** `phone.emit('kRNShortCutsNotification', { type: 'scene' })` plays an event of the native layer. */
export function forwardNativeEvents(): void {
  addToPhone({ emit: eventBus.emit });
}
