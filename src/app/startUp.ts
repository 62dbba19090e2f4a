import { loadScreen } from './lazyScreen';
import { AccountStorageKeys, LocalStorageKeys, NotificationKeys } from '../config/constants';
import { PushAppKey } from '../config/environment';
import { emitFromPhone } from '../native/notices/intents';
import { keyValueStore } from '../native/keyValueStore';
import { forwardNativeEvents } from '../native/notices/nativeEvents';
import { nativeSession } from '../native/nativeSession';
import { PhoneInfo } from '../native/phoneInfo';
import { isIOS } from '../native/platform';
import { pushService } from '../native/notices/push';
import { secureStore } from '../native/secureStore';
import { UMShareModule } from '../native/umShareModule';
import { callCloud } from '../network/callCloud';
import type { SplashAdRecord } from '../contract/account/account';
import { CustomHostStore } from '../network/hosts';
import { LaunchUtil } from '../network/launchUtil';
import { tellSignOuts } from '../network/signOut';
import { UserTokenStore } from '../network/userTokenStore';
import { askForHome } from '../pages/home/askForHome';
import { store, updateAppTheme } from '../store';
import { updateUserInfo } from '../store/updateUserInfo';
import { screens } from './screens';

/** A store that cannot be read must not keep the first screen away. */
const stored = (key: string) => keyValueStore.getItem(key).catch(() => null);
const isStored = async (key: string) => Boolean(await stored(key));

let listensToPush = false;

/** Repeated calls start the service again but keep its listeners. */
function initJpush(): void {
  pushService.init(PushAppKey);
  pushService.setBadge(0);
  if (listensToPush) return;
  listensToPush = true;
  pushService.onConnection((state) => console.log('push service', state));
  pushService.onNotification(({ kind }) => {
    pushService.setBadge(0);
    // The account page marks unread messages.
    void updateUserInfo();
    if (kind !== 'notificationOpened') return;
    setTimeout(() => emitFromPhone(NotificationKeys.kJpushMessageNotification), 500);
  });
}

/** Before the privacy dialog was accepted, an Android phone must not be asked for anything. */
async function startOutsideServices(): Promise<void> {
  if (!isIOS) {
    if (!(await isStored(LocalStorageKeys.kPrivacyProtocol))) return;
    UMShareModule.init();
    initJpush();
  }
  await LaunchUtil.checkVersion();
}

async function applyTheme(): Promise<void> {
  if ((await stored(LocalStorageKeys.kAppThemeIsDark)) === '1') store.dispatch(updateAppTheme(true));
}

async function requestAdSplash(): Promise<SplashAdRecord | undefined> {
  const answer = await callCloud('startPageAd', {}, { useToken: false, timeout: 1, quiet: true });
  return answer.ok && Number(answer.result?.showTime) > 0 ? answer.result : undefined;
}

/** On failure the screen loads again when it opens. */
const fetchScreen = async (name: 'Home' | 'Login') => loadScreen(screens[name].load).catch(() => {});

/** Loads the first screen, during the request for the advertisement. */
async function prepareFirstScreen(): Promise<void> {
  if (await UserTokenStore.get()) {
    askForHome();
    await fetchScreen('Home');
  } else {
    await fetchScreen('Login');
    // The home screen loads while the person types.
    setTimeout(() => void fetchScreen('Home'), 2000);
  }
}

/**
 * An iPhone's protected store survives uninstalling, so a new installation removes the sign-in and the Wi-Fi passwords
 * left there. It is new if the ordinary store, which goes with the app, lacks the mark that every sign-in leaves. Keys
 * of locks stay, as after a sign-out.
 */
async function beginEmpty(): Promise<void> {
  // An unreadable store doesn't mean a new installation.
  const mark = isIOS ? await keyValueStore.getItem(LocalStorageKeys.kLoginAgreement).catch(() => '?') : '?';
  if (mark) return;
  await UserTokenStore.remove();
  await secureStore.removeItem(LocalStorageKeys.kWifiSsidPassword).catch(() => {});
}

export interface FirstScreen {
  isLogin: boolean;
  ad?: SplashAdRecord;
}

/** Everything that happens before the first screen, which waits for the stored sign-in and the advertisement only. */
export async function startUp(): Promise<FirstScreen> {
  const warn = (failure: unknown) => console.warn('start-up', failure);
  forwardNativeEvents();
  // The chosen server comes before any request: another one would refuse the token, which ends the sign-in.
  await Promise.all([CustomHostStore.getAndSaveUrl().catch(warn), beginEmpty()]);
  void tellSignOuts();
  const steps = [
    PhoneInfo.load(),
    startOutsideServices(),
    LaunchUtil.checkNativeToken(),
    LaunchUtil.checkShortCuts(),
  ];
  steps.forEach((step) => step.catch(warn));

  const [ad] = await Promise.all([requestAdSplash(), prepareFirstScreen(), applyTheme()]);
  // Read last, since a request above may have found the sign-in expired and ended it.
  const isLogin = (await UserTokenStore.get()) !== null;
  if (isLogin && (isIOS || (await isStored(LocalStorageKeys.kLoginAgreement)))) {
    initJpush();
    // Another phone of the account may have registered for notifications since.
    void LaunchUtil.pushRegisterId();
  }
  return { isLogin, ad };
}

export async function afterSignIn(): Promise<void> {
  askForHome();
  void LaunchUtil.checkNativeToken();
  void LaunchUtil.checkShortCuts();
  if (isIOS) {
    initJpush();
    await LaunchUtil.pushRegisterId();
  } else if (await isStored(LocalStorageKeys.kLoginAgreement)) {
    initJpush();
    // An Android phone needs a moment to get its registration ID from the push service.
    setTimeout(() => void LaunchUtil.pushRegisterId(), 2000);
  }
}

export function afterSignOut(): void {
  nativeSession.clearUserToken();
  if (isIOS) nativeSession.removeShortCutsRegister();
  for (const key of AccountStorageKeys) void keyValueStore.removeItem(key);
  void secureStore.removeItem(LocalStorageKeys.kWifiSsidPassword);
}
