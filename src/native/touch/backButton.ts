import { BackHandler } from 'react-native';

const handlers: (() => boolean)[] = [];

/** The Android back button. The handler added last is asked first; `true` means that it did something. */
export const backButton = {
  on(handler: () => boolean): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    handlers.push(handler);
    return () => {
      subscription.remove();
      handlers.splice(handlers.indexOf(handler), 1);
    };
  },
  /** Does the same, also on phones without that button. */
  press: () => void [...handlers].findLast((handler) => handler()),
  exitApp: () => BackHandler.exitApp(),
};
