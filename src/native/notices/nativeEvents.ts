import { NativeEventEmitter, NativeModules } from 'react-native';
import { NotificationKeys } from '../../config/constants';
import { isIOS } from '../platform';
import { emitFromPhone } from './intents';

/** Passes events of native code on to `eventBus`, so that the rest of the app listens to that alone. */
export function forwardNativeEvents(): void {
  const { TevoRNUtils } = NativeModules;
  // On Android, events need no module of their own.
  if (isIOS && !TevoRNUtils) return;
  const emitter = new NativeEventEmitter(TevoRNUtils);
  for (const name of [
    NotificationKeys.kRNShortCutsNotification,
    NotificationKeys.kRNAddSiriSuccess,
    NotificationKeys.kEnterVoiceSetting,
  ]) {
    emitter.addListener(name, (payload) => emitFromPhone(name, payload as never));
  }
}
