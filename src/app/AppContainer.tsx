/*
 * Decides what the app shows as a whole: nothing, an advertisement, the sign-in or the tabs.
 * `startUp` delivers the first state, and sign-in and sign-out events then override its login
 * value. Effects that depend on the start or the look hide the launch screen, preload pictures and
 * set the system's colors.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { VoiceAnimateView } from './VoiceAnimateView';
import { useReturnFromBackground } from '../native/notices/useReturnFromBackground';
import { DraggableComponent } from '../components/voice/voiceButton';
import { NotificationKeys } from '../config/constants';
import { backButton } from '../native/touch/backButton';
import { ImagesDark, ImagesLight, tabImages } from '../config/images';
import { launch } from '../native/notices/launch';
import { isIOS } from '../native/platform';
import { preload } from '../native/screen/preload';
import { statusBar } from '../native/screen/statusBar';
import { setSystemLook } from '../native/screen/systemLook';
import { useTheme } from '../store/hooks';
import { eventBus, useEvent } from '../utils/eventBus';
import { dismissOverlays, Toast } from '../utils/overlays';
import { LoginControler, MainControler } from './navigator';
import { SplashAdPage } from './SplashAdPage';
import { afterSignIn, afterSignOut, startUp, type FirstScreen } from './startUp';

const EXIT_WINDOW = 1500;

/** On the first screen of a tab, pressing back twice quickly leaves the app. */
function useExitByBackButton() {
  useEffect(() => {
    if (isIOS) return;
    // Infinitely long ago, so a first press never exits. After a press at 0 ms, one at 1200 ms
    // exits, while one at 1600 ms only shows the hint and counts as a new first press.
    let lastBackPressed = -Infinity;
    return backButton.onLast(() => {
      if (Date.now() - lastBackPressed <= EXIT_WINDOW) {
        backButton.exitApp();
      } else {
        lastBackPressed = Date.now();
        Toast.show('再按一次退出应用', 1000);
      }
    });
  }, []);
}

const reconnect = () => eventBus.emit(NotificationKeys.kWebsocketReconnectNotification);

/** Shows nothing until the start is done, then the advertisement if there is one, and then the tabs or the sign-in. */
export function AppContainer() {
  const { isDark } = useTheme();
  const [start, setStart] = useState<FirstScreen>();
  /** Undefined until the first sign-in or sign-out; until then `start.isLogin` counts. */
  const [isLogin, setLogin] = useState<boolean>();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  useExitByBackButton();
  useReturnFromBackground(reconnect);
  // `void` keeps the promise from being returned, since React takes an effect's result for its
  // cleanup.
  useLayoutEffect(() => void startUp().then(setStart), []);
  useEffect(() => {
    if (!start) return;
    launch.hideScreen();
    const { error } = isDark ? ImagesDark : ImagesLight;
    const tabs = Object.values(tabImages).map((looks) => looks[isDark ? 'dark' : 'light']);
    for (const picture of [error, ...tabs.flatMap((looks) => Object.values(looks))]) preload(picture);
  }, [start, isDark]);
  useEffect(() => {
    statusBar.setStyle(isDark ? 'light' : 'dark');
    setSystemLook(isDark ? 'dark' : 'light');
  }, [isDark]);

  useEvent(NotificationKeys.kLoginNotification, () => {
    // A sign-in within 200 ms of a sign-out must cancel the pending switch, or the timer would
    // bring back the sign-in screen afterwards.
    clearTimeout(leaving.current);
    setLogin(true);
    void afterSignIn();
  });
  useEvent(NotificationKeys.kLogoutNotification, () => {
    dismissOverlays();
    clearTimeout(leaving.current);
    // The tabs stay mounted for another 200 ms, while `afterSignOut` already runs. Signing out
    // again restarts the delay.
    leaving.current = setTimeout(() => setLogin(false), 200);
    afterSignOut();
  });

  if (!start) return null;
  if (start.ad) {
    const { showTime = 0, imgName } = start.ad;
    return (
      <SplashAdPage
        showTime={showTime}
        imgName={imgName}
        skipPress={() => setStart({ ...start, ad: undefined })}
      />
    );
  }
  // `??` lets a `false` from signing out win over a start that was signed in; `||` would fall back
  // to `start.isLogin` and keep the tabs.
  if (!(isLogin ?? start.isLogin)) return <LoginControler />;
  return (
    <>
      <MainControler />
      <DraggableComponent onPress={() => void VoiceAnimateView.open()} />
    </>
  );
}
