import * as SplashScreen from 'expo-splash-screen';
import { NotificationKeys } from '../../config/constants';
import { emitFromPhone } from './intents';
import { isIOS } from '../platform';

export const launch = {
  /** An Android phone starts the app with options when a notification was tapped. */
  setOptions(appLaunchOptions: unknown): void {
    if (appLaunchOptions && !isIOS) emitFromPhone(NotificationKeys.kJpushMessageNotification);
  },
  /** The system's launch screen stays until the app knows what to show. */
  keepScreen: () => void SplashScreen.preventAutoHideAsync(),
  hideScreen: () => void SplashScreen.hideAsync(),
};
