import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { isIOS } from './platform';

let phoneId = isIOS ? '' : Application.getAndroidId();

/** Answers at once; what the system only tells later is asked for when the app starts. */
export const PhoneInfo = {
  async load(): Promise<void> {
    if (isIOS) phoneId = (await Application.getIosIdForVendorAsync()) ?? '';
  },
  getPhoneName: () => Device.deviceName ?? '',
  getSystemVersion: () => Device.osVersion ?? '',
  getPhoneBrand: () => Device.brand ?? '',
  getPhoneModel: () => Device.modelName ?? '',
  getAppVersion: () => Application.nativeApplicationVersion ?? '',
  getPhoneId: () => phoneId,
};
