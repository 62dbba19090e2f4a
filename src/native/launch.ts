import * as SplashScreen from 'expo-splash-screen';

/** Set when a tap on a notification started the app; the first Home tab takes it. */
let appLaunchOptions: unknown;

export const launch = {
  setOptions(options: unknown): void {
    appLaunchOptions = options;
  },
  takeOptions(): unknown {
    const taken = appLaunchOptions;
    appLaunchOptions = undefined;
    return taken;
  },
  /** The system's launch screen stays until the app knows what to show. */
  keepScreen: () => void SplashScreen.preventAutoHideAsync(),
  hideScreen: () => void SplashScreen.hideAsync(),
};
