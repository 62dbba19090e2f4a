import { emitFromPhone } from './intents';
import { addToPhone } from '../playedPhone.web';

/** `phone.emit('kRNShortCutsNotification', { type: 'scene' })` plays an event of the native layer. */
export function forwardNativeEvents(): void {
  addToPhone({ emit: emitFromPhone });
}
