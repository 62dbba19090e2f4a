import { emitFromPhone } from './intents';
import { addToPhone } from '../playedPhone.web';

/** `phone.emit('kRNShortCutsNotification', { type: 'scene' })` plays an event of native code. */
export function forwardNativeEvents(): void {
  addToPhone({ emit: emitFromPhone });
}
