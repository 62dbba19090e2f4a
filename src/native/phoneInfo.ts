import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { isIOS } from './platform';

let phoneId = isIOS ? '' : Application.getAndroidId();

/** Facts about the phone, available at once after `load` has run at the start. */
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
