import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';
import { Vibration } from 'react-native';
import { isIOS } from '../platform';

/** The short vibration when a key of a remote control is pressed. */
export function vibrateButton(): void {
  if (isIOS) void impactAsync(ImpactFeedbackStyle.Light);
  else Vibration.vibrate(50);
}
