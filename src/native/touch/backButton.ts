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
  /** Handles the button when no other handler did anything, on the first screen. */
  onLast(handler: () => void): () => void {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => (handler(), true));
    return () => subscription.remove();
  },
  /** Runs the handlers as the button does, also on phones without one, but never leaves the app. */
  press: () => void [...handlers].findLast((handler) => handler()),
  exitApp: () => BackHandler.exitApp(),
};
