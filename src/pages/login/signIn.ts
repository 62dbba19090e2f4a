import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { LocalStorageKeys, NotificationKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { PhoneInfo } from '../../native/phoneInfo';
import type { LoginDeviceParams, UserTokenRecord } from '../../contract/account/account';
import { LaunchUtil } from '../../network/launchUtil';
import { isTokenRecord, UserTokenStore } from '../../network/userTokenStore';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

export const PASSWORD_LENGTH = { min: 6, max: 16 } as const;

/** Passwords are sent only as this hash. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));

export function readDeviceParams(): LoginDeviceParams {
  return {
    phoneModel: PhoneInfo.getPhoneModel(),
    phoneBrand: PhoneInfo.getPhoneBrand(),
    phoneId: PhoneInfo.getPhoneId(),
    deviceName: PhoneInfo.getPhoneName(),
  };
}

/**
 * Completes every way of signing in. The event comes last, because the screens that follow read what is stored here.
 * `phone` is remembered for the next time; outside accounts have none to remember.
 */
export async function completeSignIn(record: UserTokenRecord | undefined, phone?: string): Promise<boolean> {
  try {
    if (!isTokenRecord(record)) throw new Error('no token');
    await UserTokenStore.save(record);
    await keyValueStore.setItem(LocalStorageKeys.kLoginAgreement, 'true');
  } catch {
    Toast.show('登录失败，请稍后重试');
    return false;
  }
  if (phone) {
    await keyValueStore.setItem(LocalStorageKeys.kLastLoginAccount, phone);
    await LaunchUtil.saveAccountNumber(phone);
  }
  eventBus.emit(NotificationKeys.kLoginNotification);
  return true;
}
