import { Barlow_500Medium } from '@expo-google-fonts/barlow/500Medium';
import { Barlow_600SemiBold } from '@expo-google-fonts/barlow/600SemiBold';
import { useFonts } from 'expo-font';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { ListError } from '../components/loading/listStates';
import { OverlayHost } from '../components/overlays/OverlayHost';
import { launch } from '../native/notices/launch';
import { Phone } from '../native/Phone';
import { store } from '../store';
import { AppContainer } from './AppContainer';

launch.keepScreen();

/**
 * A component of its own, because its imports first run when it is drawn (see `metro.config.js`) and then read the
 * phone's measures. `Phone` waits until these are known.
 */
function Screens() {
  return (
    <OverlayHost>
      <ErrorBoundary fallback={(retry) => <ListError text="页面出错了，点击重试" onPress={retry} />}>
        <AppContainer />
      </ErrorBoundary>
    </OverlayHost>
  );
}

/** `appLaunchOptions`: how Android says that a notification started the app. */
export function AppRoot({ appLaunchOptions }: { appLaunchOptions?: unknown }) {
  useState(() => launch.setOptions(appLaunchOptions));
  useFonts({ Barlow_500Medium, Barlow_600SemiBold });
  return (
    <Provider store={store}>
      <Phone>
        <StatusBar />
        <Screens />
      </Phone>
    </Provider>
  );
}
