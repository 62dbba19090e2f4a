import { NativeModules, Vibration } from 'react-native';
import { isIOS } from '../platform';

/** The short tap that answers a press on a remote control. */
export function vibrateButton(): void {
  if (isIOS) NativeModules.TevoRNUtils?.vibrateButton();
  else Vibration.vibrate(50);
}
