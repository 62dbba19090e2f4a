import { BackHandler } from 'react-native';

/** The Android back button. The handler added last is asked first; `true` means that it did something. */
export const backButton = {
  on(handler: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  exitApp: () => BackHandler.exitApp(),
};
