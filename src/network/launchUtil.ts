// What the app does at start and at sign-in, and the accounts that signed in on this phone.
import { Linking } from 'react-native';
import { LocalStorageKeys } from '../config/constants';
import { ANDROID_YINYONGBAO_URL, IOS_APPSTORE_URL, IOS_LOOKUP_URL } from '../config/environment';
import { NetUrls } from '../config/netUrls';
import { keyValueStore } from '../native/keyValueStore';
import { nativeSession } from '../native/nativeSession';
import { PhoneInfo } from '../native/phoneInfo';
import { isIOS } from '../native/platform';
import { pushService } from '../native/notices/push';
import { parseJson } from '../utils/json';
import { Alert } from '../utils/overlays';
import { callCloud } from './callCloud';
import type { ResultOf } from '../contract';
import { getRequest } from './http';
import { tellSignOuts } from './signOut';
import { UserTokenStore } from './userTokenStore';

const ACCOUNTS_KEPT = 20;

/** Compares part by part from the left. A version that ends before the minimum does is too old. */
export function isTooOld(version: string, minimum: string): boolean {
  // Some services send a short version as a number.
  const [own, least] = [version, minimum].map((each) => String(each).split('.'));
  for (let part = 0; part < Math.max(own.length, least.length); part++) {
    if (own[part] === undefined) return true;
    if (least[part] === undefined) return false;
    const difference = parseInt(own[part], 10) - parseInt(least[part], 10);
    if (difference) return difference < 0;
  }
  return false;
}

export const openAppStore = () => Linking.openURL(isIOS ? IOS_APPSTORE_URL : ANDROID_YINYONGBAO_URL);

async function insistOnUpdate(): Promise<never> {
  const store = isIOS ? 'AppStore' : '应用市场';
  for (;;) {
    const pressed = await Alert.open({
      title: '更新',
      message: `当前版本过低，请前往${store}更新至最新版本后使用。`,
      buttons: [{ text: '去更新' }],
      mustAnswer: true,
    });
    if (pressed === 0) void openAppStore();
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

export const LaunchUtil = {
  async checkVersion(): Promise<void> {
    const { code, result } = await getRequest<ResultOf<'appVersion'>>(NetUrls.appVersion);
    if (Number(code ?? NaN) !== 0 || !result?.minVersion) return;
    if (isTooOld(PhoneInfo.getAppVersion(), result.minVersion)) await insistOnUpdate();
  },

  /** The latest published version, if the store or the cloud tells it. */
  async lastVersion(): Promise<string | undefined> {
    if (isIOS && IOS_LOOKUP_URL) {
      const { results } = (await getRequest(IOS_LOOKUP_URL)) as { results?: { version?: string }[] };
      if (results?.[0]?.version) return results[0].version;
    }
    const { code, result } = await getRequest<ResultOf<'appVersion'>>(NetUrls.appVersion);
    return Number(code ?? NaN) === 0 ? result?.lastVersion || undefined : undefined;
  },

  /** Lets the cloud reach this phone with notifications. */
  async pushRegisterId(): Promise<void> {
    const rid = await pushService.getRegistrationID().catch(() => '');
    if (!rid) return;
    // Otherwise a late sign-out of the account before would take the notifications away again.
    await tellSignOuts();
    await callCloud('bindJpushId', { rid });
  },

  async checkNativeToken(): Promise<void> {
    const record = await UserTokenStore.get();
    if (record) nativeSession.checkLocalUserToken(record.token);
  },

  async checkShortCuts(): Promise<void> {
    if (isIOS && (await UserTokenStore.get())) nativeSession.registerShortCuts();
  },

  /** Newest first; a number that is known keeps its place. */
  async accountNumbers(): Promise<string[]> {
    const stored = parseJson<unknown>(
      await keyValueStore.getItem(LocalStorageKeys.kStorageAccountNumber),
      [],
    );
    return Array.isArray(stored) ? stored.filter((each) => typeof each === 'string') : [];
  },

  async saveAccountNumber(phone: string): Promise<void> {
    const known = await LaunchUtil.accountNumbers();
    if (!phone || known.includes(phone)) return;
    const numbers = [phone, ...known].slice(0, ACCOUNTS_KEPT);
    await keyValueStore.setItem(LocalStorageKeys.kStorageAccountNumber, JSON.stringify(numbers));
  },

  cleanAccountNumber: () => keyValueStore.removeItem(LocalStorageKeys.kStorageAccountNumber),
};
