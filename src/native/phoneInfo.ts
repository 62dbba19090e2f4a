import * as Application from 'expo-application';
import * as Device from 'expo-device';
import * as Network from 'expo-network';
import { isIOS } from './platform';

let phoneId = isIOS ? '' : Application.getAndroidId();
let address = '';

/** Another network gives another one. */
async function readAddress(): Promise<void> {
  address = await Network.getIpAddressAsync();
}

/** Answers at once; what the system only tells later is asked for when the app starts. */
export const PhoneInfo = {
  async load(): Promise<void> {
    Network.addNetworkStateListener(readAddress);
    if (isIOS) phoneId = (await Application.getIosIdForVendorAsync()) ?? '';
    await readAddress();
  },
  getPhoneName: () => Device.deviceName ?? '',
  getSystemVersion: () => Device.osVersion ?? '',
  getPhoneBrand: () => Device.brand ?? '',
  getPhoneModel: () => Device.modelName ?? '',
  getAppVersion: () => Application.nativeApplicationVersion ?? '',
  getPhoneId: () => phoneId,
  getLocalAddress: () => address,
};
