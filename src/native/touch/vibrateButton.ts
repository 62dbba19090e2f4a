import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';
import { Vibration } from 'react-native';
import { isIOS } from '../platform';

/** The short tap that answers a press on a remote control. */
export function vibrateButton(): void {
  if (isIOS) void impactAsync(ImpactFeedbackStyle.Light);
  else Vibration.vibrate(50);
}
