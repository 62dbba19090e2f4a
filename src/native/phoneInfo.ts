import * as Application from 'expo-application';
import * as Device from 'expo-device';
import * as Network from 'expo-network';
import { isIOS } from './platform';

let phoneId = isIOS ? '' : Application.getAndroidId();
let address = '';

/** Answers at once; what the system only tells later is asked for when the app starts. */
export const PhoneInfo = {
  async load(): Promise<void> {
    [phoneId, address] = await Promise.all([
      isIOS ? Application.getIosIdForVendorAsync().then((id) => id ?? '') : phoneId,
      Network.getIpAddressAsync(),
    ]);
  },
  getPhoneName: () => Device.deviceName ?? '',
  getSystemVersion: () => Device.osVersion ?? '',
  getPhoneBrand: () => Device.brand ?? '',
  getPhoneModel: () => Device.modelName ?? '',
  getAppVersion: () => Application.nativeApplicationVersion ?? '',
  getPhoneId: () => phoneId,
  getLocalAddress: () => address,
};
