import { NativeEventEmitter, NativeModules } from 'react-native';
import { NotificationKeys } from '../../config/constants';
import { emitFromPhone } from './intents';

/** Hands the native layer's events to the app's own bus, so that nobody else listens to two kinds of events. */
export function forwardNativeEvents(): void {
  const { TevoRNUtils } = NativeModules;
  if (!TevoRNUtils) return;
  const emitter = new NativeEventEmitter(TevoRNUtils);
  for (const name of [
    NotificationKeys.kRNShortCutsNotification,
    NotificationKeys.kRNAddSiriSuccess,
    NotificationKeys.kEnterVoiceSetting,
  ]) {
    emitter.addListener(name, (payload) => emitFromPhone(name, payload as never));
  }
}
